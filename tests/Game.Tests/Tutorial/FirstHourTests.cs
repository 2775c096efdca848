using Orvane.Game.Competition.Tasks;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Carrying;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Social;
using Orvane.Game.Startup.Captains;
using Orvane.Game.Tests.Home.Rooms;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Game.Tests.Home.Scene.Carrying;
using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Tests.Tutorial;

/// <summary>A new captain does only what they are shown, from the first word to the last.</summary>
[TakesLong]
public sealed class FirstHourTests
{
    private const int MiningLaser = 6, Drill = 8, ResearchLab = 15, Nutcracker = 2011;

    /// <summary>What is chosen where a story asks.</summary>
    private static readonly int[] choices = [102, 10202, 60102, 60103];

    private readonly Player player = Player.New();

    [Theory]
    [InlineData(101)]
    [InlineData(201)]
    [InlineData(301)]
    public void Whoever_does_what_is_shown_has_a_larger_ship_in_the_end_and_is_led_on(int hull)
    {
        Bench game = Begin($"Pim {hull}", hull);
        DateTime begin = player.Now;
        Pupil pupil = new(game, hull);
        HashSet<TutorialStep> seen = [];
        for (int left = 900; pupil.Step < TutorialStep.EndPhase; left--)
        {
            Assert.True(left > 0, $"The tutorial stands still at step {pupil.Step} in {game.Stage.Scenes.Active.Name}.");
            TutorialStep step = pupil.Step;
            if (step == TutorialStep.DragCharacterToLaserRoom && !seen.Contains(step)) ChangeMind(game, pupil);
            // From afar nothing can be aimed at.
            if (step == TutorialStep.Aim && !seen.Contains(step)) game.ClickThrough("changeViewButton", "changeViewButton");
            // The guide's speech lies over what a captain reads there.
            if (step == TutorialStep.SecondBattleTapMissionButton)
                game.Do(static () => My.Ship.GetItemByItemDesignId(Nutcracker)!.Quantity = 0);
            if (step == TutorialStep.MidBreak) Assert.False(game.IsShown("battleNotice"));
            if (pupil.Obey()) seen.Add(step);
            else GoOn(game, step);
        }
        game.Do(() =>
        {
            Assert.Equal(2, My.Ship.ShipDesign!.ShipLevel);
            // Between the first two battles there is time for everybody's first level.
            Assert.All(My.Ship.Characters, static member => Assert.True(member.Level > 1 || TutorialManager.IsHiredAboard(member)));
        });
        // The tour's own reward is the first that they are shown.
        Assert.Equal([Milestones.Tour], game.Ask(static () => AchievementManager.Instance.GetAchievementList()
            .Where(static own => own.Collected).Select(static own => own.AchievementDesignId).ToArray()));
        Assert.InRange(player.Now - begin, TimeSpan.Zero, TimeSpan.FromHours(1));
        // The player's star is chosen by itself, and who wants to go home may be quicker than the hint.
        TutorialStep[] silent = [TutorialStep.None, TutorialStep.TapGalaxySystemNode, TutorialStep.BattleEnd];
        Assert.Empty(Enum.GetValues<TutorialStep>().Where(static step => step <= TutorialStep.TapOption).Except(silent).Except(seen));

        while (pupil.Obey()) { }
        game.Do(() => Assert.False(TutorialManager.tutorialing));
        Assert.Equal((int)TutorialStep.EndPhase, player.Get<Model.Records.Account.OvUser>().TutorialStatus);
        FollowLastPage(game, pupil);
        FollowArrow(game);
    }

    [Fact]
    public void Whoever_quits_now_and_then_is_led_on_by_the_same_steps()
    {
        TutorialStep[] ends = [TutorialStep.PlaceMiningRoom, TutorialStep.BattleOverView, TutorialStep.SelectUpgradeCharacter,
            TutorialStep.TapCrewButton, TutorialStep.SelectCharacterForAssigningJob];
        Bench game = Begin("Pam", hull: 201);
        Pupil pupil = new(game);
        HashSet<TutorialStep> seen = [];
        for (int left = 900; pupil.Step < TutorialStep.SecondBattleTapMissionButton; left--)
        {
            Assert.True(left > 0, $"The tutorial stands still at step {pupil.Step} in {game.Stage.Scenes.Active.Name}.");
            TutorialStep step = pupil.Step;
            if (!pupil.Obey()) GoOn(game, step);
            else if (seen.Add(step) && ends.Contains(step))
            {
                // By now the server has heard of a battle's first frames.
                game.Run(6);
                pupil = new(game = player.Start());
                game.RunUntilHome();
                game.Run(1);
                Assert.True(game.Ask(static () => TutorialBlocker.blockersAreUp), $"After {step} nobody says a word.");
            }
        }
        Assert.Superset(new HashSet<TutorialStep>([TutorialStep.Aim, TutorialStep.PowerUp, TutorialStep.TapUpgradeBedRoom,
            TutorialStep.WaitBedroomUpgrade, TutorialStep.TapRecruit, TutorialStep.DragCharacterToLaserRoom]), seen);
    }

    /// <summary>A second laser first, then the drill: a letter has brought the minerals for both. The laboratory takes gas.</summary>
    private void FollowLastPage(Bench game, Pupil pupil)
    {
        ShipHands hands = new(new HomeVisit(player, game));
        HomeShip.Give(player, 0);
        game.Do(static () =>
        {
            My.Ship.TotalMinerals = 0;
            MessageManager.Instance.BeginInboxClaim(
                MessageManager.Instance.inboxMessageDict.Values.Single(static letter => letter.ActivityType == ActivityType.Reward), null);
        });
        game.Settle(1);
        Build("weaponsMenuButton", MiningLaser);
        Build("resourcesMenuButton", Drill);
        Collect(game);
        Build("supportMenuButton", ResearchLab);

        void Build(string counter, int room)
        {
            RoomDesign design = hands.Design(room);
            int standing = Standing();
            hands.Buy(counter, design);
            hands.Build(hands.Place(design).Pixel);
            for (int left = design.ConstructionTime; left > 0; left -= 100) game.Skip(TimeSpan.FromSeconds(100));
            game.Run(2);
            Assert.True(Standing() == standing + 1, $"There is no new {design.RoomName}.");
            // Some rooms have a lesson of their own.
            while (pupil.Obey()) { }
            hands.CloseAll();

            int Standing() => game.Ask(() => My.Ship.Rooms.Count(own => own.RoomDesignId == room && own.RoomStatus == RoomStatus.Normal));
        }
    }

    /// <summary>To each reward that waits, and then past the laboratory, which has nothing to research yet, to the next hull.</summary>
    private static void FollowArrow(Bench game)
    {
        for (bool isReward = true; isReward;)
        {
            game.Run(8);
            OvAchievement first = game.Ask(static () => AchievementManager.Instance.GetAvailableAchievableAchievements()[0]);
            Assert.True(game.IsShown("arrow"), $"The arrow is gone at \"{first.AchievementDesign!.AchievementTitle}\".");
            isReward = first.CanCollect();
            game.Do(() =>
            {
                if (isReward) AchievementManager.Instance.CollectAchievements(first.AchievementDesign!.AchievementKey, null);
                else Assert.Equal(GuideType.BuyShip, AchievementManager.Instance.GetNextGuidedAchievement()?.AchievementDesign!.GuideType);
                GuideController.Instance.EndGuide();
            });
            game.Settle();
        }
    }

    private Bench Begin(string name, int hull)
    {
        Bench game = player.Start();
        game.Run(16);
        while (game.Stage.Find<ShipCarousel>()!.ShipDesignId != hull) game.ClickThrough("nextButton");
        game.Named("nameInputField").Get<TextField>()!.Value = name;
        game.Click("confirmBtn");
        return game;
    }

    /// <summary>Whoever lets go of what they have chosen, or drops it in space, is asked to choose again.</summary>
    private static void ChangeMind(Bench game, Pupil pupil)
    {
        Action[] slips =
        [
            static () => MainSceneUIManager.Instance!.DeselectDelegate(), static () => DropInSpace(MainSceneUIManager.Instance!),
        ];
        foreach (Action slip in slips)
        {
            game.Do(slip);
            game.Run(1);
            Assert.Equal(TutorialStep.SelectCharacterForAssigningJob, pupil.Step);
            pupil.Obey();
        }
    }

    private static void DropInSpace(MainSceneUIManager display)
    {
        display.hand.Take(new CrewLoad(display.selectedCharacter!));
        display.hand.Cancel();
    }

    /// <summary>What the tutorial leaves to the player: stories, battles, earning and waiting.</summary>
    private static void GoOn(Bench game, TutorialStep step)
    {
        // Each day offers another story first.
        IEnumerable<string> others = game.Stage.FindAll<Button>().Select(static button => button.Object.Name)
            .Where(static name => name.StartsWith("choice-", StringComparison.Ordinal));
        string[] ways = ["continueButton", .. choices.Select(static choice => $"choice-{choice}"), .. others.Reverse(),
            "crewPurchaseDoneButton", "gameOverButton", "storyTapButton", "okButton", "closeButton"];
        bool hasActed = ways.Any(way => IsClicked(game, way));
        // To the first two battles the tutorial leads itself.
        if (!hasActed && step >= TutorialStep.AdvanceBattleMonitor) _ = IsClicked(game, "matchmakingStartBattleButton");
        game.Run(1);
        if (game.Stage.Scenes.Active.Name != nameof(GameSceneName.MainScene)) return;
        if (step == TutorialStep.AdvanceBattleMonitor) Collect(game);
        // Who goes from one lost fight into the next loses that, too.
        if (step == TutorialStep.AdvanceBattleMonitor && game.Ask(static () => My.Ship.ShipCurrentHP < My.Ship.MaxHp / 200))
            game.Skip(TimeSpan.FromMinutes(2));
        // A larger ship costs more than a newcomer has, and while it is built there is time for another one.
        if (step is TutorialStep.AdvanceBattleMonitor or TutorialStep.ShipUpgradingExplaination && IsMissionTaken(game)) return;
        if (step == TutorialStep.PostAssigningCharacter2) RaiseCrew(game);
        // A damaged ship mends, and a larger one takes ten minutes. After three minutes of silence the game would start anew.
        if (step is TutorialStep.ShipUpgradingExplaination or TutorialStep.CollectMineral or TutorialStep.PostAssigningCharacter2)
            game.Skip(TimeSpan.FromMinutes(2));
    }

    private static void Collect(Bench game) => game.Do(static () =>
    {
        foreach (RoomMainEntity room in MainSceneController.Instance!.playerShipEntity!.roomEntities.OfType<RoomMainEntity>())
            if (room.Pickup != null) room.CollectResources(animate: true, notifyServer: true);
    });

    private static void RaiseCrew(Bench game) => game.Do(static () =>
    {
        foreach (CharacterEntity member in MainSceneController.Instance!.playerShipEntity!.characterEntities)
            if (member.Character is CharacterInterface { CanLevelUp: true }) CrewGrowing.Instance!.UpgradeCharacter(member, null, null);
    });

    private static bool IsMissionTaken(Bench game)
    {
        if (!IsClicked(game, "missionsButton")) return false;
        game.Run(1);
        return IsClicked(game, "MissionRow(Clone)");
    }

    private static bool IsClicked(Bench game, string name)
    {
        if (!game.IsShown(name) || !game.IsWithinReach(game.Named(name))) return false;
        game.Click(name);
        return true;
    }
}
