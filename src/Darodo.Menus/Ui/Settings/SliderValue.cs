/*
 * Writes the slider's value times coeficient after the translated sensitivity word. It follows
 * string updates while enabled; a moved slider shows only when someone calls UpdateValue, as
 * PanelControlsSelection.Inits does.
 */
namespace Darodo.Menus;

/// <summary>Writes a sensitivity slider's value into the label beside it.</summary>
public sealed class SliderValue : Component
{
    public Slider slider = null!;
    public string units = "";
    public float coeficient = 1;
    public bool roundValue = true;

    public void UpdateValue()
    {
        float number = slider.Value * coeficient;
        // Rounding here cuts the fraction off: 0.756 with a coeficient of 100 shows as 75.
        Node.Require<Label>().Text =
            $"{Strings.Instance.get_u("_sensitivity")} {(roundValue ? MathF.Truncate(number) : number)}{units}";
    }

    protected override void OnEnabled() => StringsReplacer.stringsUpdated += UpdateValue;

    protected override void OnDisabled() => StringsReplacer.stringsUpdated -= UpdateValue;
}
