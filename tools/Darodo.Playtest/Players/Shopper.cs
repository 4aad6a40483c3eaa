namespace Darodo.Playtest;

/// <summary>A player's ways round the shops.</summary>
public sealed class Shopper(Playtester game)
{
    /// <summary>Opens the garage, as a player whom the server knows.</summary>
    public void Enter(TestProfile profile)
    {
        game.OpenMenu(profile, GlobalClass.Panel.Garage);
        if (!UserSettings.Instance.IsRegistered)
            CloudCustomRequests.CloudRequestRegisterPlayer();
        game.Wait(1);
    }

    /// <summary>Goes straight to a page, and past the curator if she speaks.</summary>
    public void Visit(MenuPage page)
    {
        var menu = MenuController.Instance!.Node;
        new SwitchUIPanel { activateUI = menu.Child(page.ToString()), primaryPanel = false }.Switch();
        HearTheCuratorOut();
    }

    /// <summary>Goes back to the garage, and clicks one of its buttons.</summary>
    public void GoTo(string garageButton)
    {
        HearTheCuratorOut();
        while (!game.CanClick(garageButton))
        {
            game.Click(game.CanClick("close") ? "close" : "b_Back"); // news of a blueprint may be in the way
            HearTheCuratorOut();
        }
        game.Click(garageButton);
        HearTheCuratorOut();
    }

    /// <summary>Opens the map anew, and goes to the black market on the cup's page.</summary>
    public void GoToBlackMarket()
    {
        game.OpenMapTab("online cup");
        game.Click("Black market");
        HearTheCuratorOut();
    }

    /// <summary>Turns over some of the face-down cards; without a count all of them, and then leaves their panel.</summary>
    public void TurnCards(int? count = null)
    {
        game.Wait(2.5f);
        foreach (
            var card in Find.All<CardInfo>()
                .Where(card => card.Node.Require<HitBox>().Enabled)
                .Take(count ?? int.MaxValue)
                .ToList()
        )
        {
            game.Click(card.Node);
            game.Wait(0.5f);
        }
        if (count is not null)
            return;
        game.Click(Playtester.ScreenCentre with { Y = 60 });
        game.Wait(1);
    }

    void HearTheCuratorOut()
    {
        while (game.WaitFor(() => game.CanClick("Curator button"), 1.5f))
            game.Click("Curator button");
    }
}
