namespace Darodo.Engine;

/// <summary>Gives labels their text in the player's language.</summary>
public interface ITranslator
{
    /// <summary>Labels ask for their text again when this changes.</summary>
    int Language { get; }

    /// <summary>The key itself when it has no text.</summary>
    string Translate(string key);
}
