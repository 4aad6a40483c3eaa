namespace Darodo.Racing;

/// <summary>A weapon's supply of one kind of projectile from the race's pool.</summary>
public readonly struct Magazine<T>
    where T : Projectile
{
    readonly InstanceResource? pool = InstanceResource.instance;
    readonly int elementID = -1;

    public Magazine(Template? template, int premade) => pool?.AddObjectToHeap(template, premade, out elementID);

    /// <summary>A projectile at this pose, ready to be launched; none without a pool or a template.</summary>
    public T? Take(Vector3 position, Quaternion rotation, GunInfo gun, int ownerCar)
    {
        var projectile = pool
            ?.InstantiateFromResource(elementID, position, rotation, extendable: true)
            ?.Get<T>();
        projectile?.OwnerGunInfo = gun;
        projectile?.OwnerCar = ownerCar;
        return projectile;
    }
}
