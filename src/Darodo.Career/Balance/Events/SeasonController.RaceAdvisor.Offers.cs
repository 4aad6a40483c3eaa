namespace Darodo.Career;

public sealed partial class SeasonController
{
    // The best offers. The tuners screen asks for them, but nothing stocks them.
    public sealed partial class RaceAdvisor
    {
        public int GetOffer_BestCarPower() => -1;

        public int GetOffer_BestBackWeaponPower() => -1;

        public CarIDs GetOffer_BestCarId() => CarIDs.None;

        public WeaponType GetOffer_BestBackWeaponType() => WeaponType.None;
    }
}
