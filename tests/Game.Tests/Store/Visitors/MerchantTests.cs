using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store.Payments;
using Orvane.Game.Store.Visitors.Merchants;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Store.Visitors;

public sealed class MerchantTests
{
    private const int Minerals = 3, Ember = 563, InTheBox = 5;

    private HomeVisit Visit { get => field ??= new(minerals: 50_000, hasVisitors: true); set; }

    private Bench Game => Visit.Game;

    /// <summary>How many the player has of what lies in today's box.</summary>
    private int ThingsOfTheDay
    {
        get
        {
            string content = Visit.Ask(static () => SettingsManager.Instance.liveOps.DailyItemRewards);
            int design = OvResourceGroup.ParseRewardStrings(content).Single().resourceId;
            return Visit.Player.All<OvMainItem>().Where(item => item.ItemDesignId == design).Sum(static item => item.Quantity);
        }
    }

    private OvUser Account => Visit.Player.Get<OvUser>();

    [Fact]
    public void Whoever_sells_gear_says_what_it_adds()
    {
        const int BorrowedMedal = 1521;
        Visit.Do(static () => MerchantDeal.AskToBuy("", new(CurrencyType.Ridudiv, 64), "", static () => { }, static () => true,
            new(CurrencyType.Item, 1, BorrowedMedal)));
        Assert.Contains(">ABL +10%<", Game.TextOf("OptionPanel(Clone)/content"));
    }

    [Theory]
    [InlineData(99, Minerals, false)]
    [InlineData(100, Minerals, true)]
    [InlineData(60, Ember, true)]
    public void From_a_hundred_ridudiv_on_or_for_what_is_of_no_use_a_price_is_asked_about(int price, int goods, bool asks)
    {
        CallCloser();
        Visit.Do(() =>
        {
            My.User.Credits = 100;
            MerchantDeal.Settle(Panels<DropShipPanel>(), new(CurrencyType.Ridudiv, price), new(CurrencyType.Item, 1, goods),
                static () => { }, static () => true);
        });
        Game.Run(0.5f);
        Assert.Equal(asks, Game.IsShown("OptionPanel(Clone)"));
    }

    [Fact]
    public void The_days_box_is_opened_once_and_stays_open()
    {
        (int before, int things) = (Account.Credits, ThingsOfTheDay);
        CallCloser();
        Press("boxButton");
        Assert.Equal((before + InTheBox, things + 1), (Account.Credits, ThingsOfTheDay));
        AssertSameBalances();
        Game.Run(2);
        Assert.Equal(2, Game.Sounds.Played.Count(static sound => sound == "ridudiv.ogg"));
        Assert.False(Game.Named("boxButton").Get<Button>()!.IsUsable);
        Press("closeButton");
        CallCloser();
        Assert.False(Game.IsShown("lid"));
        Assert.DoesNotContain(Game.Log, static line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void Whoever_has_no_place_for_what_is_in_the_box_is_asked_first_and_loses_it_then()
    {
        const int IronOre = 5;
        Visit = new(hasVisitors: true, prepare: static player =>
            player.Save(new OvMainItem { ItemDesignId = IronOre, Quantity = 10_000, ShipId = player.Get<OvShip>().ShipId }));
        (int before, int things) = (Account.Credits, ThingsOfTheDay);
        CallCloser();
        Press("boxButton");
        Assert.Contains("You will lose some of the rewards permanently.", Words("OptionPanel(Clone)"));
        Press("noButton");
        Assert.Equal(before, Account.Credits);
        Press("boxButton");
        Game.Run(3);
        Press("okButton");
        Assert.Equal((before + InTheBox, things), (Account.Credits, ThingsOfTheDay));
    }

    [Fact]
    public void A_click_into_the_hold_does_not_close_it()
    {
        CallCloser();
        Press("interior");
        Assert.True(Game.IsShown("boxButton"));
    }

    [Fact]
    public void A_box_that_was_opened_on_another_device_brings_a_sentence_and_nothing_else()
    {
        CallCloser();
        int before = Account.Credits;
        Visit.Player.Save(Changed(Account, static user => user.ServerDailyRewardStatus = (int)DailyRewardStatus.Box));
        Press("boxButton");
        Assert.Contains("You have had this today.", Words("AlertPanel(Clone)"));
        Assert.Equal(before, Account.Credits);
        AssertSameBalances();
    }

    [Fact]
    public void Whoever_asks_to_be_taken_along_tells_what_they_can_do_until_the_hold_is_closed()
    {
        CallCloser();
        Press("commonOffer/characterView");
        Assert.StartsWith("LVL: 1/", Game.TextOf("commonOffer/levelText"));
        Assert.Equal("STA: 0", Game.TextOf("commonOffer/staminaText"));
        Visit.Do(MenuPanelController.GoBack);
        Game.Run(1);
        Assert.Equal((false, true), (Game.IsShown("commonOffer/levelText"), Game.IsShown("DropShipPanel(Clone)")));

        Press("commonOffer/characterView");
        Press("commonOffer/profileButton");
        Assert.True(Game.IsShown("CharacterInfoPopupPanel(Clone)"));
        Visit.Do(() => Panels<DropShipPanel>().CloseMenu());
        Game.Run(1);
        Game.ShowPanel("DropShipPanel");
        Assert.False(Game.IsShown("commonOffer/levelText"));
    }

    [Fact]
    public void Somebody_who_was_hired_comes_aboard_even_if_the_hold_is_closed_at_once()
    {
        int crew = Visit.Player.All<OvCharacter>().Count;
        CallCloser();
        Press("commonOffer/hireButton");
        Game.Click("okButton");
        Visit.Do(() => Panels<DropShipPanel>().CloseMenu());
        Game.Run(2);
        Assert.Equal(crew + 1, Visit.Player.All<OvCharacter>().Count);
        Assert.Equal(crew + 1, Visit.Ask(() => My.Ship.Characters.Length));
        Assert.True(Visit.Player.All<OvMainItem>().First(static item => item.ItemDesignId == Minerals).Quantity < 50_000);
        AssertSameBalances();
    }

    [Fact]
    public void Whoever_is_hired_takes_a_free_bunk_before_the_players_eyes_who_read_where_they_are_of_use()
    {
        CallCloser();
        Press("commonOffer/hireButton");
        Game.Click("okButton");
        Game.Run(2);
        Assert.Contains("\nBest place for ", Game.TextOf("AlertPanel(Clone)/message"));
        int newcomer = Visit.Player.All<OvMainCharacter>().Max(static member => member.CharacterId);
        Assert.Equal(RoomType.Bedroom, Visit.Ask(() =>
            MainSceneController.Instance!.playerShipEntity!.GetCharacterEntityByCharacterId(newcomer)?.CurrentRoom?.Room?.RoomType));
    }

    [Fact]
    public void The_cargo_ship_follows_the_drop_ship_and_sells_each_box_once()
    {
        CallCloser();
        Press("dismissButton");
        Game.Run(5);
        Assert.False(Game.IsShown("dropShip"));
        Assert.True(Game.IsShown("cargoShip"));
        Game.Click("indicatorButton");
        Game.Run(1.5f);
        int goods = Visit.Ask(() => SettingsManager.Instance.liveOps.CargoItems[0].resourceId);
        Press("Cargo1/buyButton");
        // What costs ridudiv is asked about first.
        if (Game.IsShown("OptionPanel(Clone)")) Press("OptionPanel(Clone)/okButton");
        Assert.Equal((int)DailyRewardStatus.Cargo1, Account.ServerDailyRewardStatus);
        Assert.Contains(Visit.Player.All<OvMainItem>(), item => item.ItemDesignId == goods);
        Assert.Equal(("Purchased", false), (Game.TextOf("Cargo1/disabledText"), Game.IsShown("Cargo1/buyButton")));
        AssertSameBalances();
    }

    [Fact]
    public void The_days_box_comes_by_until_somebody_has_opened_it()
    {
        const float UntilNext = 301;
        CallCloser();
        Press("dismissButton");
        Game.Run(5);
        Assert.False(Game.IsShown("dropShip"));
        Game.Run(UntilNext);
        Assert.True(Game.IsShown("dropShip"));
        Visit.Do(static () => My.User.ServerDailyRewardStatus |= (int)DailyRewardStatus.Box);
        Game.Run(2 * UntilNext);
        Assert.False(Game.IsShown("dropShip"));
    }

    [Fact]
    public void A_new_day_brings_other_goods_and_ends_the_question_about_who_has_left()
    {
        CallCloser();
        Press("commonOffer/hireButton");
        Assert.True(Game.IsShown("OptionPanel(Clone)"));
        Visit.Do(static () => SettingsManager.Instance.liveOps.CommonCrewId++);
        Game.Run(0.5f);
        Assert.False(Game.IsShown("OptionPanel(Clone)"));

        Game.ShowPanel("CargoShipPanel");
        Visit.Do(static () => SettingsManager.Instance.liveOps.CargoItemsString = "item:3711x77");
        Game.Run(0.5f);
        Assert.Equal("x77", Game.TextOf("Cargo1/quantityText"));
    }

    [Fact]
    public void An_open_hold_shows_who_comes_at_midnight()
    {
        CallCloser();
        int before = Visit.Ask(static () => SettingsManager.Instance.liveOps.CommonCrewId);
        Game.Skip(Visit.Player.Now.Date.AddDays(1) - Visit.Player.Now + TimeSpan.FromSeconds(1));
        Game.Run(2);
        int after = Visit.Ask(static () => SettingsManager.Instance.liveOps.CommonCrewId);
        Assert.NotEqual(before, after);
        Assert.Equal(Visit.Ask(() => CharacterManager.Instance.GetCharacterDesignByID(after)!.CharacterDesignName),
            Game.TextOf("commonOffer/nameText"));
    }

    [Fact]
    public void Whoever_still_learns_the_game_on_a_small_ship_is_left_alone()
    {
        HomeVisit beginner = new(shipLevel: 1, hasVisitors: true,
            prepare: static player => player.Save(Changed(player.Get<OvUser>(), static user => user.TutorialStatus = 59)));
        beginner.Game.Run(3);
        Assert.False(beginner.Game.IsShown("dropShip"));
        Assert.False(beginner.Game.IsShown("indicatorButton"));
    }

    private static T Panels<T>() where T : MerchantPanel => GameRun.Current.Stage.Find<T>()!;

    private static OvUser Changed(OvUser user, Action<OvUser> change)
    {
        change(user);
        return user;
    }

    private void CallCloser()
    {
        Game.Run(3);
        Press("indicatorButton");
        Assert.True(Game.IsShown("DropShipPanel(Clone)"));
    }

    private void Press(string button)
    {
        Game.Click(button);
        Game.Run(1.5f);
    }

    private string Words(string panel) => string.Join(' ', Game.Named(panel).GetAllBelow<Text>().Select(static text => text.Value));

    private void AssertSameBalances() =>
        Assert.Equal((Account.Credits, Visit.Player.All<OvMainItem>().First(static item => item.ItemDesignId == Minerals).Quantity),
            Visit.Ask(() => (My.Purse.Ridudiv, My.Ship.TotalMinerals)));
}
