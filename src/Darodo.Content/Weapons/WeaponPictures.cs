namespace Darodo.Content;

/// <summary>Pictures of weapons for menus, on a clear background. They are drawn when first shown.</summary>
public static class WeaponPictures
{
    const float Margin = 1.08f;

    static readonly Lighting Studio = new()
    {
        SunDirection = new(0.75f, -0.6f, -0.1f),
        SunColor = new(0.95f, 0.9f, 0.82f),
        AmbientSky = new(0.55f, 0.6f, 0.7f),
        AmbientGround = new(0.34f, 0.33f, 0.34f),
    };

    /// <summary>A three-quarter view of the business end, which points to the left. Clear for what is no track weapon.</summary>
    public static Texture Of(WeaponType weapon, int width, int height)
    {
        if (WeaponHolder.GetWeaponIndex(weapon) < 0)
            return new(width, height);
        bool firesBack = WeaponPickUp.BackWeapons.Contains(weapon);
        var view = firesBack ? Rotations.FromEuler(22, -32, 0) : Rotations.FromEuler(18, 125, 0);
        var seen = WeaponModels.ShapeOf(weapon).Turned(view.Inverted()).Extent;
        var camera = new Camera
        {
            Orthographic = true,
            HalfHeight = MathF.Max(seen.HalfSize.Y, seen.HalfSize.X * height / width) * Margin,
            Background = Color.Clear,
        };
        var stage = new Template(() =>
        {
            var model = WeaponModels.Showpiece(weapon);
            model.AddChild("Camera", view.Apply(seen.Centre + Direction.Back * 5)).With(camera).LocalRotation =
                view;
            return model;
        }).Prototype;
        return Snapshot.OfTree(stage, camera, width, height, Studio);
    }
}
