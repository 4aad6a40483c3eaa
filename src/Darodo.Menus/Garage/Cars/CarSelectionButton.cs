/*
 * Dresses one button of the shop strip and passes its clicks on. Init works out the look from the
 * car's status and the blueprints held, and must run again when either changes. A click on a car
 * without blueprints goes to the blueprint popup; any other click shows the car in the garage and
 * then updates the panel.
 */
namespace Darodo.Menus;

/// <summary>One car in the shop's strip.</summary>
public sealed class CarSelectionButton : Component
{
    const int TopClass = 3;

    static readonly Color OwnedFrame = new(0.9f, 0.46f, 0);
    static readonly Color CollectingFrame = new(0, 0.8f, 1);
    static readonly Color UnknownPicture = new(0.3f, 0.3f, 0.3f);
    static readonly Color UnknownCaption = new(0.45f, 0.5f, 0.55f);

    public CarIDs car;
    public bool isOffer;
    public bool isCollectable;
    public Label l_caption = null!;
    public Label l_grade = null!;
    public Sprite s_car = null!;
    public Sprite s_glow = null!;
    public Sprite s_glow2 = null!;
    public Sprite s_grade_bg = null!;
    public Sprite s_selected = null!;
    public Node t_collecting = null!;
    public Node t_owned = null!;
    public Node t_offer = null!;

    /// <summary>A car built from blueprints, of which the player has none.</summary>
    bool IsUnknown => isCollectable && !Inventory.HasACollectablePartForCar(car);

    public void Init(CarIDs newCar, bool offered)
    {
        car = newCar;
        isOffer = offered;
        // An offer outranks blueprints in StatusOf, so a collectable car under offer is not
        // InPieces and is not dimmed as unknown.
        var status = CarsPanel.StatusOf(car, offered);
        isCollectable = status == CarStatus.InPieces;
        bool unknown = IsUnknown;

        l_caption.Text = Strings.Instance.get_carname(car);
        l_caption.Color = unknown ? UnknownCaption : Color.White;
        (s_car.Atlas, s_car.SpriteName) = PictureNames.GetCarSprite(car, false);
        s_car.Color = unknown ? UnknownPicture : Color.White;
        s_glow2.Node.Active = EnumHandler.IsProCar(car) && !unknown;
        ShowGrade(Items.Instance.carClassMgr.GetCarClassInfo(car));
        s_grade_bg.Node.Active = !unknown;
        // Scales the alpha in place, so it comes after ShowGrade, which assigns the glow's colour.
        s_glow.Alpha *= unknown ? 0.35f : 1;
        t_collecting.Active = isCollectable && !unknown;
        t_owned.Active = status == CarStatus.Owned;
        t_offer.Active = status == CarStatus.Offered;
        // The collecting frame needs at least one blueprint in hand; owned, offered, for-sale and
        // unknown cars get the other.
        s_selected.Color = t_collecting.Active ? CollectingFrame : OwnedFrame;
    }

    public void SetSelected(bool selected) => s_selected.Node.Active = selected;

    public void Clicked()
    {
        if (IsUnknown)
        {
            CarsPanel.instance?.CollectableButtonClicked(car);
            return;
        }
        MenuGarage2.instance?.selectNewCar(car);
        CarsPanel.instance?.UpdatePanel(car);
    }

    void ShowGrade(CarClassInfo grade)
    {
        // The class is the index into both colour arrays, so each needs an entry for every class
        // up to TopClass.
        var shop = CarsPanel.instance!;
        s_glow.Color = shop.gradeGlowColors[grade.carClass];
        s_grade_bg.Color = shop.gradeColors[grade.carClass];
        l_grade.Text = EnumHandler.GetCarGradeName(grade.carClass, grade.carSubClass);
        l_grade.Color = grade.carClass == TopClass ? Color.Black : Color.White;
        if (grade.carClass == TopClass)
            s_grade_bg.SetGradient(s_glow2.Color.WithAlpha(1), shop.gradeColors[TopClass]);
    }
}
