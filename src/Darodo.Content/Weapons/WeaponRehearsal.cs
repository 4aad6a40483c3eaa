namespace Darodo.Content;

/// <summary>Builds one of everything that the weapons throw, unseen, so that no first shot waits for a model or a shader.</summary>
sealed class WeaponRehearsal : Component
{
    protected override void OnStart()
    {
        if (RenderWorld.Current.Device is null)
            return;
        Node.Active = false;
        Template[] thrown =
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
        foreach (var template in thrown)
            template.Instantiate(Node);
    }
}
