namespace Darodo.Playtest;

/// <summary>Collects one section's pictures in a folder.</summary>
public sealed class Album(Playtester game, string folder, string language)
{
    /// <summary>"en" or "ru". The game is already set to it.</summary>
    public string Language => language;

    /// <summary>How long <see cref="Visit"/> lets a screen come to rest.</summary>
    public float SettleSeconds { get; set; } = 1.5f;

    public int Count { get; private set; }

    /// <summary>Adds the screen as it is now. A raw text key, a cut-off text or an unknown sprite on it fails the gallery.</summary>
    public void Add(string name)
    {
        Add(name, Snapshot.OfWorld(polished: true));
        foreach (string problem in WidgetProbe.Problems())
            Log.Error($"{name}: {problem}");
    }

    public void AddAfter(float seconds, string name)
    {
        game.Wait(seconds);
        Add(name);
    }

    /// <summary>Clicks these controls in turn, and adds the screen that they lead to.</summary>
    public void Visit(string name, params string[] clicks)
    {
        foreach (string control in clicks)
            game.Click(control);
        AddAfter(SettleSeconds, name);
    }

    /// <summary>Opens a popup of the menu without the way to it, adds it, and leaves it open.</summary>
    public T AddPopup<T>(Action<T>? fill)
        where T : Component
    {
        var popup = Playtester.InMenu<T>();
        fill?.Invoke(popup);
        popup.Node.Active = true;
        Visit("popup-" + typeof(T).Name);
        return popup;
    }

    /// <summary>Adds the scene as an onlooker sees it, without the interface.</summary>
    public void AddFrom(string name, Vector3 place, Vector3 subject)
    {
        var eye = new Node("Onlooker") { Position = place };
        eye.Face(subject);
        eye.Add(
            new Camera
            {
                Depth = 1000,
                FieldOfView = 46,
                Far = Content.Track.ViewDistance,
                Bloom = 0.6f,
                SeenLayers = ~Layers.Mask(Layers.Interface, Layers.Reflected),
            }
        );
        Add(name);
        eye.DestroyNow();
    }

    public void Add(string name, Texture picture)
    {
        picture.SavePng(Path.Combine(folder, name + ".png"));
        Count++;
    }
}
