/*
 * Wraps the two fields of ItemEffect in plain accessors that check nothing.
 */
namespace Darodo.Career;

public partial class ItemEffect
{
    public string GetName() => name;

    public void SetName(string value) => name = value;

    public double GetVirtualPoints() => pts;

    public void SetVirtuaPoints(double value) => pts = value;
}
