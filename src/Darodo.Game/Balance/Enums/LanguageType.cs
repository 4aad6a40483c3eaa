namespace Darodo.Game;

/// <summary>The languages of the texts.</summary>
public enum LanguageType
{
    English,
    Russian,
}
