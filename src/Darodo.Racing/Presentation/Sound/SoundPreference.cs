namespace Darodo.Racing;

/// <summary>The developer screen's sound switch, which only the hand-placed sound components obey. It is off until set.</summary>
public static class SoundPreference
{
    public static bool IsOn => GlobalClass.Instance.getSound() != 0;
}
