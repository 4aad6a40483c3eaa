namespace Darodo.Racing;

/// <summary>Keeps the value of the slider on its node, times a factor, in the settings.</summary>
public abstract class StoredSlider(string key, float coeficient) : Component
{
    public Label valueLabel = null!;

    protected override void OnStart()
    {
        var slider = Node.Require<Slider>();
        if (LocalSettings.Has(key))
            slider.Value = LocalSettings.Float(key) / coeficient;
        ShowValue();
        slider.Changed.Add(ShowValue);
        slider.Changed.Add(() => LocalSettings.Set(key, slider.Value * coeficient));

        void ShowValue() => valueLabel.Text = $"{slider.Value * coeficient:0.##}";
    }
}
