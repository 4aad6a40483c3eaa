/*
 * Gives the bare booster name, without the "booster_" that Get_BoosterName_ByID adds.
 */
namespace Darodo.Career;

public static partial class EnumHandler
{
    public static string GetBoosterNamePartByID(BoosterType booster) => boosters.NameOf(booster);
}
