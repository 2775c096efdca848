using Orvane.Game.Adventure;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Galaxy.Encounters;

public sealed class EncounterTests
{
    private readonly HomeVisit visit = new(shipLevel: 3, prepare: static player => player.HasOwnTables = true);

    private Bench Game => visit.Game;

    private OvSystemMarker Merchant =>
        visit.Player.All<OvSystemMarker>().Single(static marker => marker.MarkerType == MarkerType.MerchantShip);

    [Fact]
    public void A_merchant_sells_each_offer_once_and_shuts_when_the_ship_leaves()
    {
        MeetMerchant();
        int before = visit.Player.Get<OvUser>().Credits;
        Buy(0);
        OvSystemMarker merchant = Merchant;
        Assert.Equal(1, merchant.ServerPurchaseFlags);
        Assert.Equal(["Purchased", "", "", ""],
            Enumerable.Range(0, 4).Select(i => Game.IsShown($"offer-{i}/disabledPanel") ? Game.TextOf($"offer-{i}/disabledText") : ""));
        Assert.True(visit.Player.Get<OvUser>().Credits < before);
        AssertSameBalances();

        Game.Skip(merchant.ExpiryDate - visit.Player.Now + TimeSpan.FromSeconds(1));
        Game.Run(0.2f);
        Assert.True(Game.IsShown("expiredText"));
        Assert.False(Game.IsShown("offer-1"));
    }

    [Fact]
    public void A_merchant_goes_on_selling_on_the_way_to_the_next_star()
    {
        MeetMerchant();
        OvSystemMarker merchant = Merchant;
        Assert.True(merchant.TravelStartDate > visit.Player.Now && merchant.TravelStartDate < merchant.ExpiryDate);
        Game.Skip(merchant.TravelStartDate - visit.Player.Now + TimeSpan.FromSeconds(30));
        Game.Run(0.2f);
        // The time is that on the map.
        Assert.Equal(visit.Ask(() => SharedManager.Instance.ConvertTimeToString((int)merchant.ExpiryTimeRemaining)),
            Game.TextOf("expiryTimerText"));
        Assert.StartsWith("Next star in", Game.TextOf("refreshTimerText"));
        Buy(0);
        Assert.Equal(1, Merchant.ServerPurchaseFlags);
        // Nothing is sold for five seconds before they arrive, and five more.
        Game.Skip(Merchant.OriginalStarSystemArrivalDate - visit.Player.Now - TimeSpan.FromSeconds(4));
        Game.Run(0.2f);
        Assert.Equal(("Refreshing...", false), (Game.TextOf("refreshTimerText"), Game.Named("purchaseContainer").Interactable));
        Game.Run(8);
        Assert.Equal("Refreshing...", Game.TextOf("refreshTimerText"));
        Game.Settle(2);
        Assert.True(Game.Named("purchaseContainer").Interactable);
        Assert.True(Merchant.LastUpdateDate > merchant.OriginalStarSystemArrivalDate);
        Assert.True(Game.IsShown("offer-1"));
    }

    [Fact]
    public void A_short_mission_ends_with_what_the_server_has_booked()
    {
        const int Star = 3, Stamp = 104;
        visit.Player.Rest(Star);
        visit.Player.Know(Star);
        // Captain Parsnip has come aboard with it, and speaks here.
        visit.Player.Change<OvUser>(static user => user.CompletedMissionDesignIds = [Stamp]);
        Game.ShowPanel("InstantMissionPanel");
        ReadUntil("choice-70106");
        // Nobody leaves before they have chosen.
        Game.Press(Key.Escape);
        Game.Run(1);
        Assert.Equal((true, false), (Game.IsShown("choice-70106"), Game.IsShown("InstantMissionPanel(Clone)/closeButton")));
        Game.Click("choice-70106");
        Game.Run(2);
        Assert.True(Game.IsShown("InstantMissionPanel(Clone)/closeButton"));
        Assert.Equal("We didn't. It looks so relieved.", Game.TextOf("storyMainText"));
        // Whoever closes the window here has what was decided.
        Assert.All(visit.Player.All<OvBattle>(), static battle => Assert.Equal(OutcomeType.AttackerWon, battle.OutcomeType));
        AssertSameBalances();
        ReadUntil("finishButton");
        Game.Click("finishButton");
        Game.Run(1);
        Assert.Equal("You Gained:", Game.TextOf("AlertPanel(Clone)"));
        Game.Click("AlertPanel(Clone)/button");
        Game.Run(1);
        Assert.False(Game.IsShown("InstantMissionPanel(Clone)"));
        AssertSameBalances();
        Assert.DoesNotContain(Game.Log, static line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void Nobody_leaves_a_short_mission_before_they_know_what_it_has_brought()
    {
        using RestartingServer server = new(hasOwnTables: true);
        HomeVisit other = new(shipLevel: 3, server: server);
        Bench game = other.Game;
        other.Player.Rest(3);
        other.Player.Know(3);
        other.Player.Change<OvUser>(static user => user.CompletedMissionDesignIds = [104]);
        game.ShowPanel("InstantMissionPanel");
        game.RunUntilShown("choice-70106");
        game.Run(0.6f);
        game.WaitsForAnswers = false;
        server.Loses = static path => path.Contains("/FinaliseBattle", StringComparison.Ordinal);
        game.Click("choice-70106");
        game.RunUntilShown("finishButton");
        game.Run(0.6f);
        game.Click("finishButton");
        game.Run(0.5f);
        game.Press(Key.Escape);
        game.Run(1);
        server.Loses = static _ => false;
        game.WaitsForAnswers = true;
        game.Settle(5);
        Assert.Equal("You Gained:", game.TextOf("AlertPanel(Clone)"));
    }

    [Fact]
    public void A_short_mission_can_be_left_by_who_has_none_of_its_prices()
    {
        visit.Player.Rest(3);
        visit.Player.Know(3);
        Game.ShowPanel("InstantMissionPanel");
        Game.Do(static () =>
        {
            MissionDesign mission = MissionManager.Instance.GetAllMissionDesigns()
                .First(static mission => mission.MissionType == MissionDesignType.Instant);
            foreach (OvMissionEvent way in mission.MissionEvents.Where(static way => way.Title.Length > 0))
                way.CostItems = [new(CurrencyType.Mineral, My.Ship.TotalMinerals + 1)];
        });
        ReadUntil("choice-70106");
        Game.Click("InstantMissionPanel(Clone)/closeButton");
        Game.Run(1);
        Assert.False(Game.IsShown("InstantMissionPanel(Clone)"));
        Assert.Empty(visit.Player.All<OvBattle>());
    }

    [Fact]
    public void Whoever_taps_the_words_of_a_short_mission_on_makes_no_choice_that_has_only_just_appeared()
    {
        visit.Player.Rest(3);
        visit.Player.Know(3);
        Game.ShowPanel("InstantMissionPanel");
        Game.StepUntil(() => Game.IsShown("choice-70106"));
        new Hands(Game).ClickAt(Game.PixelOf(Game.Named("choice-70106")));
        Assert.True(Game.IsShown("choice-70106"));
        Game.Click("choice-70106");
        Game.Run(0.5f);
        Assert.False(Game.IsShown("choice-70106"));
    }

    /// <summary>The player lies where the day's merchant does.</summary>
    private void MeetMerchant()
    {
        visit.Player.Rest(Merchant.NextStarSystemId);
        Game.ShowPanel("GalaxyMerchantMenuPanel");
    }

    private void Buy(int offer)
    {
        Game.Click($"offer-{offer}/buyButton");
        Game.Run(0.5f);
        Game.Click("okButton");
        Game.Run(0.5f);
        Game.Click("okPurchaseButton"); // there is no ore aboard
        Game.Run(1);
        Game.Click("AlertPanel(Clone)/button");
        Game.Run(0.5f);
    }

    private void ReadUntil(string shown)
    {
        Game.RunUntilShown(shown);
        Game.Run(0.6f);
    }

    private void AssertSameBalances() => Assert.Equal(
        visit.Player.See(static own =>
            (own.Get<OvUser>().Credits, own.Ship.TotalMinerals, own.Ship.TotalGas, own.Ship.Items.Sum(static item => item.Quantity))),
        visit.Ask(static () =>
            (My.User.Credits, My.Ship.TotalMinerals, My.Ship.TotalGas,
                My.Ship.Items.Sum(static item => item.Quantity))));
}
