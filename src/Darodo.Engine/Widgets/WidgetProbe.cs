using System.Reflection;
using System.Text.RegularExpressions;

namespace Darodo.Engine;

/// <summary>Looks at the interface as a player does, for tests and the playtest driver.</summary>
public static partial class WidgetProbe
{
    const float LeastVisibleAlpha = 0.05f;

    static readonly float[] TriedShares = [0.5f, 0.25f, 0.75f, 0.05f, 0.95f];

    /// <summary>The active nodes that do something when clicked or pressed, whether or not a click would reach them.</summary>
    public static IEnumerable<Node> Controls() =>
        All<HitBox>().Select(box => box.Node).Where(IsBound).Distinct();

    /// <summary>The controls that a click would reach now.</summary>
    public static IEnumerable<Node> Clickable() => Controls().Where(node => ClickPoint(node) is not null);

    /// <summary>A control by its name, caption or caption's key, ignoring case. One that can be clicked now comes first.</summary>
    public static Node? FindControl(string nameOrCaption) =>
        Controls()
            .Where(node => NamesOf(node).Contains(nameOrCaption, StringComparer.OrdinalIgnoreCase))
            .OrderBy(node => ClickPoint(node) is null)
            .ThenBy(node => !node.Name.Equals(nameOrCaption, StringComparison.OrdinalIgnoreCase))
            .ThenBy(node => node.Tree().Count)
            .FirstOrDefault();

    /// <summary>The first text shown on a control; empty when it has none.</summary>
    public static string CaptionOf(Node node) =>
        node.GetAllBelow<Label>()
            .Select(label => label.Layout.PlainText)
            .FirstOrDefault(text => text.Length > 0)
        ?? "";

    /// <summary>A point of the screen at which a click reaches the node; none when it is covered, clipped, off screen or switched off.</summary>
    public static Vector2? ClickPoint(Node node)
    {
        if (node.Get<HitBox>() is not { IsRunning: true } box || node.GetAbove<WidgetRoot>() is not { } root)
            return null;
        var screen = new Rect(0, 0, Screen.Width, Screen.Height);
        foreach (float y in TriedShares)
        foreach (float x in TriedShares)
            if (
                root.ToScreen(box.Area.At(new(x, y)), node) is var point
                && screen.Contains(point)
                && Pointer.Pick(point) == node
            )
                return point;
        return null;
    }

    /// <summary>Whether anything on the node answers the pointer. A button counts only when its click list is not empty.</summary>
    public static bool IsBound(Node node) =>
        node.Components.Any(component =>
            component is Button button ? button.Clicks.Count > 0 : AnswersPointer(component.GetType())
        );

    /// <summary>The labels that are active, not faded out and not empty.</summary>
    public static IEnumerable<Label> ShownLabels() =>
        All<Label>()
            .Where(label => label.Enabled && label.FinalAlpha > LeastVisibleAlpha && label.Text.Length > 0);

    /// <summary>Whether the label's key has no text, or code has put something shaped like a key into it.</summary>
    public static bool ShowsRawKey(Label label) =>
        label.ShowsKey
            ? label.Text == label.Key && label.Key.Any(char.IsLower)
            : label.ReadsMarkup && KeyShape().IsMatch(label.Text);

    /// <summary>What is wrong with the widgets on and below a node: overflowing labels, raw keys and unknown sprites.</summary>
    public static IEnumerable<string> Problems(Node node, bool includeInactive = false)
    {
        foreach (var widget in node.GetAllBelow<Widget>(includeInactive))
        {
            if (widget is Label { Overflows: true } tight)
                yield return $"{widget.Node.Path}: \"{tight.Text}\" does not fit";
            if (widget is Label label && ShowsRawKey(label))
                yield return $"{widget.Node.Path}: shows the text key \"{label.Text}\"";
            if (widget is Sprite { Picture: null, SpriteName.Length: > 0 } sprite)
                yield return $"{widget.Node.Path}: no sprite \"{sprite.SpriteName}\" in atlas \"{sprite.Atlas?.Name}\"";
        }
    }

    /// <summary>The problems of everything that is active now.</summary>
    public static IEnumerable<string> Problems() =>
        WidgetSystem.Current.Roots.SelectMany(root => Problems(root.Node));

    static IEnumerable<T> All<T>()
        where T : Component =>
        WidgetSystem.Current.Roots.Where(root => root.IsShown).SelectMany(root => root.Node.GetAllBelow<T>());

    static IEnumerable<string> NamesOf(Node node) =>
        node.GetAllBelow<Label>()
            .SelectMany(label => new[] { label.Layout.PlainText, label.Key })
            .Append(node.Name)
            .Append(node.Name.Replace(Template.CopySuffix, ""));

    static bool AnswersPointer(Type type) =>
        type.GetMethods(BindingFlags.Instance | BindingFlags.NonPublic)
            .Any(method =>
                method.DeclaringType != typeof(Component)
                && method.Name
                    is nameof(Component.OnClicked)
                        or nameof(Component.OnPressed)
                        or nameof(Component.OnDoubleClicked)
                        or nameof(Component.OnDragged)
            );

    [GeneratedRegex(@"(?<![\w@.])([a-z][a-z0-9]*)?(_[a-z0-9]+)+(?![\w@])")]
    private static partial Regex KeyShape();
}
