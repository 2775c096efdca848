using Orvane.Game.Adventure;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items.Options;
using Orvane.Game.Home.Items.Options.Pages;
using Orvane.Game.Net.Transport;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Home.Items.Options;

/// <summary>One of everything that can be used, aboard a ship where all of it is of use.</summary>
[TakesLong]
public sealed class ItemUseTests
{
    private const int NameTag = 3731, EarlyPage = 3971, Weekend = 3942, Bucket = 3871, ShortStory = 3961;

    private static readonly int[] things = [3641, 3651, 3661, 3681, 3701, 3771, 3781, 3791, 3761, 3811, 3821, 3831, 3841, 3851, 3901, 3911,
        3941, 3951, 3961, 3981, 3982, 3983];

    private static readonly string[] answers = ["OptionPanel(Clone)/okButton", "AlertPanel(Clone)/button",
        "RewardsAlertPanel(Clone)/button", "TrainingResultsMenuPanel(Clone)/closeButton"];

    private readonly HomeVisit visit = new(prepare: Prepare);

    private Bench Game => visit.Game;

    [Fact]
    public void Whoever_has_got_the_first_one_is_offered_the_second()
    {
        OvMainItem stack =
            visit.Ask(() => My.Ship.OvMainItems.First(static item => item.ItemDesign is { ItemSubType: ItemSubType.InstantXP }));
        visit.Player.Change<OvMainItem>(static kept => kept.Quantity = 2, stack.ItemId);
        visit.Do(() => stack.Quantity = 2);
        visit.Do(() => ItemOptionsMenuPanel.Open((OvItem)stack));
        Game.Run(0.6f);
        Game.ClickThrough("useButton", "usePicker/container", "CharacterInfoPopupPanel(Clone)/closeButton");
        UsePage page = Game.Stage.Find<UsePage>()!;
        visit.Do(() => page.usePicker.Switch(1));
        string second = page.usePicker.nameText.Value;
        Game.ClickThrough("useItemButton");
        Game.ClickThrough("TrainingResultsMenuPanel(Clone)/closeButton");
        Assert.Equal((second, "1/1"), (page.usePicker.nameText.Value, page.useItemQuantityText.Value));
    }

    [Fact]
    public void A_double_click_on_Use_opens_nobodys_profile()
    {
        visit.Do(() => ItemOptionsMenuPanel.Open((OvItem)My.Ship.OvMainItems.First(static item => item.ItemDesignId == ShortStory)));
        Game.Run(0.6f);
        Vector2 button = Hands.MiddleOf(Game.Named("useButton"));
        foreach (bool isDown in new[] { true, false, true, false })
        {
            Game.Stage.Pointer.Set(button, isDown);
            Game.Run(0.05f);
        }
        Game.Run(0.6f);
        Assert.True(Game.IsShown("useItemButton"));
        Assert.False(Game.IsShown("CharacterInfoPopupPanel(Clone)"));
    }

    [Fact]
    public void A_double_click_puts_something_on_and_leaves_it_there()
    {
        const int Stapler = 1401;
        OvMainItem gear = visit.Player.Save(new OvMainItem
            { ItemDesignId = Stapler, Quantity = 1, ShipId = visit.Ask(static () => My.Ship.ShipId) });
        visit.Do(() =>
        {
            My.Ship.AddItemToShip(gear);
            ItemOptionsMenuPanel.Open((OvItem)gear);
        });
        Game.Run(0.6f);
        Game.ClickThrough("equipButton");
        Game.Click("wearButton");
        Game.Run(0.2f);
        Game.ClickThrough("wearButton");
        Assert.Equal("Remove", Game.TextOf("wearButtonText"));
        Assert.Single(visit.Player.All<OvMainCharacter>(), member => member.EquippedItemIds.Contains(gear.ItemId));
    }

    [Fact]
    public void The_last_one_is_gone_from_sight_though_another_answer_is_late()
    {
        using RestartingServer server = new();
        HomeVisit home = new(server: server, prepare: static player =>
            player.Save(new OvMainItem { ItemDesignId = ShortStory, Quantity = 1, ShipId = player.Get<OvShip>().ShipId }));
        home.Do(static () => ItemOptionsMenuPanel.Open(My.Ship.GetItemByItemDesignId(ShortStory)!));
        home.Game.Run(0.6f);
        home.Game.ClickThrough("useButton");
        bool isLate = true;
        server.Holds = path => path.EndsWith("/MarkCharactersNotNew", StringComparison.Ordinal) ? () => Volatile.Read(ref isLate) : null;
        home.Do(static () => CharacterManager.Instance.MarkCharactersNotNew(null));
        home.Game.Click("useItemButton");
        home.Game.Run(2);
        Assert.False(home.Game.IsShown("useItemButton"));
        Volatile.Write(ref isLate, false);
    }

    [Fact]
    public void Everything_can_be_used_by_clicks_and_is_gone_on_both_sides()
    {
        visit.Ask(() =>
            SettingsManager.Instance.settings.BoostGaugeMobile = visit.Player.See(static own => own.World.Setting.BoostGaugeMobile));
        foreach (int design in things)
        {
            OvMainItem stack = visit.Ask(() => My.Ship.OvMainItems.First(item => item.ItemDesignId == design));
            string name = visit.Ask(() => stack.ItemDesign!.ItemDesignName);
            // A parcel may have brought more of it.
            int before = Kept(stack);
            visit.Do(() => ItemOptionsMenuPanel.Open((OvItem)stack));
            Game.Run(0.6f);
            Game.ClickThrough("useButton");
            if (Game.IsShown("useItemButton")) Game.ClickThrough("useItemButton");
            string told = "";
            while (answers.FirstOrDefault(Game.IsShown) is { } answer)
            {
                if (Game.IsShown("AlertPanel(Clone)/message")) told += Game.TextOf("AlertPanel(Clone)/message");
                Game.ClickThrough(answer);
            }
            Assert.True(Kept(stack) == before - 1, $"{name} is still there. {told}");
            AssertAgreed(name);
            visit.Do(() => ItemOptionsMenuPanel.Shown?.CloseMenu());
            Game.Run(0.6f);
        }
        Assert.DoesNotContain(Game.Log, line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void A_blueprint_leads_to_the_room_that_it_changes()
    {
        const int Blueprint = 3931, Blocker = 29, CoatCheck = 2921;
        int blocker = 0;
        HomeVisit home = new(shipLevel: 6, prepare: player =>
        {
            player.Save(new OvMainItem { ItemDesignId = Blueprint, Quantity = 1, ShipId = player.Get<OvShip>().ShipId });
            OvMainRoom room = player.Get<OvMainRoom>(player.See(static own =>
                own.All<OvMainRoom>().Find(static room => room.RoomDesign?.RoomType == RoomType.Medical)!.RoomId));
            room.RoomDesignId = Blocker;
            blocker = player.Save(room).RoomId;
            // Nobody can change one that is stored.
            player.Save(new OvMainRoom { RoomDesignId = Blocker, ShipId = room.ShipId, ServerRoomStatus = RoomStatus.Inventory });
        });
        home.Do(() => ItemOptionsMenuPanel.Open(My.Ship.GetItemByItemDesignId(Blueprint)!));
        foreach (string button in new[] { "useButton", "useItemButton", "roomsSubMenuBuyButton" })
        {
            home.Game.Run(0.6f);
            if (button == "useItemButton") Assert.False(home.Game.Stage.Find<UsePage>()!.usePicker.nextButton.Interactable);
            home.Game.Click(button);
        }
        home.Game.Settle();
        Assert.Equal(CoatCheck, home.Player.Get<OvMainRoom>(blocker).UpgradeRoomDesignId);
    }

    [Fact]
    public void Plans_lead_to_the_hull_that_needs_them_and_back_to_the_shop()
    {
        const int Plans = 3921;
        HomeVisit home = new(shipLevel: 6, prepare: static player =>
            player.Save(new OvMainItem { ItemDesignId = Plans, Quantity = 1, ShipId = player.Get<OvShip>().ShipId }));
        home.Do(() => ItemOptionsMenuPanel.Open(My.Ship.GetItemByItemDesignId(Plans)!));
        home.Game.Run(0.6f);
        home.Game.ClickThrough("useButton");
        home.Game.Settle(1);
        Assert.Equal("Lv.6 Wreath", home.Game.TextOf("shipsSubMenuShipNameText"));
        home.Do(static () => MenuPanelController.GoBack());
        home.Game.Run(1);
        Assert.True(home.Game.IsShown("weaponsMenuButton"));
    }

    [Fact]
    public void A_name_tag_is_gone_with_the_old_name()
    {
        OvMainItem tag = visit.Ask(() => (OvMainItem)My.Ship.GetItemByItemDesignId(NameTag)!);
        visit.Do(() => ItemOptionsMenuPanel.Open((OvItem)tag));
        Game.Run(0.6f);
        Game.ClickThrough("useButton");
        visit.Do(() => Game.Named("renameInputField").Get<TextField>()!.Value = "Pip");
        Game.ClickThrough("renameButton");
        OvMainCharacter renamed = visit.Player.All<OvMainCharacter>().Single(static member => member.CharacterName == "Pip");
        Assert.Equal("Pip",
            visit.Ask(() =>
                My.Ship.Characters.Single(member => member.CharacterId == renamed.CharacterId).CharacterName));
        Assert.Equal((1, 1), (Kept(tag), tag.Quantity));
    }

    [Fact]
    public void Whoever_has_got_the_item_stays_in_view_and_takes_no_second_one()
    {
        const int CleanSlate = 3791;
        OvMainItem stack = visit.Ask(() => (OvMainItem)My.Ship.GetItemByItemDesignId(CleanSlate)!);
        visit.Do(() => ItemOptionsMenuPanel.Open((OvItem)stack));
        Game.Run(0.6f);
        Game.ClickThrough("useButton", "useItemButton");
        Game.ClickThrough("OptionPanel(Clone)/okButton", "AlertPanel(Clone)/button");
        int left = Kept(stack);
        Assert.False(Game.Stage.Find<UsePage>()!.useItemButton.Interactable);
        Assert.Equal((1, 1), (left, stack.Quantity));
    }

    [Fact]
    public void A_share_of_the_gas_is_told_before_it_is_used_and_what_would_bring_nothing_is_refused()
    {
        const int RisingDough = 3841, TopUpHose = 3821;
        int capacity = visit.Ask(static () => My.Ship.GasCapacity);
        foreach ((int design, int gas, string told, bool isRefused) in new[]
        {
            (RisingDough, 50_000, "Now it brings 500 Gas.", false),
            (RisingDough, capacity, $"Now it brings {capacity / 100:N0} Gas.", false),
            (TopUpHose, 0, $"Now it brings {capacity * 4 / 100:N0} Gas.", false),
            (TopUpHose, capacity - 100, "Now it brings 100 Gas.", false),
            (TopUpHose, capacity, "Your Gas storage is full", true),
            (RisingDough, 0, "You have too little for it to add anything.", true),
        })
        {
            visit.Do(() => My.Ship.TotalGas = gas);
            visit.Do(() => ItemOptionsMenuPanel.Open(My.Ship.GetItemByItemDesignId(design)!));
            Game.Run(0.6f);
            Game.ClickThrough("useButton");
            // Whether it can be had is looked up only for whoever is sure.
            if (isRefused) Game.ClickThrough("OptionPanel(Clone)/okButton");
            Assert.EndsWith(told, Game.TextOf(isRefused ? "AlertPanel(Clone)/message" : "OptionPanel(Clone)/content"),
                StringComparison.Ordinal);
            Game.ClickThrough(isRefused ? "AlertPanel(Clone)/button" : "OptionPanel(Clone)/noButton");
            visit.Do(static () => ItemOptionsMenuPanel.Shown?.CloseMenu());
            Game.Run(0.6f);
        }
    }

    [Fact]
    public void Nobody_forgets_what_they_have_learned_before_the_captain_is_sure()
    {
        const int CleanSlate = 3791;
        visit.Do(static () => ItemOptionsMenuPanel.Open(My.Ship.GetItemByItemDesignId(CleanSlate)!));
        Game.Run(0.6f);
        Game.ClickThrough("useButton");
        Game.ClickThrough("useItemButton");
        OvMainCharacter learned = visit.Player.All<OvMainCharacter>().Single(static member => member.TrainingUsed > 0);
        Assert.Equal($"{learned.CharacterName} will forget all training: 3 points. Are you sure?", Game.TextOf("OptionPanel(Clone)/content"));
        Game.ClickThrough("OptionPanel(Clone)/okButton");
        Assert.DoesNotContain(visit.Player.All<OvMainCharacter>(), static member => member.TrainingUsed > 0);
    }

    [Fact]
    public void What_is_of_no_use_now_is_kept_and_the_game_goes_on()
    {
        visit.Player.GiveSeason(points: 100_000);
        OvMainItem page = visit.Ask(() => (OvMainItem)My.Ship.GetItemByItemDesignId(EarlyPage)!);
        visit.Do(() => ItemOptionsMenuPanel.Open((OvItem)page));
        Game.Run(0.6f);
        Game.ClickThrough("useButton");
        Game.ClickThrough("OptionPanel(Clone)/okButton");
        Assert.Contains("no use now", Game.TextOf("AlertPanel(Clone)/message"), StringComparison.Ordinal);
        Game.ClickThrough("AlertPanel(Clone)/button");
        Assert.Equal((2, 2), (Kept(page), page.Quantity));
        // It starts anew, and comes home by itself.
        Game.Run(15);
        Assert.NotNull(visit.Home.playerShipEntity);
    }

    [Theory]
    [InlineData(ItemSubType.SpeedUpConstruction, "There are currently no valid targets for this item!")]
    [InlineData(ItemSubType.RoomSpeedUp, "There are currently no valid targets for this item!")]
    [InlineData(ItemSubType.ResearchSpeedUp, "You are not researching anything that could be hurried.")]
    public void Who_hurries_what_has_ended_meanwhile_is_told_so_and_keeps_the_thing(ItemSubType kind, string told)
    {
        OvMainItem stack = visit.Ask(() => My.Ship.OvMainItems.First(item => item.ItemDesign?.ItemSubType == kind));
        visit.Do(() => ItemOptionsMenuPanel.Open((OvItem)stack));
        Game.Run(0.6f);
        Game.ClickThrough("useButton");
        Game.Skip(TimeSpan.FromDays(30));
        Game.Click("useItemButton");
        Game.Run(0.6f);
        Assert.Equal(told, Game.TextOf("AlertPanel(Clone)/message"));
        Game.ClickThrough("AlertPanel(Clone)/button");
        Assert.Equal((true, false, 2), (Game.IsShown("useButton"), Game.IsShown("useItemButton"), Kept(stack)));
    }

    [Fact]
    public void What_a_thing_does_now_is_read_before_it_is_used_and_what_is_in_its_way_with_its_time()
    {
        const int Sign = 3661, Weather = 3911, GoodGas = 3;
        Assert.Contains("next battle", Press(Bucket, isSure: true), StringComparison.Ordinal);
        Assert.Equal("This battle brings 50% more minerals.", visit.Ask(static () => BattleBonus.Tell(null)));
        visit.Do(static () => My.Ship.TotalMinerals = My.Ship.MineralCapacity);
        Assert.Equal("Bigger Bucket stays aboard: it would add nothing here.", visit.Ask(static () => BattleBonus.Tell(null)));
        visit.Do(static () => BattleManager.Instance.selectedBattleItem = null);
        visit.Do(() => SituationManager.Instance.UpdateSituation(new()
        {
            SituationId = -1,
            SituationDesignId = GoodGas,
            RemainingCount = 1,
            FromDate = My.Now,
            EndDate = My.Now.AddHours(5).AddSeconds(30),
        }));
        string[] read = [Press(Weekend), Press(Weather, isSure: true), Press(Weather), Press(Sign, isSure: true), Press(Sign),
            Press(Bucket)];
        string[] told =
        [
            "takes only", "It lasts 1 day.", "on top of the", "no other sign works for 1 day.", "none works for another",
            "Tailwind lasts another 1 day",
        ];
        foreach ((string expected, string words) in told.Zip(read)) Assert.Contains(expected, words, StringComparison.Ordinal);

        // Its card counts down while somebody reads it.
        visit.Do(() => ItemOptionsMenuPanel.Open(My.Ship.GetItemByItemDesignId(Sign)!));
        Game.Run(0.6f);
        Assert.Contains("none works for another 1 day", Game.TextOf("itemDescriptionText"), StringComparison.Ordinal);
        Game.Skip(TimeSpan.FromHours(3));
        Game.Run(1.1f);
        Assert.Contains("none works for another 21 hours", Game.TextOf("itemDescriptionText"), StringComparison.Ordinal);
        visit.Do(static () => ItemOptionsMenuPanel.Shown?.CloseMenu());

        string Press(int design, bool isSure = false)
        {
            visit.Do(() => ItemOptionsMenuPanel.Open(My.Ship.GetItemByItemDesignId(design)!));
            Game.Run(0.6f);
            Game.ClickThrough("useButton");
            bool isAsked = Game.IsShown("OptionPanel(Clone)/content");
            string words = Game.TextOf(isAsked ? "OptionPanel(Clone)/content" : "AlertPanel(Clone)/message");
            if (isAsked) Game.ClickThrough(isSure ? "OptionPanel(Clone)/okButton" : "OptionPanel(Clone)/noButton");
            while (Game.IsShown("AlertPanel(Clone)/button")) Game.ClickThrough("AlertPanel(Clone)/button");
            visit.Do(static () => ItemOptionsMenuPanel.Shown?.CloseMenu());
            Game.Run(0.6f);
            return words;
        }
    }

    private int Kept(OvMainItem stack) => visit.Player.Get<OvMainItem>(stack.ItemId).Quantity;

    private void AssertAgreed(string after)
    {
        Dictionary<int, int> told = visit.Ask(() =>
            My.Ship.OvMainItems.ToDictionary(item => item.ItemId, item => item.Quantity));
        foreach (OvMainItem kept in visit.Player.All<OvMainItem>())
            Assert.True(told.GetValueOrDefault(kept.ItemId) == kept.Quantity,
                $"After {after}: {kept.Quantity} of {kept.ItemDesignId} on the server, {told.GetValueOrDefault(kept.ItemId)} in the game.");
        Dictionary<int, (int, int, int)> crew = visit.Ask(() =>
            My.Ship.OvMainCharacters.ToDictionary(member => member.CharacterId, Learned));
        foreach (OvMainCharacter member in visit.Player.All<OvMainCharacter>())
            Assert.True(crew[member.CharacterId] == Learned(member), $"{member.CharacterName} differs after {after}.");
        Assert.Equal(visit.Player.Get<OvUser>().Credits, visit.Ridudiv);
    }

    private static (int, int, int) Learned(OvCharacter member) => (member.Xp, member.TrainingUsed, member.Fatigue);

    /// <summary>The hull is damaged, a room and a research are under way, and the crew is tired, trained and late.</summary>
    private static void Prepare(Player player)
    {
        OvShip ship = player.Get<OvShip>();
        ship.Hp = 1;
        player.Save(ship);
        player.Change<OvUser>(user => user.LastBoostDate = player.Now);
        foreach (int design in (int[])[.. things, NameTag, EarlyPage, Weekend, Bucket])
            player.Save(new OvMainItem { ItemDesignId = design, Quantity = 2, ShipId = ship.ShipId });
        player.Save(new OvResearch
        {
            ResearchDesignId = 156,
            ResearchState = ResearchState.Researching,
            ResearchStartDate = player.Now,
            ShipId = ship.ShipId,
        });
        (int roomId, int next) = player.See(static own =>
            own.All<OvMainRoom>().Find(static room => room.RoomDesign?.RoomType == RoomType.Laser) is { RoomDesign: { } now } laser
            ? (laser.RoomId,
                own.World.Tables.All<RoomDesign>()
                    .First(design =>
                        design.RootRoomDesignId == now.RootRoomDesignId && design.Level == now.Level + 1).RoomDesignId) : default);
        OvMainRoom room = player.Get<OvMainRoom>(roomId);
        room.ServerRoomStatus = RoomStatus.Upgrading;
        room.UpgradeRoomDesignId = next;
        room.ConstructionStartDate = player.Now;
        player.Save(room);
        OvMainCharacter[] crew =
            [.. player.See(static own => own.All<OvMainCharacter>().Where(static member => !member.IsCaptain).ToArray())];
        crew[0].Fatigue = 50;
        crew[0].TrainingEndDate = player.Now.AddHours(-1);
        crew[1].AvailableDate = player.Now.AddDays(1);
        crew[2].HpImprovement = 3;
        foreach (OvMainCharacter member in crew) player.Save(member);
    }
}
