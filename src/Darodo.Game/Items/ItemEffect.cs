namespace Darodo.Game;

/// <summary>One effect of an upgrade chip, in virtual points.</summary>
public class ItemEffect
{
    public string name = "none";
    public double pts;

    public string GetName() => name;

    public void SetName(string value) => name = value;

    public double GetVirtualPoints() => pts;

    public void SetVirtuaPoints(double value) => pts = value;
}
