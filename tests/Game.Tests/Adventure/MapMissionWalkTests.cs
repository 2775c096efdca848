using Orvane.Game.Galaxy;
using Orvane.Game.Galaxy.Missions;
using Orvane.Game.Home.Menus;
using Orvane.Game.Home.Scene;
using Orvane.Game.Tests.Galaxy;

namespace Orvane.Game.Tests.Adventure;

/// <summary>What is told or found on the map itself is played through each of its ways, and home again.</summary>
[TakesLong]
public sealed class MapMissionWalkTests : IDisposable
{
    private const int Patience = 60;

    /// <summary>What leads on when nothing is left to choose.</summary>
    private static readonly string[] onwards = ["AlertPanel(Clone)/button", "okButton", "finishButton", "ExplorationGift(Clone)",
        "takeButton", "surrenderButton", "gameOverButton"];

    private readonly RestartingServer server = new(hasOwnTables: true);

    public void Dispose() => server.Dispose();

    [Fact]
    public void Each_way_through_a_short_mission_leads_home()
    {
        foreach (MissionDesign mission in MissionsOf(MissionDesignType.Instant))
        {
            Player player = Guest(mission);
            Bench game = player.OpenMap();
            List<OvMissionEvent> outcomes = mission.MissionEvents.FindAll(step =>
                mission.MissionEvents.Exists(choice => choice.Title.Length > 0 && choice.MissionEventId == step.ParentMissionEventId));
            foreach (OvMissionEvent outcome in outcomes)
            {
                OvMissionEvent choice = mission.MissionEvents.Find(choice => choice.MissionEventId == outcome.ParentMissionEventId)!;
                Allow(player, outcome);
                Renew(player, game);
                Open(game, mission);
                Press(game, $"choice-{choice.MissionEventId}");
                Assert.True(LeadsHome(game), $"{mission.MissionTitle}: {choice.Title}, {outcome.MissionEventId}");
                OvBattle booked = player.All<OvBattle>().MaxBy(static battle => battle.BattleId)!;
                Assert.Equal((outcome.MissionEventId,
                    outcome.MissionEventType == MissionEventType.Adventure ? OutcomeType.DefenderWon : OutcomeType.AttackerWon),
                    (booked.MissionEventId, booked.OutcomeType));
                Assert.Equal(player.See(static own => own.Ship.Items.Sum(static item => item.Quantity)), ItemsAboard(game));
                game.GoToMap();
            }
        }
    }

    [Fact]
    public void A_short_mission_that_is_over_by_the_choice_costs_a_sentence()
    {
        MissionDesign mission = MissionsOf(MissionDesignType.Instant)[0];
        Player player = Guest(mission);
        Bench game = player.OpenMap();
        Open(game, mission);
        player.Do(own => own.Change(user => user.DailyMissionsAttemptedString = $"{mission.MissionDesignId}"));
        Press(game, $"choice-{mission.MissionEvents.First(static step => step.Title.Length > 0).MissionEventId}");
        game.RunUntilShown("AlertPanel(Clone)");
        Assert.Equal("You have exceeded the daily limit for attempting this mission.", game.TextOf("AlertPanel(Clone)/message"));
        Assert.True(LeadsHome(game));
    }

    [Fact]
    public void Each_find_is_opened_where_it_lies()
    {
        foreach (MissionDesign find in MissionsOf(MissionDesignType.Exploration))
        {
            Player player = Guest(find);
            Bench game = player.PlayAboard();
            game.Show("MainScene");
            // Nobody takes it for the player while something else lies on the map.
            game.Do(() => game.Stage.Create("other", GalaxySceneController.Instance!.view.flashPanelLayer));
            game.GoToMap();
            game.Run(2);
            game.Do(() =>
                GalaxySceneController.Instance!.view.gsCanvas.GetBelow<GSExplorationGiftController>()!
                    .StartWithStarSystemId(find.StarSystemId));
            game.Run(0.5f);
            game.Click("foundGift");
            game.Run(1);
            Assert.True(game.IsShown("ExplorationGift(Clone)"), find.MissionTitle);
            Assert.True(LeadsHome(game), find.MissionTitle);
            Assert.Contains(find.MissionDesignId, player.Get<OvUser>().CompletedMissionDesignIds);
            Assert.Equal(player.See(static own => own.Ship.Items.Sum(static item => item.Quantity)), ItemsAboard(game));
        }
    }

    private List<MissionDesign> MissionsOf(MissionDesignType type) =>
        server.Running.Do(world => world.Tables.All<MissionDesign>().Where(mission => mission.MissionType == type).ToList()).Result;

    /// <summary>Somebody who has just explored the mission's star.</summary>
    private Player Guest(MissionDesign mission)
    {
        Player player = Player.AtHome(Math.Max(4, mission.MinShipLevel), server).ReadyFor(mission.MissionDesignId);
        // Each has its weeks.
        while (player.See(own => own.World.Get<MissionDesign>(mission.MissionDesignId) is var next
            && (own.Now < next.AvailableFrom || next.AvailableTo <= own.Now))) player.Clock.Move(TimeSpan.FromDays(7));
        player.Know(mission.StarSystemId);
        player.Rest(mission.StarSystemId);
        // One of the choices asks for it.
        player.Save(new OvResearch { ResearchDesignId = BoostGaugeUI.Research, ResearchState = ResearchState.Completed });
        return player;
    }

    /// <summary>Luck decides for this one alone.</summary>
    private static void Allow(Player player, OvMissionEvent outcome) => player.Do(own =>
    {
        IEnumerable<OvMissionEvent> others = own.World.Get<MissionDesign>(outcome.MissionDesignId).MissionEvents.Where(other =>
            other.ParentMissionEventId == outcome.ParentMissionEventId);
        foreach (OvMissionEvent other in others)
            other.PercentWeight = other.MissionEventId == outcome.MissionEventId ? 1 : 0;
    });

    /// <summary>It's the next day.</summary>
    private static void Renew(Player player, Bench game)
    {
        player.Do(static own => own.Change(static user => user.DailyMissionsAttemptedString = ""));
        game.Do(static () => My.User.DailyMissionsAttemptedString = "");
    }

    private static void Open(Bench game, MissionDesign mission)
    {
        GSMissionLayerCanvas? card = null;
        game.RunUntil(() => (card = GalaxySceneController.Instance!.view.gsCanvas.FindShown(item =>
            item.Get<GSMissionLayerCanvas>()?.title.Value == mission.MissionTitle)?.Get<GSMissionLayerCanvas>()) != null,
            seconds: 5, what: $"{mission.MissionTitle} at its star");
        game.Do(card!.Toggle);
        game.Run(0.1f);
        game.Click("buttonStart");
    }

    private static void Press(Bench game, string button)
    {
        game.RunUntilShown(button);
        game.Click(button);
    }

    private static int ItemsAboard(Bench game) => game.Ask(() => My.Ship.Items.Sum(static item => item.Quantity));

    private static bool LeadsHome(Bench game)
    {
        for (int i = 0; i < Patience; i++)
        {
            game.Run(1);
            if (onwards.FirstOrDefault(game.IsShown) is { } button) game.Click(button);
            else if (game.IsShown("InstantMissionPanel(Clone)") || game.Ask(AlertController.GetTransitionProgress) > 0) continue;
            else if (game.IsShown("returnToShipButton")) game.Click("returnToShipButton");
            else if (game.Stage.Find<MainSceneController>() is { gameReady: true }) return game.IsShown("galaxyButton");
        }
        return false;
    }
}
