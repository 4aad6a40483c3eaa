namespace Darodo.Engine;

/// <summary>A shape in the library that knows which collider it stands for.</summary>
interface IPiece
{
    Collider Collider { get; }
}
