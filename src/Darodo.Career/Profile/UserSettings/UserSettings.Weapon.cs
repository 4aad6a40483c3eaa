namespace Darodo.Career;

public sealed partial class UserSettings
{
    /// <summary>An owned weapon.</summary>
    public sealed partial class Weapon
    {
        public WeaponType weaponID;

        /// <summary>Id of the installed chip, which lives in the inventory.</summary>
        public string upgradeID = "";
        public int stage;

        public int GetStage() => stage;

        public void IncrementStage() => stage++;
    }
}
