/*
 * Pairs each look-up method with a test for whether a key exists, asks LiteralFlow which literals
 * may reach the method's first parameter, and reports those that fail the test. The flow is built
 * once and then asked for each look-up. Empty literals are passed over.
 */
namespace Darodo.Playtest;

/// <summary>Looks up each text key, sound name and resource path that is written in the code, whether or not it ever runs.</summary>
public sealed class LiteralCheck : ILintCheck
{
    public IEnumerable<string> Problems(Playtester game) => Problems();

    public static IEnumerable<string> Problems()
    {
        var flow = new LiteralFlow(GameCode.RulesAndContent);
        // GetMethod goes by name alone, so a listed method must be public and have no overloads.
        return from lookUp in LookUps(Strings.Instance)
            from literal in flow.Reaching(lookUp.Owner.GetMethod(lookUp.Method)!)
            where literal.Text != "" && !lookUp.Finds(literal.Text)
            select $"{literal.WrittenIn.DeclaringType!.Name}.{literal.WrittenIn.Name}: {lookUp.Method} will not find \"{literal.Text}\"";
    }

    /// <summary>
    /// A property is watched through its setter, here "set_Key". Its key passes if it is found in
    /// lower case among the string texts, or as written among the tutorial's.
    /// </summary>
    static LookUp[] LookUps(Strings texts) =>
        [
            Text(nameof(texts.get_u), texts.StringTexts),
            Text(nameof(texts.get_o), texts.StringTexts),
            Text(nameof(texts.GetControl), texts.Controls),
            Text(nameof(texts.GetCutsceneText), texts.Cutscenes),
            Text(nameof(texts.GetStorylineText), texts.Storyline),
            new(
                typeof(Label),
                $"set_{nameof(Label.Key)}",
                key => (texts.StringTexts.Find(key.ToLowerInvariant()) ?? texts.Tutorial.Find(key)) != null
            ),
            new(typeof(Strings), nameof(texts.GetTutorialString), key => texts.Tutorial.Find(key) != null),
            new(
                typeof(AudioFactory),
                nameof(AudioFactory.GetSoundID),
                name => Assets.Has<Template>(AudioFactory.Folder + name)
            ),
            new(typeof(UiSounds), nameof(UiSounds.Clip), name => Assets.Has<SoundClip>(UiSounds.Folder + name)),
            new(typeof(Assets), nameof(Assets.Instantiate), Assets.Has<Template>),
            new(typeof(Assets), nameof(Assets.Load), Assets.Paths<object>().Contains),
        ];

    /// <summary>
    /// Keys are looked up in lower case, so "Continue" passes if the section has "continue".
    /// </summary>
    static LookUp Text(string method, TextSection section) =>
        new(typeof(Strings), method, key => section.Find(key.ToLowerInvariant()) != null);

    sealed record LookUp(Type Owner, string Method, Func<string, bool> Finds);
}
