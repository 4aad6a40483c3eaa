namespace Darodo.Engine;

/// <summary>A component with something invisible to show. It is asked, even while disabled, in each frame with <see cref="Guides.Shown"/>.</summary>
public interface IDrawsGuides
{
    void DrawGuides();
}
