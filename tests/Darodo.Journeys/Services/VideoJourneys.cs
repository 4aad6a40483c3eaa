/*
 * Walks through the places where watching a video is rewarded: fuel, credits, cash, a cup ticket
 * and a race booster. Each test notes or empties a balance, clicks its way to the offer and leaves
 * the rest to Watch, which breaks off the video and clicks the button that follows it. What the
 * player then has is compared with the reward amounts in GlobalClass, or with the number of
 * boosters installed.
 */
namespace Darodo.Journeys;

public sealed class VideoJourneys : Journey
{
    [Fact]
    public void Videos_pay_fuel_credits_and_cash_and_hand_the_menus_back() =>
        Play(static game =>
        {
            game.OpenMenu(TestProfile.MidCampaign, prepare: SignUp);
            var rewards = GlobalClass.Instance.globals;
            Fuel2.SpendFuel(3);
            // Read after the spending, so that the reward alone makes the difference.
            int fuel = Fuel2.Amount;
            game.Click("b_fuel");
            game.Click("FreeFuel");
            Watch(game, then: "video_collect");
            Assert.Equal(fuel + rewards.ad4reward, Fuel2.Amount);
            game.Click("b_Back");

            long credits = Profile.Credits;
            game.Click("videoAd");
            game.Click("watch ad");
            Watch(game, then: "ok");
            Assert.Equal(credits + rewards.ad0reward, Profile.Credits);

            long cash = Profile.Cash;
            game.Click("b_shop");
            foreach (string shelf in (string[])["Credits shelf", "Dollars shelf"])
            {
                game.Click(shelf);
                game.Click("watch ad");
                Watch(game, then: "ok");
                game.Click("b_Back");
            }
            // The main menu's video has already paid ad0reward, so the credits shelf adds
            // ad1reward to it. Cash was read before either shelf, which leaves ad2reward as its
            // whole change.
            Assert.Equal(credits + rewards.ad0reward + rewards.ad1reward, Profile.Credits);
            Assert.Equal(cash + rewards.ad2reward, Profile.Cash);
        });

    [Fact]
    public void A_video_pays_a_cup_ticket_and_saves_it() =>
        Play(static game =>
        {
            // With no tickets left, the amount at the end has to be the reward itself.
            game.OpenMenu(TestProfile.MidCampaign, prepare: () => CupTickets.Spend(CupTickets.Amount));
            game.Wait(1);
            MenuController.Instance!.cupTicketsOfferPopUp.Active = true;
            game.Click("shop_get_tickets");
            game.Click("watch ad");
            // Counting starts just before the video, so saves made on the way here don't matter.
            // Other files add 0, and the wait after the video gives a second save time to show up.
            int saves = 0;
            AtomicFile.Changed += file =>
                saves += Path.GetFileName(file) == UserSettings.playerSettingsFile ? 1 : 0;
            Watch(game, then: "video_collect");
            game.Wait(1);
            Assert.Equal(GlobalClass.Instance.globals.ad5reward, CupTickets.Amount);
            Assert.Equal(1, saves);
            game.Click("b_Back");
        });

    [Fact]
    public void A_video_pays_a_booster_while_the_race_stands_still() =>
        Play(static game =>
        {
            Economy.lockedFeatureLevel = 0;
            game.LoadRace(new());
            game.Click("close");
            game.Click("hud_choose_boosters");
            game.Click("Health booster"); // the first one is a gift
            game.Click("Nitro booster");
            game.Click("hud_watch_video");
            game.Click("hud_watch");
            Watch(game, then: "hud_done");
            Assert.Equal(2, BoosterController.Instance.installedBoosters.Count);
            game.Click("hud_start_race");
            game.UntilGo();
        });

    static void SignUp() => CloudInitRequests.Start();

    static void Watch(Playtester game, string then)
    {
        game.Until("Video card");
        game.Wait(0.5f);
        game.Press(Key.Escape);
        game.Wait(2);
        // Two seconds after Escape there must still be no button on offer, so the one named by the
        // caller has to come up later.
        Assert.Empty(game.Buttons());
        game.Click(then, seconds: 3);
    }
}
