namespace Darodo.Menus;

/// <summary>Marks the text that ends the tutorial race.</summary>
public sealed class AfterTutorialRace : Component
{
    public Label popUpText = null!;
}
