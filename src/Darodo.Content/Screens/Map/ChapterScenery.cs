namespace Darodo.Content;

/// <summary>Shows, in its node's sprite, the place where the campaign stands.</summary>
sealed class ChapterScenery : Component
{
    protected override void OnEnabled() =>
        Node.Require<Sprite>().SpriteName = MapArt.CitySprite(
            SeasonController.Instance.GetEvent(CampaignPage.Position).trackID
        );
}
