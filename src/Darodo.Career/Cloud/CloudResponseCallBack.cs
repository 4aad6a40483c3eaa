namespace Darodo.Career;

/// <summary>Hears how a post ended: the transport calls exactly one of the two, in a later frame.</summary>
public interface CloudResponseCallBack
{
    void OnSuccess(Json response);

    void OnException(Exception e);
}
