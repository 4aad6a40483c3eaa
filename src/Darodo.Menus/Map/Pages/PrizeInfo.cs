/*
 * Keeps the list last given to Show and draws its first item. Show and Hide only set mustShow and
 * call the inherited Refresh, while SetData replaces the drawn view.
 */
namespace Darodo.Menus;

/// <summary>Previews the first of the rewards that the next duel gives.</summary>
public sealed class PrizeInfo : FadingInfo
{
    public Template prefab_prize_view = null!;
    public Node prize_container = null!;
    public Label l_title = null!;

    RewardView? reward;
    List<Item>? items;
    int language;

    public void Show(List<Item> newItems)
    {
        // Compares just the first item's name and the language: [A, B] after [A, C] counts as the
        // same, but an empty list counts as changed even after another empty one.
        bool same =
            items is [var shown, ..]
            && newItems is [var next, ..]
            && shown.name == next.name
            && language == Strings.Instance.LanguageIndex;
        items = newItems;
        language = Strings.Instance.LanguageIndex;
        mustShow = newItems.Count > 0;
        Refresh(changed: !same);
    }

    public void Hide()
    {
        mustShow = false;
        Refresh(changed: true);
    }

    public override void SetData()
    {
        MapLayout.Discard(reward);
        if (items is not [var first, ..])
            return;
        reward = RewardView.Make(prefab_prize_view, prize_container, Vector3.Zero);
        reward.InitItem(first, l_title);
    }
}
