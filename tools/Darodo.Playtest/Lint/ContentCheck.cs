/*
 * Gathers faults, as lines of text, from the dormant nodes of the scenes and the prototypes of the
 * templates. ProblemsOf puts each root through four searches: fields left empty against their
 * declared nullability, buttons that nothing binds, labels and sprites without their text or
 * picture, and sounds missing from the assets. Inactive nodes are searched too. The queries are
 * lazy, so scenes are built and searched only as the caller reads the lines.
 */
using System.Collections;
using System.Reflection;

namespace Darodo.Playtest;

/// <summary>Builds every scene and template without waking it, and looks for what was left unwired.</summary>
sealed class ContentCheck : ILintCheck
{
    readonly NullabilityInfoContext nullability = new();

    public IEnumerable<string> Problems(Playtester game) =>
        Scene
            .All.SelectMany(scene => scene.BuildDormant())
            .Concat(Assets.Paths<Template>().Select(path => Assets.Load<Template>(path)!.Prototype))
            .SelectMany(ProblemsOf);

    IEnumerable<string> ProblemsOf(Node root) =>
        root.GetAllBelow<Component>(includeInactive: true)
            .SelectMany(UnsetFields)
            .Concat(UnboundButtons(root))
            .Concat(UnknownSpritesAndKeys(root))
            .Concat(UnknownSounds(root));

    // A public field that may be left empty, or that the component fills itself, is declared nullable.
    IEnumerable<string> UnsetFields(Component component) =>
        from field in component.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public)
        where !field.FieldType.IsValueType && IsUnset(field.GetValue(component), nullability.Create(field))
        select $"{component}: {field.Name} is not set";

    /// <summary>
    /// A null is a fault only where the field is declared as never null. A list is a fault if it
    /// holds a null although its elements are declared non-null and are of an Entity type: Entity[]
    /// with a gap is reported, Entity?[] and string[] are not. ElementType answers for arrays, the
    /// first generic argument for other lists.
    /// </summary>
    static bool IsUnset(object? value, NullabilityInfo declared) =>
        value is null
            ? declared.ReadState == NullabilityState.NotNull
            : value is IList list
                && (declared.ElementType ?? declared.GenericTypeArguments.FirstOrDefault())
                    is { ReadState: NullabilityState.NotNull } element
                && element.Type.IsAssignableTo(typeof(Entity))
                && list.Contains(null);

    /// <summary>
    /// A button passes if the probe finds it bound already, or if a component from the rules'
    /// assemblies could still bind it on waking. The second test is a guess from fields and
    /// placement, so it can let an idle button through but spares those bound in code.
    /// </summary>
    static IEnumerable<string> UnboundButtons(Node root) =>
        from button in root.GetAllBelow<Button>(includeInactive: true)
        where !WidgetProbe.IsBound(button.Node) && !IsHeldByGame(button, root)
        select $"{button.Node.Path}: the button does nothing";

    // A component that holds a button, or sits on it, may bind it when it wakes.
    static bool IsHeldByGame(Button button, Node root) =>
        root.GetAllBelow<Component>(includeInactive: true)
            .Where(component => GameCode.Rules.Contains(component.GetType().Assembly))
            .Any(component =>
                component.Node == button.Node
                || component
                    .GetType()
                    .GetFields()
                    .Select(field => field.GetValue(component))
                    .Any(value => value == button || (value is Button[] buttons && buttons.Contains(button)))
            );

    static IEnumerable<string> UnknownSounds(Node root) =>
        from component in root.GetAllBelow<Component>(includeInactive: true)
        from path in SoundPathsOf(component)
        where !Assets.Has<SoundClip>(path)
        select $"{component}: no sound \"{path}\"";

    /// <summary>
    /// Names are stored without their folder, so the prefix is added here to get the path that the
    /// assets know. A button with no sound matches none of the typed arms and falls to the last,
    /// which gives nothing to check.
    /// </summary>
    static IEnumerable<string> SoundPathsOf(Component component) =>
        component switch
        {
            Button { Sound: { } path } => [path],
            AudioController sound => [AudioFactory.Folder + sound.sourceName],
            MusicPlayer player =>
            [
                .. player
                    .musicSources.Append(player.garageMusic)
                    .Select(name => MusicPlayer.MusicFolder + name),
                .. player.trackIntroMusic.Select(name => MusicPlayer.IntroFolder + name),
            ],
            _ => [],
        };

    // Whether a text fits is known only once the screen is laid out; the gallery checks that.
    static IEnumerable<string> UnknownSpritesAndKeys(Node root)
    {
        foreach (var widget in root.GetAllBelow<Widget>(includeInactive: true))
        {
            if (widget is Label label && WidgetProbe.ShowsRawKey(label))
                yield return $"{widget.Node.Path}: no text for \"{label.Text}\"";
            // An empty name means that no picture was asked for; only a name that led to no
            // picture is a fault.
            if (widget is Sprite { Picture: null, SpriteName.Length: > 0 } sprite)
                yield return $"{widget.Node.Path}: no sprite \"{sprite.SpriteName}\"";
        }
    }
}
