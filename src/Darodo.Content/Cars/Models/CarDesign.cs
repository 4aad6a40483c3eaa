namespace Darodo.Content;

/// <summary>The one description of a model, from which the garage's and every race version are built.</summary>
abstract class CarDesign(Stance stance, PaintColor color, PaintColor proColor)
{
    public Stance Stance => stance;

    /// <summary>What it is sold in.</summary>
    public PaintColor StockColor(bool pro) => pro ? proColor : color;

    public abstract void Build(Coachwork car);

    public virtual void FitProKit(Coachwork car) { }
}
