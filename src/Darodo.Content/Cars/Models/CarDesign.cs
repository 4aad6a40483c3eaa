namespace Darodo.Content;

/// <summary>All that a model looks and sounds like, from which the garage's and every race version are built.</summary>
abstract class CarDesign(Stance stance, PaintColor color, PaintColor proColor)
{
    public Stance Stance => stance;

    /// <summary>What it is sold in.</summary>
    public PaintColor StockColor(bool pro) => pro ? proColor : color;

    public abstract Wheel Wheel { get; }

    public virtual Wheel ProWheel => Wheel;

    public abstract EngineNote Engine { get; }

    /// <summary>The face of whoever drives it in the story.</summary>
    public abstract Face Driver { get; }

    public abstract void Build(Coachwork car);

    public virtual void FitProKit(Coachwork car) { }
}
