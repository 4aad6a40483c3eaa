namespace Darodo.Career;

/// <summary>How many of one material a stage needs.</summary>
public sealed partial class SlotData
{
    public string materialId = "none";
    public int materialCount;

    public void Init(string id, int count)
    {
        materialId = id;
        materialCount = count;
    }
}
