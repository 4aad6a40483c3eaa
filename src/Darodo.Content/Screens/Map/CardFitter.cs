namespace Darodo.Content;

/// <summary>Moves and scales its node so that the cards placed in it fill a room, centred.</summary>
sealed class CardFitter : Component
{
    public Vector2 Room { get; init; }

    protected override void OnLateFrame()
    {
        Edges? all = null;
        for (int i = 0; i < Node.Children.Count; i++)
            if (Node.Children[i] is { Active: true } card && card.Require<Widget>().AreaIn(Node) is var area)
                all = all?.Including(area.Min).Including(area.Max) ?? area;
        if (all is not { } cards)
            return;
        float scale = MathF.Min(Room.X / cards.Size.X, Room.Y / cards.Size.Y);
        Node.LocalScale = new(scale);
        Node.LocalPosition = new(-cards.Centre * scale, 0);
    }
}
