namespace Darodo.Tables;

/// <summary>Ships the fresh profile twice: as the player's own, and as the default that a reset copies over it.</summary>
sealed class ProfileTables : ITableGenerator
{
    public void Generate(TableSet tables)
    {
        tables.Add("playerSettings2.json", tables.ReadSource("profile/fresh.json"));
        tables.Add("defaultPlayerSettings2.json", tables.ReadSource("profile/fresh.json"));
    }
}
