/*
 * Loads the combat numbers of the weapons from weapons2.json and hands them out by weapon type.
 * Init turns each row into a GunInfoStruct, and GetGunInfoStruct searches that array, so before
 * Init it finds nothing and returns zeros. Since the rows are structs, a caller gets a copy, and
 * changing it leaves the table as it was.
 */
namespace Darodo.Career;

/// <summary>The numbers of the nine track weapons.</summary>
public sealed class Weapons : BalanceTable<Weapons>
{
    public struct GunInfoStruct
    {
        /// <summary>
        /// The search key. If two rows had the same type, the first would win.
        /// </summary>
        public WeaponType type;
        public float damageOnBody;
        public float damageOnShield;
        public float detonationRadius;
        public float damgeRadius;
        public float linearFallOff;
        public float rateOfFire; // seconds between shots
        public float aimRangeMin;
        public float aimRangeMax;
        public float aimAngle;
        public float shellSpeed;
        public float shellRange;
        public float hitForce;
        public float slowEffect;
        public int ammunition;
    }

    public GunInfoStruct[] gunInfo = [];

    /// <summary>
    /// Replaces the whole array, so row order matters only between duplicates.
    /// </summary>
    public override void Init() => gunInfo = TableFile.Read("weapons2.json")["weapons"].Rows(ReadRow);

    /// <summary>All zeros for a weapon without a row.</summary>
    public GunInfoStruct GetGunInfoStruct(WeaponType weaponType) =>
        Array.Find(gunInfo, row => row.type == weaponType);

    /// <summary>
    /// The weapon's name is turned into its enum value here, once per row, so lookups need no text.
    /// All numbers are read as fractions except ammunition, which is a whole count.
    /// </summary>
    static GunInfoStruct ReadRow(Json row) =>
        new()
        {
            type = EnumHandler.WeaponOfItemName(row["weapon"].Text),
            damageOnBody = row["damageonbody"].Float,
            damageOnShield = row["damageonshield"].Float,
            detonationRadius = row["detonationradius"].Float,
            damgeRadius = row["damageradius"].Float,
            linearFallOff = row["linearfalloff"].Float,
            rateOfFire = row["rateoffire"].Float,
            aimRangeMin = row["aimrangemin"].Float,
            aimRangeMax = row["aimrangemax"].Float,
            aimAngle = row["aimangle"].Float,
            shellSpeed = row["shellspeed"].Float,
            shellRange = row["shellrange"].Float,
            hitForce = row["hitforce"].Float,
            slowEffect = row["sloweffect"].Float,
            ammunition = row["ammunition"].Int,
        };
}
