/*
 * Lets tests see a component's life as text: each callback adds the witness's name and a word to
 * the diary, and optional hooks let a test act from inside a callback.
 */
namespace Darodo.Engine.Tests;

/// <summary>Writes its callbacks into a diary shared with other witnesses.</summary>
sealed class Witness(string name, List<string> diary) : Component
{
    public Action? whenCreated;
    public Action? eachStep;
    public Action? eachFrame;

    protected override void OnCreated()
    {
        Note("created");
        whenCreated?.Invoke();
    }

    protected override void OnEnabled() => Note("enabled");

    protected override void OnStart() => Note("start");

    protected override void OnPhysicsStep()
    {
        // The hook comes before the note, so one that throws leaves no entry.
        eachStep?.Invoke();
        Note("step");
    }

    protected override void OnFrame()
    {
        eachFrame?.Invoke();
        Note("frame");
    }

    protected override void OnLateFrame() => Note("late");

    protected override void OnDisabled() => Note("disabled");

    /// <summary>
    /// Tells whether the component's own switch was on at the end.
    /// </summary>
    protected override void OnDestroyed() => Note(Enabled ? "destroyed" : "destroyed while off");

    void Note(string what) => diary.Add($"{name} {what}");
}
