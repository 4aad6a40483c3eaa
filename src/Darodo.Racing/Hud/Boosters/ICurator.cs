namespace Darodo.Racing;

/// <summary>The dialog in which the curator speaks to the player.</summary>
public interface ICurator
{
    /// <param name="delay">In real seconds.</param>
    void Say(string text, float delay);
}
