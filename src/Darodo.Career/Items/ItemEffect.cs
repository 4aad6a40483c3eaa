namespace Darodo.Career;

/// <summary>One effect of an upgrade chip, in virtual points.</summary>
public partial class ItemEffect
{
    public string name = "none";
    public double pts;
}
