/*
 * Shows the current car's picture, class glow and level, with either the experience price of the
 * next level or the max-level mark. Init takes the glow colours and the price from the static
 * instances of CarsPanel and CarUpgradePanel, so CarsPanel must exist first, and CarUpgradePanel
 * too unless the car is maxed.
 */
namespace Darodo.Menus;

/// <summary>The current car's level, and what the next one costs in experience.</summary>
public class CarLevelView : Component
{
    const int PictureWidth = 512;

    public Sprite s_car = null!;
    public Sprite s_glow = null!;
    public Label l_level = null!;
    public FillBar progressBar = null!;
    public PriceView priceView = null!;
    public Node buyButton = null!;
    public Node t_maxLevel = null!;

    public void Init()
    {
        if (UserSettings.Instance.getCurrentCar() is not { } car)
            return;
        (s_car.Atlas, s_car.SpriteName) = PictureNames.GetCarSprite(car.carID, true);
        // The height follows the picture's proportions: 1024 by 600 becomes 512 by 300.
        if (s_car.Picture is { } picture)
            (s_car.Width, s_car.Height) = (PictureWidth, picture.Height * PictureWidth / picture.Width);
        s_glow.Color = CarsPanel.instance!.gradeGlowColors[
            Items.Instance.carClassMgr.GetCarClassInfo(car.carID).carClass
        ];
        // Levels count from 0, so level 4 of 9 reads "5/10".
        l_level.Text =
            $"{Strings.Instance.get_u("level")} {car.GetFakeLevel() + 1}/{car.GetMaxFakeLevel() + 1}";

        bool maxed = car.MaxLevelReached();
        progressBar.Value = maxed ? 1 : car.Progress;
        t_maxLevel.Active = maxed;
        priceView.Node.Active = buyButton.Active = !maxed;
        MyTools.SetButtonActive(buyButton, !maxed);
        if (maxed)
            return;
        priceView.ToggleDollarsXP(true);
        priceView.SetPrice(0, CarUpgradePanel.instance!.GetXPPrice());
    }

    protected override void OnEnabled() => priceView.ToggleDollarsXP(true);

    protected override void OnDisabled() => priceView.ToggleDollarsXP(false);
}
