using Orvane.Game.Adventure;
using Orvane.Game.Adventure.Missions;
using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Competition.Matchmaking.Inspection;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Galaxy;
using Orvane.Game.Galaxy.Display;
using Orvane.Game.Galaxy.Effects;
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Galaxy.Missions;
using Orvane.Game.Galaxy.Panels;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Status;
using Orvane.Game.Settings.Options;
using Orvane.Game.Social;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Ships;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.Game.Tests.Galaxy;

[TakesLong]
public sealed class MapTests
{
    private readonly Player player = Player.AtHome(shipLevel: 4);

    [Fact]
    public void Whoever_turns_back_while_the_map_still_comes_near_is_led_home()
    {
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Click("mapButton");
        for (int i = 0; i < 300 && !game.Ask(static () => GalaxyTransitionController.Instance is { IsGalaxyMapVisible: true }
            && Map.view.uiLayer.Interactable && !GalaxyTransitionController.Instance.transitionBlocker.Active); i++) game.Run(1 / 60f);
        game.Do(static () => Map.view.ReturnToShipClicked());
        game.Run(3);
        Assert.False(game.Ask(static () => GalaxyTransitionController.Instance!.IsGalaxyMapVisible));
        game.Click("mapButton");
        game.Run(3);
        Assert.True(game.Ask(static () => Map.view.uiLayer.Interactable));
    }

    /// <summary>The star's card takes the place of the resource's.</summary>
    [Fact]
    public void The_map_can_be_pressed_as_soon_as_a_star_is_shown_in_place_of_a_resource()
    {
        Bench game = player.OpenMap();
        game.Do(static () => Map.view.OnFakeSpaceClicked());
        game.Run(1);
        Assert.True(IsCovered(static () => Map.view.resourcePanel.ShowResourceSubMenu(ResourceEntry.Gas)));
        Assert.False(IsCovered(static () => Map.view.SafeSelectSystemNodeEntityy()));

        bool IsCovered(Action deed)
        {
            game.Do(deed);
            game.Run(3);
            return Map.view.resourcePanel.uiInvisibleScreen.IsShown;
        }
    }

    [Fact]
    public void A_ship_flies_on_while_the_program_is_closed_and_explores_where_it_arrives()
    {
        player.Know(1);
        Bench game = player.OpenMap();
        game.Click("Tin Market-2");
        game.Run(2);
        Assert.Single(game.Stage.FindAll<GSBeam>());
        game.Click("goButton");
        game.Settle();
        DateTime arrival = player.Get<OvShip>().OriginalStarSystemArrivalDate;
        Assert.Equal(60, (arrival - player.Now).TotalSeconds, 1.0);
        Vector2 place = PlaceOfShip();
        game.Run(20);

        game = player.OpenMap();
        double share = (60 - (arrival - player.Now).TotalSeconds) / 60;
        Assert.InRange(share, 0.3, 0.6);
        Vector2 way = Map.systemNodeEntitiesDictionary[2].Box.Position - place;
        Assert.Equal(share, Vector2.Distance(PlaceOfShip(), place) / way.Length(), 0.03);

        player.Clock.Move(TimeSpan.FromMinutes(1.5));
        game = player.OpenMap();
        Assert.StartsWith("Explored: ", game.TextOf("galaxyMapInfoExploredText"));
        int explored = int.Parse(game.TextOf("galaxyMapInfoExploredText")[10..^1]);
        Assert.InRange(explored, 5, 60);
        Assert.False(Map.systemNodeEntitiesDictionary[2].HasExplored);

        player.Clock.Move(TimeSpan.FromDays(1));
        int before = player.All<OvUserStarSystem>().Count;
        game = player.OpenMap();
        Assert.Equal(("Tin Market", "Explored: 100%"), (game.TextOf("galaxyMapInfoNameText"), game.TextOf("galaxyMapInfoExploredText")));
        Assert.True(Map.systemNodeEntitiesDictionary[3].Explorable);
        Assert.Equal(before, player.All<OvUserStarSystem>().Count);
        Assert.DoesNotContain(game.Log, line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void Whoever_sets_off_or_turns_back_is_shown_where_the_ship_goes()
    {
        player.Know(1, 2);
        Bench game = player.OpenMap();
        game.Do(static () => Map.view.SystemTextLinkClicked(3));
        game.Run(2);
        game.Click("goButton");
        game.Settle(1);
        Assert.Equal("Half Moon Yard", Map.view.ChosenStar?.systemNode.Name);
        game.Do(static () =>
        {
            Map.view.OnFakeSpaceClicked();
            Map.gameCamera.Box.Position += new Vector2(10_000, 0);
        });
        game.Run(0.5f);
        // The sign at the edge of the screen leads to the ship and its menu.
        game.Do(Map.view.ShipIndicatorClicked);
        game.Run(1);
        game.Click("selectionMenuTravelCancelButton");
        game.Settle(1);
        Assert.Equal("Tin Market", Map.view.ChosenStar?.systemNode.Name);
    }

    [Fact]
    public void The_sign_at_the_edge_leads_to_a_ship_that_can_neither_be_hurried_nor_stopped()
    {
        player.Know(1);
        Bench game = player.OpenMap();
        game.Click("Tin Market-2");
        game.Run(2);
        game.Click("goButton");
        game.Settle(1);
        game.Do(static () =>
        {
            Map.view.OnFakeSpaceClicked();
            Map.gameCamera.Box.Position += new Vector2(10_000, 0);
        });
        game.Run(0.5f);
        game.Do(Map.view.ShipIndicatorClicked);
        game.Run(1);
        Assert.Null(Map.view.ChosenStar);
        Assert.InRange(Hands.MiddleOf(Map.playerShipEntity!.Object).X, 0, game.Stage.Screen.Width);
    }

    [Fact]
    public void Neither_the_way_to_an_unknown_star_nor_its_exploration_can_be_hurried_before_the_ship_is_there()
    {
        player.Know(1);
        Bench game = player.OpenMap();
        game.Click("Tin Market-2");
        game.Run(2);
        game.Click("goButton");
        game.Settle(2);
        Assert.Equal(("Explored: 0%", false, false), (game.TextOf("galaxyMapInfoExploredText"), game.IsShown("rushButton"),
            game.IsShown("galaxyMapRushExplorationButton")));
        game.Skip(TimeSpan.FromMinutes(1));
        game.Run(2);
        game.Click("galaxyMapRushExplorationButton");
        game.Settle(2);
        Assert.Equal(("Explored: 100%", false),
            (game.TextOf("galaxyMapInfoExploredText"), game.IsShown("galaxyMapRushExplorationButton")));
        Assert.Equal(100, player.All<OvUserStarSystem>().Single(static system => system.StarSystemId == 2).ExplorationPercentage);
    }

    [Fact]
    public void The_tip_about_a_new_star_waits_until_the_map_can_be_seen()
    {
        player.Know(1);
        player.Change<OvUser>(static user => user.TipStatus = ~(1L << (int)TutorialTip.FirstExploration));
        Bench game = player.OpenMap();
        game.Click("Tin Market-2");
        game.Run(2);
        game.Click("goButton");
        game.Settle(2);
        game.Do(static () => OptionsMenuPanel.Open());
        game.Skip(TimeSpan.FromMinutes(1));
        game.Run(4);
        Assert.False(game.IsShown("tutorialDialogText"));
        game.Do(MenuPanelController.CloseAllMenuPanels);
        game.RunUntilShown("tutorialDialogText");
    }

    [Fact]
    public void Whoever_chose_a_star_and_left_for_a_menu_finds_its_missions_there()
    {
        player.Know(1);
        Bench game = player.OpenMap();
        game.Do(static () =>
        {
            GalaxySceneView view = Map.view;
            view.gsCanvas.Active = false;
            view.ShowGalaxyMissionPanelUI(Map.systemNodeEntitiesDictionary[1], show: true);
            view.gsCanvas.Active = true;
        });
        game.Run(1);
        Assert.Contains(game.Stage.FindAll<GSPlanetCanvas>(), static planet => planet.Object.IsShown);
    }

    [Fact]
    public void A_star_has_its_name_once_it_is_explored()
    {
        player.Know(1);
        Bench game = player.OpenMap();
        game.Do(static () => Map.view.SystemNodeSelected(Map.systemNodeEntitiesDictionary[2]));
        game.Run(1);
        Assert.NotNull(Map.systemNodeEntitiesDictionary[1].NamePlace);
        Assert.Null(Map.systemNodeEntitiesDictionary[2].NamePlace);
    }

    [Fact]
    public void A_mission_that_is_locked_at_another_star_tells_why()
    {
        Player beginner = Player.AtHome(shipLevel: 1);
        beginner.Know(1, 2);
        Bench game = beginner.OpenMap();
        game.Run(3);
        game.Do(static () => Map.view.SystemNodeSelected(Map.systemNodeEntitiesDictionary[2]));
        game.Run(3);
        GSPlanetCanvas locked = game.Stage.FindAll<GSPlanetCanvas>().First(static planet => planet is
            { Object.IsShown: true, Mission: { StarSystemId: 2, IsLocked: true } });
        game.Do(() => locked.Object.Name = "locked");
        Assert.StartsWith("Requires ship level", game.TextOf("locked/description"));
        Assert.True(game.IsWithinReach(locked.MissionPanelComp.Object));
    }

    [Fact]
    public void Whoever_has_left_the_map_before_a_find_was_aboard_reads_of_it_next_time()
    {
        const int Star = 7;
        player.Know(Star);
        player.Rest(Star);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Settle();
        game.WaitsForAnswers = false;
        using (player.HoldAnswers())
        {
            game.Click("mapButton");
            game.Run(4);
            game.Show("MainScene");
        }
        game.WaitsForAnswers = true;
        game.Settle(1);
        Assert.Contains(801, player.Get<OvUser>().CompletedMissionDesignIds);
        game.Click("mapButton");
        game.RunUntilShown("ExplorationGiftDetails(Clone)");
    }

    [Fact]
    public void What_explorers_find_comes_aboard_once()
    {
        const int Star = 7, Find = 801;
        player.Know(Star);
        player.Rest(Star);
        Bench game = player.OpenMap();
        game.RunUntilShown("ExplorationGiftDetails(Clone)");
        game.Run(1);
        Assert.Contains(Find, player.Get<OvUser>().CompletedMissionDesignIds);
        int minerals = MineralsAboard();
        Assert.Equal(player.See(static own => own.Ship.TotalMinerals), minerals);
        game.Click("ExplorationGiftDetails(Clone)/takeButton");
        game.Run(8);
        Assert.False(game.IsShown("ExplorationGiftDetails(Clone)"));
        Assert.Equal(minerals, MineralsAboard());

        int MineralsAboard() => game.Ask(() => My.Ship.TotalMinerals);
    }

    [Fact]
    public void A_press_that_was_meant_for_the_map_does_not_close_what_explorers_have_just_found()
    {
        const int Star = 7;
        player.Know(Star);
        player.Rest(Star);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Settle();
        game.Click("mapButton");
        game.StepUntil(() => game.IsShown("takeButton") && game.IsWithinReach(game.Named("takeButton")));
        Vector2 pixel = game.PixelOf(game.Named("takeButton"));
        game.Stage.Pointer.Set(pixel, isDown: true);
        game.Run(0.1f);
        game.Stage.Pointer.Set(pixel, isDown: false);
        game.Run(0.1f);
        Assert.True(game.IsShown("ExplorationGiftDetails(Clone)"));
        game.Click("takeButton");
        game.Run(0.5f);
        Assert.False(game.IsShown("ExplorationGiftDetails(Clone)"));
    }

    [Fact]
    public void The_work_at_home_goes_on_while_the_player_is_at_the_map()
    {
        const int TidyCaptain = 12, LongLook = 9;
        player.Do(static own =>
        {
            own.Save(new OvResearch
            {
                ResearchDesignId = LongLook,
                ShipId = own.Ship.ShipId,
                ResearchState = ResearchState.Researching,
                ResearchStartDate = own.Now,
            });
            own.Save(new OvResearch
            {
                ResearchDesignId = TidyCaptain,
                ShipId = own.Ship.ShipId,
                ResearchState = ResearchState.Completed,
            });
            OvMainRoom tank = own.All<OvMainRoom>()
                .First(static room => room.RoomDesign is { RoomType: RoomType.Storage, ManufactureType: ItemType.Gas });
            RoomWorks.Begin(tank, own.World.Tables.All<RoomDesign>().First(next => next.UpgradeFromRoomDesignId == tank.RoomDesignId),
                own.Now);
            own.Save(tank);
        });
        Bench game = player.OpenMap();
        int before = player.See(static own => own.Ship.GasCapacity);
        game.Skip(TimeSpan.FromDays(1));
        game.Run(2);
        int capacity = player.See(static own => own.Ship.GasCapacity);
        Assert.True(capacity > before);
        Assert.Equal(capacity, game.Ask(static () => My.Ship.GasCapacity));
        Assert.True(game.Ask(static () => ResearchManager.Instance.HasCompletedResearch(LongLook)));

        int minerals = player.See(static own => own.Ship.TotalMinerals);
        game.Click("Box/uiLayer/mineralPanel");
        game.Run(60);
        string told = game.TextOf("Box/uiLayer/resourceSubMenuCollectButtonText");
        game.Click("Box/uiLayer/resourceSubMenuCollectButton");
        game.Settle();
        Assert.Equal($"COLLECT: {player.See(static own => own.Ship.TotalMinerals) - minerals:#,0}", told);
    }

    [Fact]
    public void A_stray_ship_can_be_attacked_where_it_rests()
    {
        OvSystemMarker stray = MeetStray();
        Bench game = player.OpenMap();
        game.Do(() => Map.view.InspectMarker(stray, null));
        game.Run(1);
        game.Click("interactButton");
        for (int i = 0; i < 30 && game.Stage.Find<BattleSceneController>() is not { allowInput: true }; i++)
        {
            game.Run(1);
            foreach (string next in new[] { "okButton", "matchmakingStartBattleButton" })
                if (game.IsShown(next)) game.Click(next);
        }
        Assert.True(game.Stage.Find<BattleSceneController>() is { allowInput: true });
        Assert.Equal(BattleType.PVE, player.All<OvBattle>().Single().BattleType);
    }

    [Fact]
    public void A_stray_ship_that_has_left_meanwhile_costs_a_sentence_and_no_more()
    {
        OvSystemMarker stray = MeetStray();
        player.Change<OvShip>(ship => (ship.Hp, ship.UpdateDate) = (2, player.Now));
        Bench game = player.OpenMap();
        player.Do(own => own.Delete(own.Get<OvSystemMarker>(stray.StarSystemMarkerId)));
        game.Do(() => Map.view.InterceptMarker(stray));
        game.Run(1);
        game.Click("okButton"); // the hull isn't whole yet
        game.Run(2);
        Assert.Equal("That isn't there any more.", game.TextOf("AlertPanel(Clone)/message"));
        game.Click("AlertPanel(Clone)/button");
        game.Run(2);
        Assert.Null(game.Stage.Find<BattleSceneController>());
        game.Click("returnToShipButton");
        game.Run(1);
        game.Click("mapButton");
    }

    [Fact]
    public void Whoever_has_done_a_task_is_told_where_they_look_but_not_over_what_they_press()
    {
        player.Know(1);
        Bench game = player.OpenMap();
        game.Click("Tin Market-2");
        game.Run(2);
        FinishTask(game);
        Assert.Same(Map.view.flashPanelLayer, game.Stage.Find<FlashPanelBehaviour>()!.Object.Parent);
        game.Click("goButton");
        game.Do(static () => LadderMenuPanel.Open(LadderMenuTab.Starlog));
        game.Run(0.2f);
        Assert.Null(game.Stage.Find<FlashPanelBehaviour>());
    }

    [Fact]
    public void Whoever_comes_back_to_the_map_from_a_mission_is_told_there_what_it_has_brought()
    {
        Bench game = player.PlayAboard();
        game.Do(static () => MainSceneController.returningFromMission = true);
        game.Show("MainScene");
        game.Run(3);
        Assert.True(game.Ask(static () => GalaxyTransitionController.Instance!.IsGalaxyMapVisible));
        game.Do(MenuPanelController.CloseAllMenuPanels);
        FinishTask(game);
        Assert.Same(Map.view.flashPanelLayer, game.Stage.Find<FlashPanelBehaviour>()!.Object.Parent);
        Assert.Same(Map.view.flashPanelLayer, game.Stage.Find<LeagueLevelUpController>()!.Container);
    }

    [Fact]
    public void Announcements_of_the_fleet_are_no_letters_on_the_map()
    {
        Bench game = player.OpenMap();
        int letters = game.Ask(static () =>
        {
            My.User.AllianceId = 4;
            MessageManager.Instance.AddNewMessage(new()
            {
                MessageId = 1, MessageType = MessageType.Alliance, ActivityType = ActivityType.AllianceAnnouncement,
                MessageString = "Tea at four.", UserId = My.User.Id, AllianceId = 4, MessageDate = new(2040, 1, 1),
            }, isPusher: true);
            Assert.Equal(1, MessageManager.Instance.GetAnnouncementMessages());
            return MessageManager.Instance.GetInboxMessages() + MessageManager.Instance.GetPrivateMessages();
        });
        game.Run(1);
        Assert.Equal($"{letters}", game.Stage.Find<WaitingNews>()!.newMessagesText.Value);
    }

    [Fact]
    public void A_mission_begins_at_its_planet()
    {
        Bench game = player.Start();
        Assert.True(game.IsShown("galaxyButton"));
        game.Run(5);
        game.GoToMap();
        game.Run(3);
        Begin(game, "Boot Camp");
        Assert.False(game.IsShown("AlertPanel(Clone)"));
    }

    [Fact]
    public void A_mission_that_has_ended_by_the_click_costs_a_sentence_and_leads_home()
    {
        Bench game = player.Start();
        game.Run(5);
        game.GoToMap();
        game.Run(3);
        player.Change<OvUser>(static user => user.CompletedMissionDesignIds = [.. user.CompletedMissionDesignIds, 1]);
        Begin(game, "Boot Camp");
        Assert.Equal("This mission isn't there any more.", game.TextOf("AlertPanel(Clone)/message"));
        game.Click("AlertPanel(Clone)/button");
        game.RunUntilShown("galaxyButton");
        Assert.True(game.IsShown("galaxyButton"));
    }

    [Fact]
    public void The_list_over_the_map_is_scrolled_without_moving_the_map()
    {
        player.Know(1);
        Bench game = player.OpenMap();
        // A double click opens it, too.
        game.Click("missionListButton");
        game.Click("missionListButton");
        game.Run(1);
        (Vector2, float) view = View();
        game.Drag("missionListPanel/scrollPanel", new(-300, -100));
        game.Stage.Pointer.Set(game.Stage.Pointer.Pixel + new Vector2(300, 100), isDown: false, -3);
        game.Run(0.5f);
        Assert.Equal(view, View());
        game.Drag("Doorstep-1", new(-200, 50));
        Assert.NotEqual(view, View());

        static (Vector2, float) View() => (Map.gameCamera.Box.WorldPosition, Map.gameCamera.FieldOfView);
    }

    [Fact]
    public void A_click_on_the_ship_below_the_chosen_star_keeps_the_star_and_a_drag_from_there_moves_the_map()
    {
        Bench game = player.OpenMap();
        game.Run(2);
        Vector2 ship = game.PixelOf(game.Named("gsShipIcon"));
        Hands hands = new(game);
        hands.ClickAt(ship);
        Assert.NotNull(Map.view.ChosenStar);
        Vector2 place = Map.gameCamera.Box.WorldPosition;
        game.Drag("gsShipIcon", new(-50, 0));
        Assert.NotEqual(place, Map.gameCamera.Box.WorldPosition);
        hands.ClickAt(ship - new Vector2(200, 0));
        Assert.Null(Map.view.ChosenStar);
    }

    [Theory]
    [InlineData("star", 5, true)]
    [InlineData("star", 60, false)]
    [InlineData("SystemNameTextScript", 5, true)]
    public void A_slow_and_trembling_hand_chooses_a_star_unless_it_drags_the_map(string part, float pixels, bool isChosen)
    {
        player.Know(1, 2);
        Bench game = player.OpenMap();
        Vector2 pixel = game.PixelOf(game.Named($"Tin Market-2/{part}"));
        foreach (float aside in (float[])[0, pixels, 0])
        {
            game.Stage.Pointer.Set(pixel + new Vector2(aside, 0), isDown: true);
            game.Run(0.3f);
        }
        game.Stage.Pointer.Set(pixel, isDown: false);
        game.Run(0.5f);
        Assert.Equal(isChosen, Map.view.ChosenStar?.systemNode.Name == "Tin Market");
    }

    [Fact]
    public void Keys_move_the_map_and_leave_what_is_chosen_and_the_wheel_is_as_fast_as_the_player_wants()
    {
        player.Know(1);
        Bench game = player.OpenMap();
        game.Click("Tin Market-2");
        game.Run(2);
        Vector2 place = Map.gameCamera.Box.WorldPosition;
        game.Stage.Keyboard.Set(Key.D, isDown: true);
        game.Run(1);
        game.Stage.Keyboard.Set(Key.D, isDown: false);
        Assert.NotEqual(place, Map.gameCamera.Box.WorldPosition);
        Assert.Equal("Tin Market", Map.view.ChosenStar?.systemNode.Name);

        game.Do(static () => Map.view.OnFakeSpaceClicked());
        game.Drag("Doorstep-1", new(10, 10));
        // A touchpad turns by parts of a notch.
        Assert.Equal([0.125f, 1.25f, 3.75f, 0.25f], new (float Speed, float Notches)[]
            { (0.1f, 1), (1, 1), (3, 1), (1, 0.2f) }.Select(turn =>
        {
            float before = Map.gameCamera.FieldOfView;
            Configuration.Instance.zoomSensitivity = turn.Speed;
            game.Stage.Pointer.Set(game.Stage.Pointer.Pixel, isDown: false, turn.Notches);
            game.Run(0.1f);
            return MathF.Round(before - Map.gameCamera.FieldOfView, 3);
        }));
    }

    [Fact]
    public void The_list_over_the_map_is_narrowed_while_it_is_open()
    {
        Bench game = player.OpenMap();
        game.Click("missionListButton");
        game.Click("missionFilterButton");
        game.Run(0.2f);
        game.Click("missionFilterButton");
        game.Run(0.2f);
        Assert.False(game.IsShown("Known Systems"));
        game.Click("missionFilterButton");
        game.Run(0.2f);
        game.Click("Known Systems");
        Assert.Equal("Available Star Systems", game.TextOf("missionListPanel/titleText"));
        game.Run(0.5f);
        game.Do(static () => BackKey.Press(Map.view.Object));
        Assert.False(game.IsShown("missionListPanel/scrollPanel"));
    }

    [Fact]
    public void The_list_over_the_map_tells_the_ways_from_where_the_ship_goes()
    {
        AwaitBerth();
        player.Know(1, 2, 5);
        player.Rest(5);
        // It came by way of Doorstep while nobody looked.
        player.Change<OvShip>(static ship => ship.NextStarSystemId = 1);
        Bench game = player.OpenMap();
        Assert.Equal([5], Map.systemNodeEntitiesDictionary.Where(static star => star.Value.IsHere).Select(static star => star.Key));
        game.Click("missionListButton");
        game.Run(1);
        Assert.Equal(("Longitude - Boot Camp", ""), Row("Boot Camp"));
        Assert.Equal(("Doorstep - Two Captains, One Berth", "5m"), Row("Two Captains, One Berth"));
        game.Do(static () => Map.view.SystemTextLinkClicked(1));
        game.Run(2);
        game.Click("goButton");
        game.Settle(1);
        Assert.Equal(("Doorstep - Boot Camp", ""), Row("Boot Camp"));
        Assert.Equal(("Doorstep - Two Captains, One Berth", ""), Row("Two Captains, One Berth"));

        (string Name, string Way) Row(string mission)
        {
            MissionListSelection row = game.Stage.FindAll<MissionListSelection>().Single(row => row.Record.Title == mission);
            return (row.nameText.Value, row.travelTimeText.Value);
        }
    }

    [Fact]
    public void Whoever_comes_back_from_a_short_mission_finds_it_closed()
    {
        AwaitBerth();
        player.Know(1);
        Bench game = player.OpenMap();
        game.Run(3);
        GSMissionLayerCanvas mission = Map.view.gsCanvas.GetAllBelow<GSMissionLayerCanvas>()
            .First(static card => card.title.Value == "Two Captains, One Berth");
        game.Do(mission.Toggle);
        game.Run(0.2f);
        game.Click("buttonStart");
        game.RunUntilShown("InstantMissionPanel(Clone)");
        Assert.True(mission.IsOpen);
        game.Do(MenuPanelController.CloseAllMenuPanels);
        game.Run(3);
        Assert.Equal((false, true), (mission.IsOpen, mission.Object.IsShown));
    }

    [Fact]
    public void Whoever_becomes_a_member_beside_the_star_can_begin_what_is_for_members()
    {
        player.Know(2);
        player.Rest(2);
        player.Change<OvUser>(static user => user.CompletedMissionDesignIds = [1]);
        Bench game = player.OpenMap();
        game.Run(3);
        GSMissionLayerCanvas card = Map.view.gsCanvas.GetAllBelow<GSMissionLayerCanvas>()
            .First(static card => card.description.Value == "Requirements Not Met");
        game.Do(static () => My.User.VipExpiryDate = My.Now.AddDays(1));
        game.Run(1);
        game.Do(card.OnPanelClick);
        Assert.True(card.IsOpen);
    }

    [Fact]
    public void Missions_at_a_star_never_hide_each_other_and_one_that_is_read_stands_still()
    {
        player.HasOwnTables = true;
        player.Know(1);
        player.Rest(2); // being explored all the while
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Do(static () =>
        {
            MissionDesign[] missions = [.. MissionManager.Instance.GetAllMissionDesigns()
                .Where(static mission => mission.MissionType == MissionDesignType.Instant).Take(4)];
            foreach (MissionDesign mission in missions)
            {
                (mission.StarSystemId, mission.MinShipLevel, mission.MaxShipLevel) = (2, 1, 12);
                (mission.ExplorationPercentage, mission.Condition) = (0, "");
                (mission.AvailableFrom, mission.AvailableTo) = (DateTime.MinValue, DateTime.MaxValue);
            }
        });
        game.GoToMap();
        game.Run(3);
        GSMissionLayerCanvas[] cards = [.. Map.view.gsCanvas.GetAllBelow<GSMissionLayerCanvas>()];
        Assert.Equal(4, cards.Count(static card => card.Object.IsShown));
        for (int i = 0; i < 5; i++, game.Run(9)) // a quarter of the circle, and each quarter is like the others
            foreach (GSMissionLayerCanvas card in cards)
                Assert.All(cards, other => Assert.True(card == other || Place(card).Intersect(Place(other)).IsEmpty));

        game.Do(cards[0].Toggle);
        game.Run(0.2f);
        Rect place = Place(cards[0]);
        game.Run(5);
        Assert.Equal(place, Place(cards[0]));
        Assert.True(game.IsWithinReach(cards[0].buttonStart.Object));
        game.Do(cards[1].Toggle);
        Assert.Equal((false, true), (cards[0].IsOpen, cards[1].IsOpen));
        game.Click("missionListButton");
        game.Run(1);
        Assert.All(cards, card => Assert.True(Place(card).Right <= Place(Map.view.missionListPanel!).X));

        static Rect Place(Component part) => part.Box.Rect.Around(part.Box.ToRoot);
    }

    [Fact]
    public void A_ship_at_a_star_that_nobody_knows_yet_reads_its_name_like_any_other()
    {
        player.Know(1);
        player.Rest(2);
        player.OpenMap().Do(static () => Assert.Equal(ScaleOfName(1), ScaleOfName(2)));

        static Vector2 ScaleOfName(int star) => Map.systemNodeEntitiesDictionary[star].SystemNameTextScript.Box.Scale;
    }

    [Fact]
    public void A_star_that_has_become_known_is_told_of_once_also_when_none_is_chosen()
    {
        Bench game = player.OpenMap();
        game.Run(3);
        game.Do(Map.view.ResetUIToDefault);
        game.Do(static () => GalaxyManager.Instance.GetUserStarSystemByStarSystemId(1)!.ExplorationPercentage = 100);
        game.Run(2);
        Assert.True(game.IsShown("galaxyMapExplorationInfoAnimation"));
        game.Run(5);
        game.Click("Doorstep-1");
        game.Run(2);
        Assert.False(game.IsShown("galaxyMapExplorationInfoAnimation"));
    }

    [Fact]
    public void Work_that_ends_while_the_player_looks_can_be_collected_at_once()
    {
        player.Know(1);
        Bench game = player.OpenMap();
        game.Run(3);
        OvSystemMarker rock = new()
        {
            StarSystemMarkerId = 900002, MarkerType = MarkerType.Mining, Title = "Rock", MarkerFlags = (int)MarkerFlag.DisplayOnSystemInfo,
            FromStarSystemId = 1, NextStarSystemId = 1, DestinationStarSystemId = 1, OriginalStarSystemArrivalDate = player.Now,
            CompletionDate = player.Now.AddHours(2), ExpiryDate = player.Now.AddDays(1), RewardString = "ridudiv:2",
        };
        game.Do(() => GalaxyManager.Instance.StoreMarker(rock));
        game.Run(1);
        // What it costs, the question tells.
        Assert.Equal("Rush", Offered());
        game.Do(() => rock.CompletionDate = player.Now.AddSeconds(5));
        object? picture = Map.systemMarkerEntitiesDictionary[rock.StarSystemMarkerId].iconSprite;
        game.Run(6);
        Assert.Equal("Collect", Offered());
        Assert.NotSame(picture, Map.systemMarkerEntitiesDictionary[rock.StarSystemMarkerId].iconSprite);
        rock.IsCollectedLocal = true;
        game.Run(1);
        Assert.Null(Offered());

        string? Offered() => Map.view.systemCard.galaxyMapInfoPanelMarkersContainer.GetAllBelow<GalaxyMapInfoMarkerPanel>()
            .FirstOrDefault(static row => row.Object.IsShown && row.markerNameText.Value == "Rock")?.markerButtonText.Value;
    }

    [Fact]
    public void What_was_taken_leaves_the_map()
    {
        player.Know(1);
        OvSystemMarker rock = player.See(static own => own.All<OvSystemMarker>()
            .First(static marker => marker.MarkerType == MarkerType.Mining));
        (rock.FromStarSystemId, rock.NextStarSystemId, rock.DestinationStarSystemId) = (1, 1, 1);
        rock.CompletionDate = player.Now;
        rock.ExpiryDate = player.Now.AddDays(1);
        player.Save(rock);
        Bench game = player.OpenMap();
        Assert.True(Map.systemMarkerEntitiesDictionary.ContainsKey(rock.StarSystemMarkerId));
        game.Do(() => Map.view.CollectMarker(GalaxyManager.Instance.galaxyMap.GetMarkerById(rock.StarSystemMarkerId)!, null));
        game.Settle(1);
        Assert.NotEmpty(game.TextOf("AlertPanel(Clone)/message"));
        Assert.False(Map.systemMarkerEntitiesDictionary.ContainsKey(rock.StarSystemMarkerId));
    }

    [Fact]
    public void Whoever_has_no_place_for_some_of_a_find_is_asked_before_it_is_lost()
    {
        player.Know(1);
        OvSystemMarker rock = player.See(static own => own.All<OvSystemMarker>()
            .First(static marker => marker.MarkerType == MarkerType.Mining));
        (rock.FromStarSystemId, rock.NextStarSystemId, rock.DestinationStarSystemId) = (1, 1, 1);
        (rock.CompletionDate, rock.ExpiryDate, rock.RewardString) = (player.Now, player.Now.AddDays(1), "mineral:5|ridudiv:3");
        player.Save(rock);
        player.Do(static own => own.Receive(new(CurrencyType.Mineral, own.Ship.MineralCapacity), Rest.Comes));
        int minerals = player.See(static own => own.Ship.TotalMinerals), ridudiv = player.Get<OvUser>().Credits;
        Bench game = player.OpenMap();
        Collect("noButton");
        Assert.Equal(ridudiv, player.Get<OvUser>().Credits);
        Collect("okButton");
        Assert.Equal((minerals, ridudiv + 3), (player.See(static own => own.Ship.TotalMinerals), player.Get<OvUser>().Credits));

        void Collect(string answer)
        {
            game.Do(() => Map.view.CollectMarker(GalaxyManager.Instance.galaxyMap.GetMarkerById(rock.StarSystemMarkerId)!, null));
            game.Settle(1);
            Assert.Equal("Not enough storage", game.TextOf("OptionPanel(Clone)/title"));
            game.Click(answer);
            game.Settle(1);
        }
    }

    [Fact]
    public void What_waits_at_a_star_can_be_taken_by_who_arrives_there_while_they_look()
    {
        player.Know(1);
        Bench game = player.OpenMap();
        game.Do(() => GalaxyManager.Instance.StoreMarker(new()
        {
            StarSystemMarkerId = 900002, MarkerType = MarkerType.Mining, Title = "Rock", MarkerFlags = (int)MarkerFlag.DisplayOnSystemInfo,
            FromStarSystemId = 2, NextStarSystemId = 2, DestinationStarSystemId = 2, OriginalStarSystemArrivalDate = player.Now,
            CompletionDate = player.Now, ExpiryDate = player.Now.AddDays(1), RewardString = "ridudiv:2",
        }));
        game.Click("Tin Market-2");
        game.Run(2);
        Assert.False(CanCollect());
        game.Click("goButton");
        game.Run(30);
        Assert.False(CanCollect());
        game.Run(35);
        Assert.True(CanCollect());

        static bool CanCollect() => Map.view.systemCard.galaxyMapInfoPanelMarkersContainer.GetAllBelow<GalaxyMapInfoMarkerPanel>()
            .Single(static row => row.Object.IsShown && row.markerNameText.Value == "Rock").markerButton.Interactable;
    }

    [Fact]
    public void Whoever_intercepts_a_ship_is_shown_where_to_travel()
    {
        player.Know(1, 2, 3);
        Bench game = player.OpenMap();
        game.Run(3);
        OvSystemMarker stray = Stray(3, player.Now.AddDays(1));
        (stray.FromStarSystemId, stray.NextStarSystemId) = (2, 2);
        stray.TravelStartDate = player.Now.AddSeconds(30); // the way there takes 60
        game.Do(() => GalaxyManager.Instance.StoreMarker(stray));
        game.Run(1);
        game.Do(() => Map.view.InspectMarker(stray, null));
        game.Run(1);
        Assert.Equal("INTERCEPT!", game.TextOf("interactButtonText"));
        Assert.Equal("23h 59m", game.TextOf("expiryTimerText"));
        game.Click("interactButton");
        game.Settle(1);
        Assert.Equal(1, player.Get<OvShip>().DestinationStarSystemId);
        game.Click("goButton");
        game.Settle(1);
        Assert.Equal(2, player.Get<OvShip>().DestinationStarSystemId);
    }

    [Fact]
    public void A_marker_that_came_changed_and_went_leaves_nothing_on_the_map()
    {
        player.Know(1, 2, 3);
        Bench game = player.OpenMap();
        int figures = Map.objectsContainer.Children.Count;
        OvSystemMarker marker = Stray(2, player.Now);
        Show();
        Assert.True(Map.systemMarkerEntitiesDictionary[marker.StarSystemMarkerId].Object.IsShown);
        marker.CompletionDate = player.Now;
        Show();
        Assert.Equal(figures + 2, Map.objectsContainer.Children.Count);
        marker.ExpiryDate = player.Now.AddSeconds(-1);
        Show();
        Assert.False(Map.systemMarkerEntitiesDictionary.ContainsKey(marker.StarSystemMarkerId));
        Assert.False(Map.markerShipEntitiesDictionary.ContainsKey(marker.StarSystemMarkerId));
        Assert.Equal(figures, Map.objectsContainer.Children.Count);
        // Its row can still be on the screen.
        game.Do(() => Map.view.InspectMarker(marker, null));
        game.Run(1);
        Assert.Equal("That isn't there any more.", game.TextOf("AlertPanel(Clone)/message"));

        void Show()
        {
            game.Do(() =>
            {
                GalaxyManager.Instance.StoreMarker(marker);
                Map.CreateAndUpdateMarkers([marker]);
            });
            game.Run(0.5f);
        }
    }

    [Fact]
    public void A_ship_whose_time_ends_on_the_way_leaves_the_map()
    {
        player.Know(1, 2, 3);
        Bench game = player.OpenMap();
        int figures = Map.objectsContainer.Children.Count;
        OvSystemMarker marker = Stray(3, player.Now.AddSeconds(50));
        marker.ExpiryDate = player.Now.AddSeconds(5);
        game.Do(() => GalaxyManager.Instance.StoreMarker(marker));
        game.Run(1);
        SceneObject ship = Map.markerShipEntitiesDictionary[marker.StarSystemMarkerId].Object;
        game.Do(() => Map.PanTo(ship, 0.1f));
        game.Run(0.2f);
        new Hands(game).ClickAt(game.PixelOf(ship.Find("markerTypeIcon")!));
        game.Run(1);
        Assert.Equal(figures + 2, Map.objectsContainer.Children.Count);
        Assert.True(game.IsShown("inspectShipButton"));
        game.Run(4);
        Assert.False(game.IsShown("inspectShipButton"));
        Assert.Equal(figures, Map.objectsContainer.Children.Count);
    }

    [Fact]
    public void Only_the_ship_whose_menu_is_open_hides_its_countdown()
    {
        player.Know(1, 2, 3);
        Bench game = player.OpenMap();
        OvSystemMarker first = Stray(3, player.Now.AddSeconds(50)), second = Stray(3, player.Now.AddSeconds(60));
        second.StarSystemMarkerId++;
        game.Do(() => GalaxyManager.Instance.StoreMarker(first));
        game.Do(() => GalaxyManager.Instance.StoreMarker(second));
        game.Run(1);
        Assert.Equal((true, true), (CountsDown(first), CountsDown(second)));
        game.Do(() => Map.view.selectionMenu.NPCShipSelected(ShipOf(first)));
        Assert.Equal((false, true), (CountsDown(first), CountsDown(second)));
        game.Do(() => Map.view.selectionMenu.NPCShipSelected(ShipOf(second)));
        Assert.Equal((true, false), (CountsDown(first), CountsDown(second)));

        static GalaxyShipEntity ShipOf(OvSystemMarker marker) => Map.markerShipEntitiesDictionary[marker.StarSystemMarkerId];
        static bool CountsDown(OvSystemMarker marker) =>
            ShipOf(marker).Object.Children.Single(static part => part.Name == "notification").Active;
    }

    [Fact]
    public void Ships_that_went_on_while_the_player_was_at_home_stand_where_they_are_now()
    {
        player.Know(1, 2, 3, 4, 5, 6, 7);
        Bench game = player.OpenMap();
        OvSystemMarker next = Strays().MinBy(static marker => marker.OriginalStarSystemArrivalDate)!;
        game.Click("returnToShipButton");
        game.Run(1);
        player.Clock.Move(next.OriginalStarSystemArrivalDate.AddSeconds(5) - player.Now);
        game.Click("mapButton");
        game.Run(4);
        foreach (OvSystemMarker marker in Strays().Where(marker => marker.TravelStartDate > player.Now))
            Assert.Equal(marker.NextStarSystemId, Map.systemMarkerEntitiesDictionary[marker.StarSystemMarkerId].node?.systemNode.Id);
        Assert.Contains(Strays(),
            marker => marker.StarSystemMarkerId == next.StarSystemMarkerId && marker.NextStarSystemId != next.NextStarSystemId);

        List<OvSystemMarker> Strays() =>
            player.See(static own =>
                own.All<OvSystemMarker>().FindAll(static marker => marker is { IsGalaxyShipMarker: true, IsExpired: false }));
    }

    [Fact]
    public void A_ship_that_arrived_while_its_captain_was_at_home_stands_at_its_star()
    {
        player.Know(1);
        Bench game = player.OpenMap();
        game.Click("Tin Market-2");
        game.Run(2);
        game.Click("goButton");
        game.Settle(1);
        game.Click("returnToShipButton");
        game.Run(1);
        player.Clock.Move(TimeSpan.FromMinutes(1.5));
        game.Click("mapButton");
        game.Run(4);
        // The sign at the edge of the screen leads there.
        game.Do(static () => Assert.Equal(Map.systemNodeEntitiesDictionary[2].Box.Position, PlaceOfShip()));
    }

    [Fact]
    public void The_chosen_star_stands_beside_the_list_on_each_visit()
    {
        Bench game = player.OpenMap();
        game.ClickThrough("missionListButton");
        float place = PlaceOfStar();
        game.ClickThrough("returnToShipButton", "mapButton");
        game.Run(1);
        Assert.Equal(place, PlaceOfStar(), 1f);

        static float PlaceOfStar() => Hands.MiddleOf(Map.view.ChosenStar!.Object).X;
    }

    [Fact]
    public void The_tasks_button_of_the_map_opens_the_ladder_on_the_page_that_home_has_chosen()
    {
        Bench game = player.OpenMap();
        foreach (LadderMenuTab chosen in new[] { LadderMenuTab.Tasks, LadderMenuTab.Starlog })
        {
            game.Do(() => LadderMenuPanel.defaultTab = chosen);
            game.Click("tasksButton");
            game.Settle(1);
            Assert.Equal(chosen, game.Ask(static () => LadderMenuPanel.Shown?.currentTab));
            game.Do(MenuPanelController.CloseAllMenuPanels);
            game.Settle(1);
        }
    }

    [Fact]
    public void A_visit_to_a_ship_from_a_menu_on_the_map_ends_at_home_at_the_same_place_of_that_menu()
    {
        const int Place = 20;
        Bench game = player.OpenMap();
        game.Do(static () => LadderMenuPanel.Open(LadderMenuTab.Tasks)!.OpenTab(LadderMenuTab.TopCaptains));
        game.Settle(1);
        game.Do(() => Board().JumpTo(Place));
        game.Run(0.2f);
        game.Do(() => Board().RowOf(Place + 1)!.FindShown(static item => item.Name == "inspectButton")!.Get<Button>()!.Click!());
        game.Settle(4);
        game.Click("backButton");
        game.Settle(8);
        Assert.False(game.IsShown("returnToShipButton"));
        Assert.Equal((LadderMenuTab.TopCaptains, Place, LadderMenuTab.Tasks),
            game.Ask(() => (LadderMenuPanel.Shown?.currentTab, Board().First, LadderMenuPanel.defaultTab)));

        ScrollList Board() => game.Named("captainsList").Get<ScrollList>()!;
    }

    [Fact]
    public void A_menu_that_opens_on_the_way_home_stays_behind()
    {
        Bench game = player.OpenMap();
        game.Do(static () => Map.view.ReturnToShipClicked());
        game.Run(0.1f);
        // Some come a little after the click, when another has gone.
        game.Do(static () => OptionsMenuPanel.Open());
        game.Run(5);
        game.ClickThrough("shopButton");
        Assert.True(game.IsShown("ShopMenuPanel(Clone)"));
    }

    /// <summary>From 401 seconds on it costs more, and the server keeps whole ones.</summary>
    [Fact]
    public void A_hurry_costs_what_it_did_at_the_click()
    {
        player.Change<OvUser>(static user => user.Credits = 4);
        player.Change<OvShip>(ship =>
        {
            ship.FromStarSystemId = 1;
            ship.NextStarSystemId = ship.DestinationStarSystemId = 2;
            ship.OriginalStarSystemArrivalDate = player.Now.AddSeconds(401);
        });
        player.Clock.Move(TimeSpan.FromSeconds(0.5));
        Assert.Null(player.Ask("/GalaxyService/SpeedUpTravelling").Refusal());
        Assert.Equal(0, player.Get<OvUser>().Credits);
    }

    [Fact]
    public void Whoever_was_refused_a_hurry_has_their_ridudiv_though_they_have_left_the_map()
    {
        player.Know(1, 2);
        player.Change<OvShip>(ship =>
        {
            ship.FromStarSystemId = 1;
            ship.NextStarSystemId = ship.DestinationStarSystemId = 2;
            ship.OriginalStarSystemArrivalDate = player.Now.AddHours(1);
        });
        Bench game = player.OpenMap();
        game.Do(static () => Map.view.RushTravelRequested());
        game.Run(1);
        // Spent elsewhere, of which the game hasn't heard.
        player.Do(static own => own.Change(static user => user.Credits = 1));
        using (player.HoldAnswers())
        {
            game.WaitsForAnswers = false;
            game.Click("okButton");
            game.Do(static () => InspectSceneController.Enter(new BattlePlan()));
            game.Run(3);
            game.Await(() => game.Stage.Find<GalaxySceneController>() == null);
        }
        game.WaitsForAnswers = true;
        game.RunUntilShown("AlertPanel(Clone)");
        game.Click("AlertPanel(Clone)/button");
        game.RunUntilHome();
        Assert.Equal(1, game.Ask(static () => My.Purse.Ridudiv));
    }

    private static GalaxySceneController Map => GalaxySceneController.Instance!;

    /// <summary>Comes from the second star, or rests there.</summary>
    private OvSystemMarker Stray(int destination, DateTime arrival) => new()
    {
        StarSystemMarkerId = 900001, MarkerType = MarkerType.NPCShip, TravelTimeMultiplier = 100,
        ExpiryDate = player.Now.AddDays(1), Title = "Test", OriginStarSystemId = 2, FromStarSystemId = 2,
        OriginNextStarSystemId = destination, NextStarSystemId = destination, DestinationStarSystemId = destination,
        OriginalStarSystemArrivalDate = arrival, LastUpdateDate = player.Now,
    };

    private static Vector2 PlaceOfShip() => Map.playerShipEntity!.Box.Position;

    /// <summary>The player's ship rests beside one that strays on the map, and rests as well.</summary>
    private OvSystemMarker MeetStray()
    {
        player.Know(1, 2, 3, 4, 5, 6, 7);
        OvSystemMarker stray = player.See(static own => own.All<OvSystemMarker>()
            .First(static marker => marker is { MarkerType: MarkerType.NPCShip, IsWaitingForTravelCooldown: true }));
        player.Rest(stray.NextStarSystemId);
        return stray;
    }

    private void FinishTask(Bench game)
    {
        OvTask daily = player.All<OvTask>().Find(static task => task.TaskDesignId is > 100 and < 200)!;
        daily.ProgressValue = 1000;
        player.Save(daily);
        game.Do(static () => TaskManager.Instance.DownloadTasks(null));
        game.Run(2.5f);
    }

    private static void Begin(Bench game, string mission)
    {
        SceneObject planet = Map.view.gsCanvas.FindShown(item => item.Get<GSMissionLayerCanvas>()?.title.Value == mission)!;
        game.Do(planet.Get<GSMissionLayerCanvas>()!.Toggle);
        game.Run(0.1f);
        game.Click("buttonStart");
        game.Run(1);
        if (game.IsShown("okButton")) game.Click("okButton"); // the hull isn't whole yet
        game.RunUntil(() => game.Stage.Scenes.Active.Name == "StoryScene");
        game.Run(2);
        Assert.Equal("StoryScene", game.Stage.Scenes.Active.Name);
    }

    /// <summary>The two captains quarrel every other week.</summary>
    private void AwaitBerth() => player.Clock.Move(TimeSpan.FromDays(7));
}
