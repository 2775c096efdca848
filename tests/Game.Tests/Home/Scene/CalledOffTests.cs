using Orvane.Game.Cosmetics;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Tests.Home.Rooms;
using Orvane.Game.Tests.Home.Scene.Carrying;

namespace Orvane.Game.Tests.Home.Scene;

/// <summary>Both sides give back the same for what the player doesn't want any more.</summary>
public sealed class CalledOffTests
{
    private const int CommandCenter = 82, BunkRoom = 13, QuietHours = 1;

    [Theory]
    [InlineData(null)]
    [InlineData(30)]
    public void A_room_that_is_being_built_disappears_for_half_its_price_as_far_as_the_stores_go(int? place)
    {
        HomeVisit visit = new(Player.Aboard(3));
        ShipHands hands = new(visit);
        RoomDesign design = hands.Design(CommandCenter);
        hands.Buy("supportMenuButton", design);
        hands.Build(hands.Place(design).Pixel);
        hands.Agree();
        if (place != null)
        {
            int almostFull = visit.Ask(() => My.Ship.GasCapacity) - place.Value;
            HomeShip.GiveGas(visit.Player, almostFull);
            visit.Do(() => My.Ship.TotalGas = almostFull);
        }
        int gas = visit.Ask(() => My.Ship.TotalGas);
        hands.Game.ClickThrough("roomCancelButton");
        hands.Game.Run(3);
        Assert.Contains($"You get {design.GasCost / 2:#,0} Gas back.", hands.Game.TextOf("OptionPanel(Clone)/content"));
        if (place != null)
            Assert.Contains($"{design.GasCost / 2 - place:#,0} Gas of the refund would be lost", hands.Game.TextOf("OptionPanel(Clone)/content"));
        hands.Game.ClickThrough("okButton");
        hands.Agree();
        Assert.Equal(gas + (place ?? design.GasCost / 2), visit.Ask(() => My.Ship.TotalGas));
    }

    [Fact]
    public void The_question_tells_how_much_work_is_lost_by_now_and_ends_with_the_work()
    {
        HomeVisit visit = new(Player.Aboard(3));
        ShipHands hands = new(visit);
        RoomDesign design = hands.Design(CommandCenter);
        hands.Buy("supportMenuButton", design);
        hands.Build(hands.Place(design).Pixel);
        hands.Agree();
        hands.Game.ClickThrough("roomCancelButton");
        hands.Game.Run(3);
        string lost = hands.Game.TextOf("OptionPanel(Clone)/content");
        hands.Game.Skip(TimeSpan.FromSeconds(design.ConstructionTime / 2));
        hands.Game.Run(0.2f);
        Assert.NotEqual(lost, hands.Game.TextOf("OptionPanel(Clone)/content"));
        hands.Game.Skip(TimeSpan.FromSeconds(design.ConstructionTime / 2));
        hands.Game.Run(0.2f);
        Assert.False(hands.Game.IsShown("OptionPanel(Clone)"));
    }

    [Fact]
    public void A_research_gives_back_half_of_its_gas()
    {
        HomeVisit visit = new(shipLevel: 5);
        ShipHands hands = new(visit);
        RoomMainEntity laboratory = hands.Room(room => room.RoomType == RoomType.Research);
        ResearchDesign begun = visit.Ask(() =>
            ResearchManager.Instance.GetResearchDesigns()
                .Where(design => ResearchManager.Instance.AvailableForResearch(design, laboratory.Room!.Level))
                .MinBy(design => design.GasCost)!);
        int gas = visit.Ask(() => My.Ship.TotalGas);
        visit.Do(() =>
            {
                ResearchManager.Instance.StartResearch(begun.ResearchDesignId, My.Now, null);
                My.Ship.TotalGas -= begun.GasCost;
            });
        hands.Game.Settle();
        hands.Agree();
        hands.Choose(laboratory, "roomCancelResearchButton");
        Assert.Contains($"You get {begun.GasCost / 2:#,0} Gas back.", hands.Game.TextOf("OptionPanel(Clone)/content"));
        using (visit.Player.HoldAnswers())
        {
            hands.Game.WaitsForAnswers = false;
            hands.Game.ClickThrough("okButton");
            // Whoever calls it off again meanwhile would read that it isn't there.
            Assert.True(hands.Game.IsShown("WaitPanel(Clone)"));
        }
        hands.Game.WaitsForAnswers = true;
        hands.Game.Settle();
        Assert.Null(visit.Ask(() => ResearchManager.Instance.GetCurrentResearch(true)));
        hands.Agree();
        Assert.Equal(gas - begun.GasCost + begun.GasCost / 2, visit.Ask(() => My.Ship.TotalGas));
    }

    [Fact]
    public void New_looks_are_taken_off_again_for_nothing()
    {
        HomeVisit visit = new(shipLevel: 1,
            prepare: static player => player.Save(new UserSkin { UserId = player.Id, SkinSetId = QuietHours }));
        ShipHands hands = new(visit);
        RoomMainEntity bunks = hands.Room(room => room.RoomDesignId == BunkRoom);
        Skin skin = visit.Ask(() => SkinManager.Instance.GetAllSkinsBySkinSetId(QuietHours).First(skin => skin.ReferenceId == BunkRoom));
        // The answer is there before the game has shown the work that it asked for.
        SceneObject busySign = visit.Home.uiManager.serverLoadIcon.Object;
        busySign.Active = false;
        busySign.Add<SlowSign>();
        visit.Do(() => RoomWorksite.Instance!.StartRoomUpgrade(bunks, bunks.RoomDesign!, default, skin));
        hands.Game.Settle();
        Check(RoomStatus.Upgrading, skin.SkinId);
        hands.Game.ClickThrough("roomCancelButton");
        hands.Game.Run(3);
        Assert.StartsWith("Call this off? The room stays as it was.", hands.Game.TextOf("OptionPanel(Clone)/content"));
        hands.Game.ClickThrough("okButton");
        Check(RoomStatus.Normal, 0);

        void Check(RoomStatus status, int skinId)
        {
            hands.Agree();
            OvMainRoom stored = hands.Player.Get<OvMainRoom>(bunks.Id);
            Assert.Equal((status, skinId), (stored.ServerRoomStatus, stored.CurrentSkinId));
            Assert.Equal((status, skinId), (bunks.Room!.RoomStatus, bunks.Room.CurrentSkinId));
        }
    }

    [Fact]
    public void A_room_that_the_server_still_thinks_about_shows_what_it_will_offer_and_hears_no_click()
    {
        HomeVisit visit = new(shipLevel: 1);
        ShipHands hands = new(visit);
        RoomMainEntity bunks = hands.Room(room => room.RoomDesignId == BunkRoom);
        using (visit.Player.HoldAnswers())
        {
            hands.Game.WaitsForAnswers = false;
            visit.Do(() => RoomWorksite.Instance!.StartRoomUpgrade(bunks, bunks.RoomDesign!.UpgradedRoomDesigns[0], default));
            hands.Choose(bunks);
            Assert.Equal(bunks.Object, hands.Display.selectedObject);
            Assert.False(hands.Game.Named("roomCancelButton").Get<Button>()!.IsUsable);
        }
        hands.Game.WaitsForAnswers = true;
        hands.Game.Settle();
        Assert.True(hands.Game.Named("roomCancelButton").Get<Button>()!.IsUsable);
    }

    /// <summary>Appears only when the server has answered.</summary>
    private sealed class SlowSign : Component
    {
        protected override void OnEnable() => GameRun.Current.UnderWay.Wait(Bench.LongestAnswer);
    }
}
