/*
 * Divides virtual points by a cost per unit to get real amounts. The total methods store the base
 * row's points first and then let AddChip add the effects of the chips, while the card methods run
 * AddChip on an empty structure and so give one chip's share. Car effects find their part through
 * PartWords and are scaled by the car's factor for that part; weapon effects count only towards
 * damage. Base rows and costs are read from the tables of Items.Instance.
 */
namespace Darodo.Career;

/// <summary>Turns the virtual points of base rows and chips into health, shield, ram, nitro, speed and damage.</summary>
public sealed class UpgradeClass
{
    // An effect counts for the first part whose word its name contains.
    static readonly (string Word, CarParts Part)[] PartWords =
    [
        ("ram_dmg", CarParts.Ram),
        ("health", CarParts.Health),
        ("shield", CarParts.Shield),
        ("nitro", CarParts.Nitro),
        ("speed", CarParts.Speed),
    ];

    const string DamageWord = "dmg";

    public static UpgradeClass Instance { get; } = new();

    /// <summary>
    /// Read from Items on each use rather than kept, so it follows whichever table Items holds at
    /// the time.
    /// </summary>
    static UpgradesCostClass Costs => Items.Instance.upgradeCosts;

    public EffectStructure<CarParts, CarIDs> GetTotalCarPartsUpgrade(CarIDs car, IEnumerable<Item?>? chips)
    {
        var total = new EffectStructure<CarParts, CarIDs>(car);
        var row = Items.Instance.carBaseUpgrades.Read(car);
        // The base goes in before the chips because SetEffect overwrites what a part holds. With
        // 200 points, a factor of 0.5 and a cost of 4 the base is 25; a chip effect of 40 points
        // at the same factor and cost then adds 5, for 30.
        foreach (var (_, part) in PartWords)
        {
            var (points, percent) = row.Of(part);
            total.SetEffect(part, percent * points, PrincipalCost(part));
        }
        foreach (var chip in chips ?? [])
            AddChip(total, chip);
        return total;
    }

    /// <summary>What the chip alone adds to that car.</summary>
    public EffectStructure<CarParts, CarIDs> GetCarCardUpgrade(CarIDs car, Item? chip)
    {
        var gain = new EffectStructure<CarParts, CarIDs>(car);
        AddChip(gain, chip);
        return gain;
    }

    public EffectStructure<WeaponParts, WeaponType> GetTotalWeaponPartsUpgrade(WeaponType weapon, Item? chip)
    {
        var total = new EffectStructure<WeaponParts, WeaponType>(weapon);
        // No weapon gives an empty structure, whose quantities all read as 0.
        if (weapon == WeaponType.None)
            return total;

        total.SetEffect(
            WeaponParts.Damage,
            Items.Instance.weaponBaseUpgrades.Read(weapon).points,
            Costs.Read(EnumHandler.Get_WeaponUpgrade_ByID(weapon), DamageWord)
        );
        // A chip made for another weapon is ignored, so the total is then the base damage alone.
        if (chip != null && EnumHandler.Get_WeaponType_ByNamePart(chip.name) == weapon)
            AddChip(total, chip);
        return total;
    }

    /// <summary>What the chip alone adds to its weapon.</summary>
    public EffectStructure<WeaponParts, WeaponType> GetWeaponCardUpgrade(Item? chip)
    {
        var gain = new EffectStructure<WeaponParts, WeaponType>(
            EnumHandler.Get_WeaponType_ByNamePart(chip?.name ?? "")
        );
        if (chip != null && gain.OwnerType != WeaponType.None)
            AddChip(gain, chip);
        return gain;
    }

    public float TranslateVirtualToReal_Weapon(WeaponType weapon, float points) =>
        ToReal(
            points,
            Costs.Read(
                EnumHandler.Get_WeaponUpgrade_ByID(weapon),
                EnumHandler.GetPrincipalEffectNameGiveWeaponType(weapon)
            )
        );

    public float TranslateVirtualToReal_Body(CarParts part, float points) =>
        ToReal(points, PrincipalCost(part));

    /// <summary>The speed that a chip of the highest player level adds to the current car.</summary>
    public float GetMaxSpeedWithMaxUpgrd()
    {
        var chip = ItemGenerator.GenerateChip(CarParts.Speed, Experience.Instance.GetMaxPlayerLevel());
        // A negative car id is raised to 0, so the look-up uses the car with id 0.
        var car = (CarIDs)Math.Max(0, (int)UserSettings.Instance.CarID);
        return GetCarCardUpgrade(car, chip).GetQuantity(CarParts.Speed);
    }

    /// <summary>
    /// The cost table gives 0 for an effect it lacks, and the result is then 0 instead of a
    /// division by zero.
    /// </summary>
    static float ToReal(float points, float cost) => cost == 0 ? 0 : points / cost;

    static float PrincipalCost(CarParts part) =>
        Costs.Read(
            EnumHandler.Get_CarUpgradeName_ByID(part),
            EnumHandler.GetPrincipalEffectNameGiveCarPartType(part)
        );

    static void AddChip(EffectStructure<CarParts, CarIDs> total, Item? chip)
    {
        if (chip == null)
            return;

        // The car's factor scales chips as well as its base, so one chip can be worth different
        // amounts on two cars.
        var row = Items.Instance.carBaseUpgrades.Read(total.OwnerType);
        foreach (var effect in chip.UsedEffects)
        {
            // When no word matches, Find returns a default pair with a null word. The test below
            // then skips the effect, which would otherwise be added to the part with value 0.
            var (word, part) = Array.Find(PartWords, entry => effect.name.Contains(entry.Word));
            if (word != null)
                total.AddEffect(
                    part,
                    row.Of(part).Percent * (float)effect.pts,
                    Costs.Read(chip.name, effect.name)
                );
        }
    }

    static void AddChip(EffectStructure<WeaponParts, WeaponType> total, Item chip)
    {
        // Several damage effects on one chip add up, each divided by its own cost. Unlike car
        // effects, they are not scaled by a factor.
        foreach (var effect in chip.UsedEffects.Where(effect => effect.name.Contains(DamageWord)))
            total.AddEffect(WeaponParts.Damage, (float)effect.pts, Costs.Read(chip.name, effect.name));
    }
}
