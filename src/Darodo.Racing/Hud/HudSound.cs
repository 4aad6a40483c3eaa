namespace Darodo.Racing;

/// <summary>A pooled sound that is fetched at its first use and then stays with the main camera.</summary>
sealed class HudSound(string name)
{
    AudioController? sound;

    public void Play()
    {
        if (!sound.IsAlive())
        {
            sound = AudioFactory.Instance.GetData(name, false, out _);
            sound?.SetParent(Camera.Main?.Node);
            sound?.Node.LocalPosition = Vector3.Zero;
        }
        sound?.Play();
    }
}
