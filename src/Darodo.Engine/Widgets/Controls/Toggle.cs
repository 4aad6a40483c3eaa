namespace Darodo.Engine;

/// <summary>A switch that a click turns over. It needs a <see cref="HitBox"/>.</summary>
public sealed class Toggle : Component
{
    /// <summary>Active while the toggle is on.</summary>
    public Node? OnLook { get; set; }
    public Node? OffLook { get; set; }

    /// <summary>Of the toggles of one group only one is on, and a click cannot turn that off.</summary>
    public IReadOnlyList<Toggle>? Group { get; set; }
    public Callbacks Changed { get; } = [];

    public bool IsOn
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (value && Group is not null)
                foreach (var other in Group)
                    other.IsOn = other == this;
            ShowState();
            Changed.Run();
        }
    }

    protected override void OnCreated() => ShowState();

    protected internal override void OnClicked()
    {
        if (Enabled)
            IsOn = Group is not null || !IsOn;
    }

    void ShowState()
    {
        OnLook?.Active = IsOn;
        OffLook?.Active = !IsOn;
    }
}
