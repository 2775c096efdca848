using Orvane.Game.Adventure;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Menus.Research;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene.Sky;
using Orvane.Game.Net.Transport;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Game.Visuals.Widgets.Bars;

namespace Orvane.Game.Tests.Home.Menus.Research;

/// <summary>A laboratory that can improve the rockets aboard.</summary>
public sealed class ResearchMenuTests
{
    private const int Laboratory = 1504, Gas = 2, GasCost = 60_000, Seconds = 29_000, Nutcracker = 2011, BetterNutcracker = 2012,
        TradePermit = 80, TidierCaptain = 1202;

    private readonly HomeVisit visit = new(prepare: static player => player.HasOwnTables = true);
    private readonly RoomMainEntity laboratory;

    public ResearchMenuTests()
    {
        laboratory = visit.Home.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
            .First(room => room.Room!.RoomType == RoomType.Research);
        visit.Player.Change<OvMainRoom>(static room => room.RoomDesignId = Laboratory, laboratory.Id);
        OvMainItem gas = Stored(Gas)!;
        gas.Quantity = GasCost + 1;
        visit.Player.Save(gas);
        visit.Do(() =>
        {
            laboratory.Room!.RoomDesignId = Laboratory;
            My.Ship.TotalGas = GasCost + 1;
            // At home the laboratory also bubbles by itself.
            visit.Home.Object.Get<ShipNoises>()!.StopRoutines();
        });
    }

    private Bench Game => visit.Game;
    private OvResearch Research => visit.Player.All<OvResearch>().Single(research => research.ResearchDesignId == 20);
    private int Ridudiv => visit.Ask(() => My.Purse.Ridudiv);

    [Fact]
    public void A_research_takes_its_price_and_its_time_and_exchanges_what_is_in_stock()
    {
        Begin();
        Assert.Equal((1, 1), (Stored(Gas)!.Quantity, visit.Ask(() => My.Ship.TotalGas)));
        Game.ClickThrough("Trade Permit 1 Available");
        Game.ClickThrough("researchMenuBuyButton");
        Assert.True(visit.Ask(() => AlertController.IsAnyAlertOpen));
        Game.Press(Key.Escape);

        Game.Skip(TimeSpan.FromSeconds(Seconds));
        Game.Run(1);
        Assert.Equal(ResearchState.Completed, Research.ResearchState);
        // At its begin and at its end.
        Assert.Equal(2, Game.Sounds.Played.Count(static sound => sound == "chemistry.ogg"));
        AssertImproved();
    }

    [Fact]
    public void The_button_that_hurries_a_research_does_not_begin_the_next_one_if_it_has_just_ended()
    {
        Begin();
        Game.Skip(TimeSpan.FromSeconds(Seconds));
        Game.Run(0.2f);
        int known = visit.Player.All<OvResearch>().Count;
        Game.ClickThrough("researchMenuBuyButton");
        Assert.Equal(known, visit.Player.All<OvResearch>().Count);
        Assert.False(visit.Ask(() => AlertController.IsAnyAlertOpen));
        Game.Run(1);
        visit.Do(() => My.Ship.TotalGas = 0);
        Game.ClickThrough("researchMenuBuyButton");
        Assert.True(visit.Ask(() => AlertController.IsAnyAlertOpen));
    }

    [Theory]
    [InlineData(TradePermit, true)]
    [InlineData(TidierCaptain, false)]
    public void When_another_one_ends_only_what_can_be_researched_stays_chosen(int chosen, bool stays)
    {
        Begin();
        visit.Do(() => ResearchMenuPanel.Shown!.currentResearchDesignSelection = ResearchManager.Instance.GetResearchDesignById(chosen));
        Game.Skip(TimeSpan.FromSeconds(Seconds));
        Game.Run(1);
        Assert.Equal(stays, visit.Ask(() => ResearchMenuPanel.Shown!.currentResearchDesignSelection!.ResearchDesignId == chosen));
    }

    [Fact]
    public void Its_end_can_be_bought()
    {
        visit.Do(() => SettingsManager.Instance.settings.BoostGaugeMobile = 0);
        int before = Ridudiv;
        Begin();
        // Also where it has come to need a better laboratory meanwhile.
        visit.Do(static () =>
        {
            ResearchManager.Instance.GetCurrentResearch(false)!.ResearchDesign!.RequiredLabLevel++;
            ResearchMenuPanel.Shown!.UpdateResearchMenu();
        });
        Game.Run(1);
        Assert.Equal("", Game.TextOf("researchNeedText"));
        Game.ClickThrough("researchMenuBuyButton");
        Game.ClickThrough("okButton");
        Assert.Equal(ResearchState.Completed, Research.ResearchState);
        Assert.True(Ridudiv < before);
        Assert.Equal(2, Game.Sounds.Played.Count(static sound => sound == "chemistry.ogg"));
        Assert.Equal(visit.Player.Get<OvUser>().Credits, Ridudiv);
        AssertImproved();
    }

    [Fact]
    public void Whoever_cannot_pay_for_its_end_is_led_to_the_bank_without_being_asked_first()
    {
        visit.Do(() => SettingsManager.Instance.settings.BoostGaugeMobile = 0);
        Begin();
        visit.Do(static () => My.User.Credits = 0);
        Game.ClickThrough("researchMenuBuyButton");
        Assert.Contains("visit the Bank", Game.TextOf("OptionPanel(Clone)/content"), StringComparison.Ordinal);
    }

    [Fact]
    public void Saved_minutes_bring_it_forward_and_it_still_ends_by_itself()
    {
        const int Saved = 7200;
        visit.Do(() => SettingsManager.Instance.settings.BoostGaugeMobile = Saved);
        int before = Ridudiv;
        Begin();
        Game.ClickThrough("researchMenuBuyButton");
        Game.ClickThrough("okButton");
        Assert.Equal(before, Ridudiv);
        Assert.InRange(visit.Ask(() => ResearchManager.Instance.GetCurrentResearch(false)!.ResearchTimeRemaining),
            Seconds - Saved - 60, Seconds - Saved);
        Game.Skip(TimeSpan.FromSeconds(Seconds - Saved));
        Game.Run(1);
        AssertImproved();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(7200)]
    public void A_question_that_is_still_open_in_the_last_minutes_ends_the_wait_for_nothing(int saved)
    {
        visit.Do(() => SettingsManager.Instance.settings.BoostGaugeMobile = saved);
        Begin();
        (int, int) Held() => (visit.Player.Get<OvUser>().Credits, visit.Player.Get<OvUser>().BoostAmount);
        (int, int) before = Held();
        Game.ClickThrough("researchMenuBuyButton");
        Assert.DoesNotContain("free", Game.TextOf("OptionPanel(Clone)/content"), StringComparison.Ordinal);
        Game.Skip(TimeSpan.FromSeconds(Seconds - 200));
        Game.Run(0.2f);
        Assert.Contains("free", Game.TextOf("OptionPanel(Clone)/content"), StringComparison.Ordinal);
        Game.ClickThrough("okButton");
        Assert.Equal((ResearchState.Completed, before), (Research.ResearchState, Held()));
        AssertImproved();
    }

    [Fact]
    public void It_ends_while_its_laboratory_is_rebuilt()
    {
        Begin();
        visit.Do(() =>
        {
            MenuPanelController.CloseAllMenuPanels();
            RoomManager.Instance.ReplaceRoomNew(My.Ship, laboratory, laboratory.RoomDesign, constructing: true, isMainSceneEntity: true,
                skinId: 0);
            laboratory.Room!.ServerRoomStatus = RoomStatus.Upgrading;
            laboratory.Room.ConstructionStartDate = My.Now.AddDays(1);
        });
        Game.Skip(TimeSpan.FromSeconds(Seconds));
        Game.Run(1);
        Assert.Equal(RoomStatus.Upgrading, laboratory.Room!.RoomStatus);
        Assert.Null(visit.Ask(static () => ResearchManager.Instance.GetCurrentResearch(false)));
    }

    [Theory]
    [InlineData(Nutcracker, "+0%/+20% -10")]
    [InlineData(0, null)]
    public void The_card_tells_what_becomes_worse_and_a_first_step_has_nothing_to_compare(int parent, string? speed)
    {
        visit.Do(() =>
        {
            ItemDesign next = ItemManager.Instance.GetItemDesignByID(BetterNutcracker)!;
            next.ReloadModifier = 90;
            next.ParentItemDesignId = parent;
            ItemManager.Instance.GetTopLevelItemDesign(next.RootItemDesignId)!.ReloadModifier = 120;
        });
        visit.Do(() => ResearchMenuPanel.Open(laboratory));
        Game.Run(0.6f);
        Game.ClickThrough("Nutcracker II Available");
        Assert.Equal(speed, Told("Reload Speed"));
        // No arrow shows which way a price goes.
        Assert.Contains(" +", Told("Gas"), StringComparison.Ordinal);

        string? Told(string title) => Game.Named("researchMenuInfoList").GetAllBelow<AttributeMenuItem>()
            .Where(row => row.Object.IsShown && row.titleText.Value == title)
            .Select(static row => $"{row.barText.Value} {row.upgradeText!.Value}").SingleOrDefault();
    }

    [Fact]
    public void On_a_lucky_day_the_card_tells_the_time_that_a_research_takes_then()
    {
        const int ClearHeads = 4;
        visit.Player.Save(new Situation
        {
            SituationDesignId = ClearHeads, UserId = visit.Player.Id, FromDate = visit.Player.Now.AddHours(-1),
            EndDate = visit.Player.Now.AddDays(1),
        });
        visit.Do(static () => SituationManager.Instance.DownloadSituations(null));
        Game.Settle(1);
        visit.Do(() => ResearchMenuPanel.Open(laboratory));
        Game.Run(0.6f);
        Game.ClickThrough("Nutcracker II Available");
        string faster = visit.Ask(static () => SharedManager.Instance.ConvertTimeToString((int)(Seconds / 1.2)));
        Assert.Equal(faster, Game.TextOf("researchTimeText"));
        Game.ClickThrough("researchMenuBuyButton");
        Game.Run(2);
        Assert.Equal(faster, Game.TextOf("researchTimeText"));
    }

    private OvMainItem? Stored(int itemDesignId) => visit.Player.All<OvMainItem>().Find(item => item.ItemDesignId == itemDesignId);

    private void Begin()
    {
        visit.Do(() => ResearchMenuPanel.Open(laboratory));
        Game.Run(0.6f);
        Game.ClickThrough("Nutcracker II Available");
        Game.ClickThrough("researchMenuBuyButton");
        Assert.Equal(ResearchState.Researching, Research.ResearchState);
    }

    private void AssertImproved()
    {
        Assert.Null(visit.Ask(() => ResearchManager.Instance.GetCurrentResearch(false)));
        Assert.Equal((null, Stored(BetterNutcracker)!.Quantity), (Stored(Nutcracker),
            visit.Ask(() => My.Ship.GetItemByItemDesignId(BetterNutcracker)!.Quantity)));
        Game.Named("researchMenuItemsList").Get<ScrollList>()!.Share = System.Numerics.Vector2.One;
        Game.Run(0.1f);
        Assert.True(Game.IsShown("Nutcracker II Completed"));
        Assert.DoesNotContain(Game.Log, line => line.Level > LogLevel.Info);
    }
}
