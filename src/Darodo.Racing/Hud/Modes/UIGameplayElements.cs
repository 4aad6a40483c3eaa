namespace Darodo.Racing;

/// <summary>The place and lap labels and the pre-start group, which all mode overlays share.</summary>
public sealed class UIGameplayElements : Component
{
    public Node prestart = null!;
    public AlphaTween ta_prestart = null!;
    public Label l_pos = null!;
    public Label l_pos_max = null!;
    public Label l_pos_txt = null!;
    public Label l_pos_effect = null!;
    public Label l_pos_slash = null!;
    public Label l_lap = null!;
    public Label l_lap_slash = null!;
    public Label l_lap_txt = null!;
    public Label l_lap_max = null!;

    public void FadeFinished() => prestart.Active = false;

    public void ShowLaps(bool shown) =>
        l_lap.Enabled = l_lap_slash.Enabled = l_lap_txt.Enabled = l_lap_max.Enabled = shown;

    /// <param name="place">0 is first.</param>
    public void ShowPlace(int place, int cars) => (l_pos.Text, l_pos_max.Text) = ($"{place + 1}", $"{cars}");
}
