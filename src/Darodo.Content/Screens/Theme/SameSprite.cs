namespace Darodo.Content;

/// <summary>Has its node's sprite show, from its own atlas, whatever name the game gives to another sprite.</summary>
public sealed class SameSprite(Sprite leader) : Component
{
    protected override void OnLateFrame()
    {
        var own = Node.Require<Sprite>();
        own.SpriteName = own.Atlas!.Has(leader.SpriteName) ? leader.SpriteName : "";
    }
}
