namespace Darodo.Menus;

/// <summary>Hands over one item after an online race; a tap then leaves. Each <typeparamref name="T"/> has its own event.</summary>
public abstract class RewardPanel<T>(string source) : Component
    where T : RewardPanel<T>
{
    public delegate void RewardGiven(string itemName, int amount, string type, bool isWeaponUpgrade);

    public static event RewardGiven? rewardGiven;

    public void OnClick() => AfterraceUI.instance!.LeaveWhenSaved();

    protected void Give(Item item)
    {
        Inventory.AddItem(item, source);
        rewardGiven?.Invoke(item.name, item.amount, item.type, false);
        SceneCloudRequests.Instance!.StartCloudRequests();
    }
}
