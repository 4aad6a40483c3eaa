namespace Darodo.Content;

/// <summary>The materials and colours of a place's road and land.</summary>
sealed record TrackStyle
{
    public required Finish Roadbed { get; init; }
    public required Color RoadColor { get; init; }
    public required Finish Barrier { get; init; }
    public required Finish BendBarrier { get; init; }
    public required Finish Ground { get; init; }
    public required (Color, Color) Kerb { get; init; }
    public Color EdgeLines { get; init; } = Color.White;
    public Color? LaneLines { get; init; } = Color.White;

    /// <summary>The colour of the start gate and the like.</summary>
    public required Color Accent { get; init; }

    /// <summary>The loose ground along the walls; none where the road is paved from wall to wall.</summary>
    public (SurfaceMaterial Surface, Color Color)? Verge { get; init; }

    /// <summary>By default the same as the land's.</summary>
    public Finish VergeFinish
    {
        get => field ?? Ground;
        init;
    }

    /// <summary>Snow, sand or moss: it gathers along the walls, and its alpha is how well it covers whatever faces up.</summary>
    public Color Drift { get; init; }

    /// <summary>Metres by which the drift reaches onto the paving.</summary>
    public float DriftWidth { get; init; }

    /// <summary>From 0 to 1: how much of the drift is blown across the road, where tyres do not clear it.</summary>
    public float DriftAcross { get; init; }

    /// <summary>How strongly the road mirrors the horizon and a low sun.</summary>
    public float Sheen { get; init; } = 0.25f;

    /// <summary>A wet road mirrors the lamps, if only painted ones.</summary>
    public bool IsWet { get; init; }

    /// <summary>From 0 to 1: how much of the road is smooth with water or ice, and mirrors all around it on a graphics card.</summary>
    public float Puddles { get; init; }
    public (float Level, Color Color)? Water { get; init; }

    /// <summary>The height of the hills that close the horizon.</summary>
    public required float Hills { get; init; }

    public Finish HillCover { get; init; } = Finishes.Woods;

    /// <summary>What the walls before a shortcut are built of, and the two colours of the target on them.</summary>
    public (Finish Finish, Color Tint, Color[] Target) LooseStones { get; init; } =
        (Finishes.Paving, Color.White, [Color.Hex(0xd32c22), Color.White]);

    /// <summary>Where the road stands on piers and leaves the land as it is.</summary>
    public Stretch[] Bridges { get; init; } = [];
}
