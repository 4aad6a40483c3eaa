namespace Darodo.Career;

public sealed partial class CountryDetection
{
    public void LocateNow() => Locate();

    /// <summary>Takes a known country instead of detecting one.</summary>
    public void Locate(string code) => StartRoutine(Locate(code, loadSavedData: false));
}
