namespace Darodo.Career;

/// <summary>The race modes. TimeTravel is the time trial.</summary>
public enum RaceType
{
    Race,
    TimeTravel,
    Block,
    Survival,
    Deathmatch,
    Duel,
    Hunt,
    Tutorial,
}
