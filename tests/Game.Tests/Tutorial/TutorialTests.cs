using System.Numerics;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Game.Tests.Tutorial;

public sealed class TutorialTests
{
    private const int Laser = 6, BootCamp = 1, FullBunks = 7, TwoCollectors = 24, Always = 1, OwnWeapon = 47, Over = (int)TutorialStep.EndPhase;

    /// <summary>After a restart, what is stored and what the ship shows say together where the player goes on.</summary>
    [Theory]
    [InlineData("left at once", 1, 1, null, false, TutorialStep.None)]
    [InlineData("left while the laser was built", 1, 5, RoomStatus.Building, false, TutorialStep.PlaceMiningRoom)]
    [InlineData("left the first battle", 1, 12, RoomStatus.Normal, false, TutorialStep.CollectMineral)]
    [InlineData("left the first battle and has stored the laser", 1, 12, RoomStatus.Inventory, false, TutorialStep.CollectMineral)]
    [InlineData("lost the first battle", 1, 19, RoomStatus.Normal, false, TutorialStep.CollectMineral)]
    [InlineData("won the first battle", 1, 18, RoomStatus.Normal, true, TutorialStep.BattleEnd)]
    [InlineData("won it without a laser", 1, 0, null, true, TutorialStep.BattleEnd)]
    [InlineData("left with the new hull", 2, 57, RoomStatus.Normal, true, TutorialStep.ShipUpgradingExplaination)]
    [InlineData("is through", 2, Over, RoomStatus.Normal, true, TutorialStep.EndPhase)]
    [InlineData("never cared", 10, 0, RoomStatus.Normal, false, TutorialStep.EndPhase)]
    public void Who_comes_back_goes_on_where_it_makes_sense(string who, int shipLevel, int stored, RoomStatus? laser, bool hasWon, TutorialStep expected)
    {
        Player player = Pupil(shipLevel, stored, user => user.CompletedMissionDesignIds = hasWon ? [BootCamp] : []);
        if (shipLevel == 1 && laser is { } status)
            player.Save(new OvMainRoom { RoomDesignId = Laser, ShipId = player.Get<OvShip>().ShipId, RoomStatus = status, Column = 3, ConstructionStartDate = player.Now });
        Bench game = player.PlayAboard();
        game.Game.Do(() => Assert.Equal((who, expected), (who, TutorialManager.Instance.CurrentStep)));
    }

    [Theory]
    [InlineData("en")]
    [InlineData("de")]
    public void The_first_order_is_written_in_any_language(string language)
    {
        Player player = Pupil(4, Over, user => user.LanguageKey = language);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        Pupil pupil = new(game);
        for (int i = 0; i < 80 && pupil.Step < TutorialStep.EndAITutorial; i++) pupil.Obey();
        Assert.Contains(player.All<OvMainCharacter>(), static member => member.CharacterActions.Exists(static order => order is { ConditionTypeId: Always, ActionTypeId: OwnWeapon }));
    }

    [Fact]
    public void Three_taps_beside_what_is_shown_give_the_screen_back_and_later_it_is_shown_again()
    {
        Bench game = Pupil(1, 0).PlayAboard();
        game.Show("MainScene");
        Pupil pupil = new(game);
        while (pupil.Step < TutorialStep.TapStore) pupil.Obey();
        game.Run(3);
        for (int tap = 0; tap < 3; tap++) game.Click("northBlock");
        game.Run(1);
        game.Click("missionsButton");
        game.Run(1);
        game.Click("closeButton");
        game.Run(120);
        Assert.True(pupil.Obey());
        Assert.Contains("TAP the shop", pupil.Words);
    }

    [Fact]
    public void Who_skips_the_tutorial_never_sees_it_again()
    {
        Player player = Pupil(1, 0);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Run(2);
        game.Click("tutorialSkipButton");
        game.Run(1);
        game.Click("okButton");
        game.Run(1);
        game.Click("shopButton");
        Assert.Equal((Over, true), (player.Get<OvUser>().TutorialStatus, player.Get<OvUser>().UserHasStatus(UserStatus.SkippedTutorial)));

        Bench next = player.PlayAboard();
        next.Show("MainScene");
        next.Run(20);
        next.Click("shopButton");
        next.Game.Do(() => Assert.True(TutorialManager.TutorialCompleted));
    }

    [Fact]
    public void A_tip_is_shown_once_and_ends_with_a_tap()
    {
        Player player = Pupil(2, Over, user => user.TipStatus = 0);
        Bench game = player.PlayAboard();
        game.Show("MainScene");
        game.Game.Do(() => TutorialManager.Instance.ShowTip(TutorialTip.Gym));
        game.Run(4);
        Assert.StartsWith("You've built a Gym!", game.TextOf("tutorialDialogText"));
        game.Click("northBlock");
        game.Run(1);
        game.Game.Do(() => TutorialManager.Instance.ShowTip(TutorialTip.Gym));
        game.Run(1);
        Assert.False(game.IsShown("tutorialDialogText"));
        Assert.Equal(1L << (int)TutorialTip.Gym, player.Get<OvUser>().TipStatus);
    }

    [Fact]
    public void A_tip_about_a_button_is_over_when_the_button_is_pressed()
    {
        Bench game = Pupil(2, Over, static user =>
        {
            user.TipStatus = 0;
            user.PurchaseRewardPoints = 10;
        }).PlayAboard();
        game.ShowPanel("BankMenuPanel");
        game.Run(2);
        Assert.StartsWith("You can purchase unique rewards", game.TextOf("tutorialDialogText"));
        game.Click("rewardStoreButton");
        game.Run(2);
        Assert.False(game.IsShown("tutorialDialogText"));
        game.Game.Do(static () => Assert.False(TutorialManager.showingTip));
    }

    [Fact]
    public void The_arrow_leads_from_an_achievement_to_the_one_who_makes_it_true()
    {
        Bench game = Player.AtHome().PlayAboard();
        game.Show("MainScene");
        game.Game.Do(() => GuideController.Instance.StartGuide(AchievementManager.Instance.GetAchievementWithAchievementDesignId(FullBunks)!.AchievementDesign!));
        foreach (string step in (string[])["shopButton", "crewMenuButton", "buyButton"])
        {
            game.Run(1);
            Assert.True(game.IsShown("arrow"), step);
            float reach = game.Named(step).Box.Size.X / 2;
            Assert.InRange(MiddleOf(game, "arrow") - MiddleOf(game, step), -reach, reach);
            game.Click(step);
        }
        game.Run(1);
        Assert.False(game.IsShown("arrow"));
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(3, true)]
    public void Nobody_is_led_to_a_second_room_that_their_ship_may_not_have(int shipLevel, bool isLed)
    {
        Bench game = Player.AtHome(shipLevel).PlayAboard();
        game.Game.Do(() => Assert.Equal(isLed, GuideController.Instance.CanAchieveGuide(AchievementManager.Instance.GetAchievementWithAchievementDesignId(TwoCollectors)!.AchievementDesign!)));
    }

    private static float MiddleOf(Bench game, string name) => game.Named(name) is { Box: var box } ? Vector2.Transform(new(box.Rect.X + box.Rect.Width / 2, 0), box.ToScreen).X / 2 : 0;

    /// <summary>Somebody with a ship of that level who has come that far in the tutorial.</summary>
    private static Player Pupil(int shipLevel, int stored, Action<OvUser>? change = null)
    {
        Player player = Player.AtHome(shipLevel);
        OvUser user = player.Get<OvUser>();
        user.TutorialStatus = stored;
        change?.Invoke(user);
        player.Save(user);
        return player;
    }
}
