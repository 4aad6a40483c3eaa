namespace Darodo.Career;

/// <summary>Turns a label's design text into the player's language. The start of the key chooses the look-up.</summary>
public sealed class Translator : ITranslator
{
    public static Translator Shared { get; } = new();

    public int Language => Strings.Instance.LanguageIndex;

    public string Translate(string key) =>
        key.StartsWith('_') ? Strings.Instance.get_o(key)
        : key.StartsWith("tut", StringComparison.Ordinal) ? Strings.Instance.GetTutorialString(key)
        : Strings.Instance.get_u(key);
}
