namespace Darodo.Menus;

/// <summary>For lists of which one entry is chosen.</summary>
static class Choices
{
    /// <summary>The chosen entry stays pressed and takes no clicks.</summary>
    public static void Mark(Node entry, bool chosen)
    {
        entry.Require<HitBox>().Enabled = !chosen;
        foreach (var button in entry.GetAll<Button>())
            button.SetState(chosen ? ButtonState.Pressed : ButtonState.Normal, instant: true);
    }
}
