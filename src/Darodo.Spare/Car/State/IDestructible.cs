namespace Darodo.Spare;

/// <summary>A prop that can be blown up.</summary>
public interface IDestructible
{
    void Explode();
}
