namespace Darodo.Menus;

/// <summary>Small steps that the reward screens share.</summary>
public static class RewardWidgets
{
    /// <summary>A card and the gap beside it.</summary>
    public const int CardPitch = 510;

    public static string CollectHint => Strings.Instance.GetTutorialString("tut_tap_screen_to_collect");

    public static string ContinueHint => Strings.Instance.GetTutorialString("tut_tap_screen_to_continue");

    public static void DestroyAll(this List<Node> nodes)
    {
        nodes.ForEach(node => node.DestroyNow());
        nodes.Clear();
    }

    /// <summary>Where a card stands in a centred row.</summary>
    public static float CentredX(int index, int count) => CardPitch * (index - (count - 1) / 2f);

    /// <summary>Where a card stands in a row that is dealt face down: a little closer, and about centred.</summary>
    public static float DealtX(int index, int count) =>
        500 * index + 245 * ((count + 1) % 2) - 490 * (count / 2);

    public static string Shortened(string? name, int longest, int kept) =>
        string.IsNullOrEmpty(name) ? "-"
        : name.Length > longest ? name[..kept] + "..."
        : name;

    public static string PlaceName(int position) =>
        $"{Strings.Instance.get_u("place")} {position + 1}{Strings.Instance.get_number_suffix(position + 1)}";

    /// <summary>Scrolls to the start once the content is laid out, and a frame later on to a child.</summary>
    public static IEnumerable<Wait> Settle(ScrollView view, Node? childToCenterOn)
    {
        yield return Wait.EndOfFrame;
        view.ScrollToStart();
        yield return Wait.Frame;
        if (childToCenterOn.IsAlive())
            childToCenterOn!.Parent!.Require<ChildCentring>().CentreOn(childToCenterOn);
    }
}
