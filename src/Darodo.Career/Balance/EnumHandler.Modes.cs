namespace Darodo.Career;

// Apart from the rest, which the table generator compiles without the race.
public static partial class EnumHandler
{
    public static string Get_ModePartNameByType(RaceType mode) => ModeRoster.Find(mode).Name;

    public static string GetModeIdByType(RaceType mode) => Get_ModePartNameByType(mode) + "_name";

    public static string GetModeDescIdByType(RaceType mode) => Get_ModePartNameByType(mode) + "_desc";
}
