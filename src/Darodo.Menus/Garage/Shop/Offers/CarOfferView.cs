/*
 * Fills its labels and picture from an offer, or shows placeholder texts when there is none. It
 * keeps no offer itself, so the caller must call Show again after a change.
 */
namespace Darodo.Menus;

/// <summary>The car and the money that an offer holds.</summary>
public sealed class CarOfferView : Component
{
    public Sprite car = null!;
    public Label carName = null!;
    public Label carClass = null!;
    public Label carPower = null!;
    public Label rewardSoft = null!;
    public Label rewardPrem = null!;
    public Label discount = null!;

    /// <param name="driverName">Names the car after its driver.</param>
    public void Show(UserSettings.OffersManager.GenericOffer? offer, bool driverName)
    {
        // Only the name, power and discount get placeholders; the picture, class and rewards keep
        // what they last showed.
        if (offer is null)
        {
            carName.Text = Strings.Instance.get_u("NEW CAR");
            carPower.Text = "0";
            discount.Text = "0%";
            return;
        }
        var grade = Items.Instance.carClassMgr.GetCarClassInfo(offer.rewardCar);
        var picture = PictureNames.GetCarSprite(offer.rewardCar, true);
        (car.Atlas, car.SpriteName) = (picture.atlas, picture.spriteName);
        carName.Text = Strings.Instance.get_carname(offer.rewardCar, driverName);
        carClass.Text =
            $"{Strings.Instance.get_u("CLASS")} {EnumHandler.GetCarGradeName(grade.carClass, grade.carSubClass)}";
        // Comes from OffersManager without regard to the argument, so the offer passed in should
        // be the one that GetIapOffer returns.
        carPower.Text = $"{UserSettings.OffersManager.Instance.GetIapOfferCarPower()}";
        rewardPrem.Text = $"{offer.rewardPrem}";
        rewardSoft.Text = $"{offer.rewardSoft}";
        discount.Text = $"-{offer.discount}%";
    }
}
