namespace Darodo.Racing;

/// <summary>Starts a prop's animation, at once or late so that neighbours move out of step.</summary>
public sealed class animationActivation : Component
{
    public float _time = 1; // the clips' speed
    public float _delay;
    public ClipWrap _wrapMode = ClipWrap.Loop;
    public bool _randomStart;

    protected override void OnStart()
    {
        if (_randomStart)
        {
            Node.Require<ClipPlayer>().Stop();
            CallAfter(_delay, Play);
        }
        else
            Play();
    }

    void Play()
    {
        var player = Node.Require<ClipPlayer>();
        foreach (var playback in player.Playbacks)
        {
            playback.Speed = _time;
            playback.Wrap = _wrapMode;
        }
        player.Play();
    }
}
