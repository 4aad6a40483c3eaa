namespace Darodo.Racing;

/// <summary>A part of the car that works, or shows, what its controller does. It learns of each change of controllers.</summary>
public interface IFollowsController
{
    KCCarController? carController { get; set; }
}
