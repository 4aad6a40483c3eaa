/*
 * Adds grade and navigation to the base popup. Either ShowPanel first lets the base fill and show
 * the popup, then points viewCollectedItem at the matching panel and tells that panel which item
 * was collected. A car also gets a grade badge, which is hidden for a weapon.
 */
namespace Darodo.Menus;

/// <summary>A blueprint popup with the car's grade and a button that leads to the car or weapon.</summary>
public abstract class BlueprintNewsPopup<T>(string carTextKey, string weaponTextKey)
    : BlueprintPopup<T>(carTextKey, weaponTextKey)
    where T : BlueprintNewsPopup<T>
{
    const int TopClass = 3;

    public CarsPanel carsPanel = null!;
    public WeaponUpgradePanel weaponsPanel = null!;
    public SwitchUIPanel viewCollectedItem = null!;
    public Sprite s_grade_bg = null!;
    public Sprite s_glow2 = null!;
    public Label l_grade = null!;

    public override void ShowPanel(CarIDs car)
    {
        base.ShowPanel(car);
        viewCollectedItem.activateUI = carsPanel.Node;
        carsPanel.SetCollectedCar(car);

        var grade = Items.Instance.carClassMgr.GetCarClassInfo(car);
        bool top = grade.carClass == TopClass;
        l_grade.Text = EnumHandler.GetCarGradeName(grade.carClass, grade.carSubClass);
        l_grade.Color = top ? Color.Black : Color.White;
        s_grade_bg.Node.Active = true;
        // gradeColors is indexed by class, so it needs an entry for the top class too.
        s_grade_bg.Color = carsPanel.gradeColors[grade.carClass];
        // Reset because the same sprite may have shown a top-class car before.
        s_grade_bg.Gradient = false;
        if (top)
            s_grade_bg.SetGradient(s_glow2.Color.WithAlpha(1), s_grade_bg.Color);
    }

    public override void ShowPanel(WeaponType weapon)
    {
        base.ShowPanel(weapon);
        s_grade_bg.Node.Active = false;
        viewCollectedItem.activateUI = weaponsPanel.Node;
        weaponsPanel.SetCollectedWeapon(weapon);
    }
}
