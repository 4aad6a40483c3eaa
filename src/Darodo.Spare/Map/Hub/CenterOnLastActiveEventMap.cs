namespace Darodo.Spare;

/// <summary>Opens its paged list at the event that the menu names.</summary>
public class CenterOnLastActiveEventMap : Component
{
    protected override void OnEnabled() =>
        Node.Require<MoraqCenterOnChild>().ChangePageTo(MenuController.Instance!.eventToCenterOn);
}
