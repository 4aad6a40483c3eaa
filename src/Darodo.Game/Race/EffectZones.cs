namespace Darodo.Game;

/// <summary>Blends fog and light as the player drives through the track's atmosphere zones.</summary>
public sealed class EffectZones : Component
{
    // TODO: everything but the list of car materials.
    public static EffectZones? instance;

    readonly List<MaterialHolder> materialHolders = [];

    public void AddMaterialHolder(MaterialHolder? holder)
    {
        if (holder != null)
            materialHolders.Add(holder);
    }

    public void InitEffectZoneSystem() { }
}
