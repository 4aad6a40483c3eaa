namespace Darodo.Content;

/// <summary>Builds one of everything that the weapons throw, unseen, so that no first shot waits for a model or a shader.</summary>
sealed class WeaponRehearsal : Component
{
    public static IEnumerable<Template> Thrown =>
        [
            WeaponProjectiles.Bullet,
            WeaponProjectiles.Missile,
            WeaponProjectiles.Shell,
            WeaponProjectiles.Mine,
            WeaponProjectiles.Bomb,
            WeaponProjectiles.OilStain,
            Blasts.Missile,
            Blasts.Mortar,
            Blasts.Mine,
            Blasts.Bomb,
            Blasts.BulletSparks,
            CarParticles.Explosion,
        ];

    protected override void OnStart()
    {
        if (RenderWorld.Current.Device is null)
            return;
        Node.Active = false;
        foreach (var template in Thrown)
            template.Instantiate(Node);
    }
}
