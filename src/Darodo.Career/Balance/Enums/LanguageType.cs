namespace Darodo.Career;

/// <summary>The languages of the texts.</summary>
public enum LanguageType
{
    English,
    Russian,
}
