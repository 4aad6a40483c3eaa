/*
 * Lays a clickable area over the neon sign in the 3D workshop. Add builds a separate root with the
 * sign's hit box and the way-back caption, and puts the switch on the garage page. Enabling and
 * disabling the switch turns that root on and off, and while enabled it refits the hit box to the
 * sign's projected corners.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>Lets the neon sign over the workshop's bench be clicked from the home screen: it hides the interface and shows it again.</summary>
sealed class NeonSwitch(WidgetRoot front, HitBox sign) : Component
{
    public static void Add(MenuScene menu)
    {
        menu.Root.Require<WidgetRoot>().Camera.Node.Tag = OverviewGarage.CameraTag;
        var overview = new OverviewGarage();
        var sign = new Node("Neon sign").With(new HitBox(), overview);
        var fade = new AlphaTween
        {
            From = 1,
            To = 0,
            Delay = 2.5f,
        };
        overview.wayBack = Caption("garage_way_back")
            .Outlined(4)
            .OnClick(() => Pointer.Click(sign))
            .PressedBy(ButtonKeys.Cancel)
            .With(fade, new WhenShown(fade.Restart))
            .At(Pivot.Bottom, 0, Margin)
            .Hidden();
        // Behind the menu's own pieces, which keep their clicks.
        var front = Theme.Root("Over the workshop", depth: -1).With(sign, overview.wayBack).Hidden();
        menu[MenuPage.Garage].Add(new NeonSwitch(front.Require<WidgetRoot>(), sign.Require<HitBox>()));
    }

    protected override void OnEnabled() => front.Node.Active = true;

    /// <summary>
    /// The root lives outside the garage page and may be destroyed before it, hence the check.
    /// </summary>
    protected override void OnDisabled() => front.IfAlive()?.Node.Active = false;

    protected override void OnFrame()
    {
        if (Camera.Main is not { } eye)
            return;
        Vector3[] seen = [.. WorkshopPlan.LeagueSignCorners.Select(eye.WorldToScreen)];
        // A point behind the eye still projects to screen coordinates, so the box would land in a
        // false place.
        sign.Enabled = Array.TrueForAll(seen, corner => corner.Z > 0);
        // Abs keeps the size positive whichever corner comes first: (300, 200) and (100, 260) give
        // centre (200, 230) and size (200, 60).
        if (
            front.FromScreen(seen[0].AsVector2(), front.Node) is { } from
            && front.FromScreen(seen[1].AsVector2(), front.Node) is { } to
        )
            (sign.Node.LocalPosition, sign.Size) = (new((from + to) / 2, 0), Vector2.Abs(to - from));
    }
}
