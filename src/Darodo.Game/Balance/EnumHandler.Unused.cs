/*
 * Translates between enum values and name parts through the class's lookup tables.
 */
namespace Darodo.Game;

public static partial class EnumHandler
{
    public static FeatureUnlock Get_FeatureUnlock_ByNamePart(string name) => features.FindIn(name);

    public static string GetBoosterNamePartByID(BoosterType booster) => boosters.NameOf(booster);
}
