/*
 * Checks which packs the offer popups show, in what order, and when such popups open by
 * themselves. Some tests open a panel, hand it promotion ids and read the cards; the others
 * download the popup data from a regional server and let the game decide. Visit is created at
 * first use with a ship of level 7, while tests that need the regional server build a visit of
 * their own around it.
 */
using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Home.Scene.Visit;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.Novice.Offers;
using Orvane.Game.Regional.Novice.Purchases;
using Orvane.Game.Store.Bank;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Regional.Novice.Offers;

public sealed class OfferPopupTests
{
    /// <summary>
    /// Promotion ids as the lists below use them. Gone stands in two of those lists, and no card
    /// comes of it.
    /// </summary>
    private const int Curtains = 64, Floor = 65, Piano = 66, Bird = 67, Week = 13, Gone = 999;

    private HomeVisit Visit => field ??= new(shipLevel: 7);

    private Bench Game => Visit.Game;

    [Fact]
    public void Offers_that_belong_together_are_never_the_same_twice()
    {
        // The lists are set in the same step that opens the panel, so they are there before the
        // game runs on.
        Game.Do(static () => ChinaGiftPackageCombination.Open()!.giftPopupConfigDesign = new()
        {
            giftPromotionDesignList = [new() { idList = [Gone, Curtains, Floor] }, new() { idList = [Curtains, Piano] }],
        });
        Game.Run(2);
        // The first list skips Gone and gives Curtains. The second begins with Curtains too, but
        // that is taken by then, so it gives Piano.
        Assert.Equal(["New Curtains", "Room for a Piano"], Titles());
    }

    [Fact]
    public void Whoever_buys_the_best_of_them_sees_it_make_its_entrance_again()
    {
        using RestartingServer server = new(isRegional: true);
        Bench game = new HomeVisit(7, server: server).Game;
        game.Do(static () => ChinaGiftPackageCombination.Open()!.giftPopupConfigDesign = new()
        {
            giftPromotionDesignList = [new() { idList = [Curtains] }, new() { idList = [Floor] }, new() { idList = [Week] }],
        });
        game.Run(2);
        // The last button found belongs to the third list; the title checked next makes sure of
        // it.
        BankPanelPurchaseButton best = game.Ask(() => game.Stage.FindAll<BankPanelPurchaseButton>().ToArray()[^1]);
        Assert.Equal(("A Week Off", 1), (best.Record.Title, best.Box.Scale.X));
        game.Do(best.ButtonClicked);
        game.Run(1);
        game.Click("okButton");
        List<float> sizes = [];
        // Thirty samples a tenth of a second apart cover three seconds. A smallest size below 1
        // shows that the card shrank on the way, and the last sample that it is back at full size.
        // Looking at the end alone couldn't tell an entrance from a card that never moved.
        while (sizes.Count < 30)
        {
            game.Run(0.1f);
            sizes.Add(best.Box.Scale.X);
        }
        Assert.Equal((true, 1), (sizes.Min() < 1, sizes[^1]));
    }

    [Fact]
    public void Offers_after_a_defeat_begin_with_the_smallest_pack()
    {
        // The ids come in as 65, 999, 64, 67 and the cards as 67, 64, 65, so the panel follows
        // neither the given order nor that of the ids.
        Game.Do(static () => ChinaDefeatGiftPanel.Open()!.promotionDesignList = [Floor, Gone, Curtains, Bird]);
        Game.Run(2);
        Assert.Equal(["Early Bird", "New Curtains", "Another Floor"], Titles());
    }

    [Fact]
    public void Whoever_loses_for_the_first_time_is_consoled_once_and_with_something_that_can_be_bought()
    {
        using RestartingServer server = new(isRegional: true);
        // Larger ships are consoled again after three defeats.
        HomeVisit regional = new(2, server: server);
        // The popup data has to be there before the first defeat is reported.
        regional.Do(static () => ActivityManager.Instance.DownloadGiftPopupData(null));
        regional.Game.Settle();
        // Round 0 has 10,000 from the till and brings no panel. Round 1 has 0 and brings it. Round
        // 2 has 0 as well, but the panel was shown already, so nothing comes.
        for (int defeat = 0; defeat <= 2; defeat++)
        {
            // At first there is nothing in the till.
            regional.Do(() => My.User.RidudivFromTill = defeat == 0 ? 10_000 : 0);
            // OfferAfter is given only a battle's id, so the battle is saved on the server first
            // to obtain one.
            int battle = regional.Player.Save(new OvBattle
            {
                AttackingUserId = regional.Player.Id,
                OutcomeType = OutcomeType.DefenderWon,
            }).BattleId;
            regional.Do(() => DefeatOffer.OfferAfter(battle, isWin: false, OutcomeType.DefenderWon));
            // Only this round may call it, because it waits for a panel that the other rounds
            // never open.
            if (defeat == 1) PressWhatItCovers(regional.Game);
            regional.Game.Settle(1);
            Assert.Equal(defeat == 1, regional.Ask(() => regional.Game.Stage.Find<ChinaDefeatGiftPanel>()) != null);
            regional.Do(() => regional.Game.Stage.Find<ChinaDefeatGiftPanel>()?.HandleClose());
            regional.Game.Run(1);
        }
    }

    [Fact]
    public void Offers_come_by_themselves_one_after_the_other_and_none_of_them_twice()
    {
        using RestartingServer server = new(isRegional: true);
        HomeVisit regional = new(3, server: server);
        regional.Do(static () => ActivityManager.Instance.DownloadGiftPopupData(null));
        regional.Game.Settle();
        List<string> seen = [];
        // Looks 0 to 2 each find one panel and close it. The main scene is then shown again, and
        // look 3 has to find nothing, so a fresh scene doesn't bring the offers back.
        for (int look = 0; look < 4; look++)
        {
            if (look is 1 or 2) PressWhatItCovers(regional.Game);
            regional.Game.Run(2);
            regional.Game.Settle(1);
            MenuPanel[] open = regional.Ask(() => regional.Game.Stage.FindAll<MenuPanel>().ToArray());
            // Joining the names makes two panels at once fail the comparison, and gives an empty
            // string when none is open.
            seen.Add(string.Join(' ', open.Select(static panel => panel.GetType().Name)));
            regional.Do(() => Array.ForEach(open, static panel => panel.HandleClose()));
            if (look == 2) regional.Game.Show("MainScene");
        }
        Assert.Equal([nameof(ChinaPromoMenuPanel), nameof(ChinaGiftPackageCombination), nameof(ChinaMonthCardMenuPanel), ""], seen);
    }

    [Fact]
    public void An_offer_that_was_seen_while_it_waited_does_not_come_again()
    {
        using RestartingServer server = new(isRegional: true);
        HomeVisit regional = new(3, server: server);
        regional.Game.RunUntilShown("ChinaPromoMenuPanel(Clone)");
        // One step asks for the announcements again while the panel is still open, and then closes
        // it. If the request were kept in spite of that, the panel would be back within the two
        // seconds that follow.
        regional.Do(static () =>
        {
            ActivityManager.Instance.isShowFirstPurchase = true;
            VisitPrompts.Instance!.ShowAnnouncementsMenuPanel();
            ChinaPromoMenuPanel.Shown!.HandleClose();
        });
        regional.Game.Run(2);
        Assert.Null(regional.Ask(static () => ChinaPromoMenuPanel.Shown));
    }

    /// <summary>What opens by itself isn't closed unread by whoever was about to press something else.</summary>
    private static void PressWhatItCovers(Bench game)
    {
        game.StepUntil(() => game.Stage.Find<MenuPanel>() != null);
        // Clicks the button's place on the screen and not the button itself, so whatever lies on
        // top receives the click.
        new Hands(game).ClickAt(game.PixelOf(game.Named("optionsButton")));
    }

    /// <summary>
    /// Cards that exist but are hidden are left out, so only what a player can see is compared.
    /// </summary>
    private string[] Titles() =>
        Visit.Ask(() =>
            Game.Stage.FindAll<BankPanelPurchaseButton>().Where(static card => card.Object.IsShown)
                .Select(static card => card.Record.Title).ToArray());
}
