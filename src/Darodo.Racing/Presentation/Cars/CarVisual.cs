/*
 * Keeps what a car was built with and swaps materials and visibility on its renderers to change
 * its look. Init collects body, wheels and weapons and must run first, because the looks work on
 * those lists. Every change of look passes through BeginLook, which wakes the car and sets its
 * lamps, and ResetStaffMaterial is the way back to normal. A surface effect is remembered apart
 * from the current look, so that RespawnEffect can lay it on again. OnFrame advances the burning
 * and holds down the shine of the windows until the static raceStarted is set.
 */
namespace Darodo.Racing;

/// <summary>Switches a race car between its looks: normal, burnt, respawning, under a surface effect, hidden.</summary>
public sealed partial class CarVisual : Component
{
    /// <summary>Tags what a weapon switches on and off by itself, so that the car's changes of look leave it alone.</summary>
    public const string EffectTag = "SpecEffect";

    const float BurntOut = 2.5f;
    const int WheelQueue = 2250;

    public static bool raceStarted;

    public bool isActive;
    public Collider? bodyCollider;
    public Collider? graderCollider;
    public Node? carCase;
    public Node? wheels;
    public Node? weaponRendererSet;
    public Material respawnMaterial = null!;
    public Material? burnMaterial;
    public Material? wheelBurnMaterial;

    /// <summary>
    /// Runs parallel to carRenderers: entry i is the built-in material of renderer i, so neither
    /// list may be reordered or filtered alone.
    /// </summary>
    readonly List<Material?> carMaterialsHeap = [];
    /// <summary>
    /// Runs parallel to weaponRenderers and holds the number under which matController keeps each
    /// one's material.
    /// </summary>
    readonly List<int> matID = [];
    readonly MaterialController matController = new();
    List<Renderer> carRenderers = [];
    List<Renderer> wheelRenderers = [];
    List<Renderer> weaponRenderers = [];
    Material? windowMaterial;
    Material? surfaceEffectMaterial;
    bool surfaceEffectIsOn;
    /// <summary>
    /// True when the weapons may wear something other than their own materials. It starts true, so
    /// the first reset in Init dresses them from matController.
    /// </summary>
    bool weaponMatChanged = true;
    bool isRespawning;
    bool isBurning;
    float burnTime;
    float timer;

    public void Init()
    {
        var holder = new MaterialHolder(Node.Require<CarInfo>().carInfoIndex);
        CollectBody(holder);
        CollectWheels(holder);
        CollectWeapons(holder);
        EffectZones.instance?.AddMaterialHolder(holder);
        // Must follow the three collecting steps, as it reads the lists that they fill.
        ResetStaffMaterial();
        if (bodyCollider != null)
        {
            bodyCollider.Node.Tag = Node.Tag;
            bodyCollider.Node.Layer = Node.Layer;
        }
        isActive = true;
        // The flag is static, so each car's Init clears it for all cars.
        raceStarted = false;
    }

    /// <summary>The player's layer goes to the body collider alone.</summary>
    public void SetTagAndLayers(int layer, string tag)
    {
        if (bodyCollider != null)
        {
            bodyCollider.Node.Layer = layer;
            bodyCollider.Node.Tag = tag;
        }
        if (layer is Layers.PassThrough or Layers.Opponents)
        {
            Node.Layer = layer;
            Node.Tag = tag;
        }
    }

    /// <summary>Lets other cars pass through this one, or ends that.</summary>
    public void ActivatePseudoTrigger(bool flag)
    {
        // The root's tag is used both ways, so only the layer tells the two states apart.
        SetTagAndLayers(flag ? Layers.PassThrough : Layers.Opponents, Node.Root.Tag);
        graderCollider?.IsTrigger = flag;
    }

    public void RespawnEffect(bool on)
    {
        // A repeated call with the same value changes nothing, so the weapons and collider are not
        // touched twice.
        if (on == isRespawning)
            return;
        // Starts from the normal look in both directions. On the way out, a surface effect that is
        // still on is then laid over it again.
        ResetStaffMaterial();
        ActivatePseudoTrigger(on);
        if (on)
            SetStuffMaterial(respawnMaterial, withWeapon: false);
        else if (surfaceEffectIsOn)
            SetStuffMaterial(surfaceEffectMaterial, withWeapon: true);
        Show(weaponRenderers, !on);
        isRespawning = on;
    }

    /// <summary>Lays a material over the whole car, weapons included. It outlasts a respawn.</summary>
    public void SetConservingMaterial(Material? material, bool on)
    {
        // Stored before the car is dressed, since RespawnEffect reads both fields when a respawn
        // ends.
        surfaceEffectMaterial = material;
        surfaceEffectIsOn = on;
        if (on)
            SetMaterial(material);
        else
            ResetStaffMaterial();
    }

    public void SetBurnedMaterial(float seconds)
    {
        BeginLook(ordinary: false);
        // The burn material still has the mix of any earlier burning, so it goes back to 0 before
        // the body wears it.
        SetBurnStage(0);
        Dress(carRenderers, burnMaterial);
        ChangeWheelMaterial(wheelBurnMaterial, true);
        Show(wheelRenderers, true);
        // The weapons are only hidden and keep their materials. ResetStaffMaterial does not show
        // them again; RespawnEffect(false) after a respawn or ActivateRenderers(true) does.
        Show(weaponRenderers, false);
        burnTime = seconds;
        isBurning = true;
        timer = Clock.Now + seconds;
    }

    public void SetBurnStage(float stage) => burnMaterial?.SetIfDeclared("_mixRatio", stage);

    public void SetMaterial(Material? material) => SetStuffMaterial(material, withWeapon: true);

    public void SetStuffMaterial(Material? material, bool withWeapon)
    {
        BeginLook(ordinary: false);
        Dress(carRenderers, material);
        Show(wheelRenderers, false);
        if (!withWeapon)
            return;
        // Tells the next ResetStaffMaterial that the weapons need their own materials back.
        weaponMatChanged = true;
        Dress(weaponRenderers, material);
    }

    /// <summary>Puts back the materials that the car was built with.</summary>
    public void ResetStaffMaterial()
    {
        BeginLook(ordinary: true);
        for (int i = 0; i < carRenderers.Count; i++)
            carRenderers[i].SharedMaterial = carMaterialsHeap[i];
        ChangeWheelMaterial(null, false);
        Show(wheelRenderers, true);
        // Looks that leave the weapons' materials alone, such as burning, skip the loop below.
        if (!weaponMatChanged)
            return;
        weaponMatChanged = false;
        for (int i = 0; i < weaponRenderers.Count; i++)
            weaponRenderers[i].SharedMaterial = matController.GetMaterial(matID[i]);
    }

    public void ChangeWheelMaterial(Material? material, bool on) =>
        Node.GetBelow<WheelsBatch>()?.ChangeMaterial(material, on);

    public void ActivateRenderers(bool on)
    {
        Show(weaponRenderers, on);
        Show(carRenderers, on);
        Show(wheelRenderers, on);
        Node.Require<BrakeLights>().Activate(on);
    }

    protected override void OnStart() => graderCollider?.IsTrigger = false;

    protected override void OnFrame()
    {
        if (!isActive)
            return;
        // Once the time is up this stays false until the next SetBurnedMaterial, and the material
        // keeps its last stage.
        isBurning &= Clock.Now < timer;
        if (isBurning)
            SetBurnStage(BurntOut * Maths.Unlerp(timer - burnTime, timer, Clock.Now));
        // Written again each frame, so a paint applied before the start cannot bring the shine
        // back for long.
        if (!raceStarted)
            windowMaterial?.SetIfDeclared("_SpecularStrength", 0);
    }

    void CollectBody(MaterialHolder holder)
    {
        if (carCase is null)
            return;
        // Renderers on other layers are left out, so no change of look touches them.
        carRenderers = carCase
            .GetAllBelow<Renderer>()
            .FindAll(renderer => renderer.Node.Layer == Layers.Default);
        foreach (var renderer in carRenderers)
        {
            if (renderer.Node.Name.Contains("window", StringComparison.OrdinalIgnoreCase))
                windowMaterial = renderer.SharedMaterial;
            carMaterialsHeap.Add(renderer.SharedMaterial);
            // Index 0 is the player, so only opponents' bodies get the fluent brightness.
            holder.AddMaterial(renderer.SharedMaterial, fluentBrightness: holder.CarID != 0);
        }
        // Each car burns at its own pace, so the stage must be written to a copy of its own.
        burnMaterial = burnMaterial?.Clone();
    }

    void CollectWheels(MaterialHolder holder)
    {
        if (wheels is null)
            return;
        wheelRenderers = wheels.GetAllBelow<Renderer>();
        // Assumes at least one renderer below wheels, and takes the first one's material to stand
        // for the whole set.
        var material = wheelRenderers[0].SharedMaterial;
        material?.Queue = WheelQueue;
        holder.AddMaterial(material, fluentBrightness: false);
        wheelBurnMaterial = wheelBurnMaterial?.Clone();
    }

    void CollectWeapons(MaterialHolder holder)
    {
        if (weaponRendererSet is null)
            return;
        // Cars start unarmed: the weapons that they will pick up are there already, but inactive.
        weaponRenderers = weaponRendererSet
            .GetAllBelow<Renderer>(includeInactive: true)
            .FindAll(renderer => renderer.Node.Tag != EffectTag && renderer.SharedMaterial != null);
        // Renderers without a material were filtered out above, which is what makes the
        // null-forgiving mark hold.
        matID.AddRange(weaponRenderers.Select(renderer => matController.AddMaterial(renderer.SharedMaterial!)));
        holder.AddMaterialRange(matController.GetMaterials(), fluentBrightness: false);
    }

    /// <summary>Shows the car if it was out of sight. Only in its normal look does it show its lamps, and may it be hidden again.</summary>
    void BeginLook(bool ordinary)
    {
        // Callers set their renderers after this returns, so their choice of what to show has the
        // last word over the waking of the car.
        var culling = Node.Require<optimizeMethodB_v2>();
        if (!culling.isActive)
            culling.ActiveObjectOnScene(true);
        culling.canOptimize = ordinary;
        Node.Require<BrakeLights>().Activate(ordinary);
    }

    static void Show(List<Renderer> renderers, bool on)
    {
        foreach (var renderer in renderers)
            renderer.Enabled = on;
    }

    static void Dress(List<Renderer> renderers, Material? material)
    {
        foreach (var renderer in renderers)
            renderer.SharedMaterial = material;
    }
}
