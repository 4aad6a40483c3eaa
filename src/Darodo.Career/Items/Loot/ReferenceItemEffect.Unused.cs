/*
 * Reads and writes an effect's name and cost directly, without checks.
 */
namespace Darodo.Career;

public sealed partial class ReferenceItemEffect
{
    public string GetName() => name;

    public void SetName(string value) => name = value;

    public double GetCost() => cost;

    public void SetCost(double value) => cost = value;
}
