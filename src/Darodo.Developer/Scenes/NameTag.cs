namespace Darodo.Developer;

/// <summary>Writes a caption under an exhibit while the camera is near.</summary>
sealed class NameTag : Component
{
    const float Reach = 70;

    public string text = "";

    /// <summary>Where the caption goes, if not with the tag's own node.</summary>
    public Node? follows;

    protected override void OnDebugGui()
    {
        var exhibit = follows.IfAlive() ?? Node;
        if (Camera.Main?.WorldToScreen(exhibit.Position + Direction.Down) is { Z: > 0 and < Reach } at)
            Gui.Box(new(at.X - text.Length * 4.5f - 4, Screen.Height - at.Y, text.Length * 9 + 8, 20), text);
    }
}
