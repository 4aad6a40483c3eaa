namespace Darodo.Menus;

/// <summary>Sits at the root of a screen and translates its labels, whose design texts are the keys.</summary>
public sealed class StringsReplacer : Component
{
    public delegate void StringDelegate();

    public static event StringDelegate? stringsUpdated;

    public Dictionary<string, List<Label>> d_labels = [];

    /// <summary>Collects the labels below, also the inactive ones, by key.</summary>
    public void InitLabels() =>
        d_labels = Node.GetAllBelow<Label>(includeInactive: true)
            .Where(label => label.ShowsKey)
            .GroupBy(label => label.Key)
            .ToDictionary(labels => labels.Key, labels => labels.ToList());

    /// <summary>Translates anew. A label that code has given a text of its own keeps it.</summary>
    public void ReplaceLabelContents()
    {
        foreach (var (key, labels) in d_labels)
        foreach (var label in labels.Where(label => label.ShowsKey))
        {
            label.Translator ??= Translator.Shared;
            label.Key = key;
        }
        stringsUpdated?.Invoke();
    }

    protected override void OnStart()
    {
        InitLabels();
        ReplaceLabelContents();
    }
}
