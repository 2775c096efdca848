/*
 * Opens crates and scratch cards from the ship's items through to their scenes, and checks that
 * the show agrees with what the server has given. Use starts an item from its options menu, Arrive
 * and WaitFor run the game until the scene is ready, and AssertAgreed compares items and money on
 * both sides. The visit starts with a few of both items, since each test uses up more than one.
 */
using Orvane.Game.Home.Items.Options;
using Orvane.Game.Store.Crates;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Game.Visuals.Widgets.Bars;

namespace Orvane.Game.Tests.Store.Crates;

public sealed class CrateTests
{
    private const int Parcel = 3711, Card = 131, Some = 3;

    private readonly HomeVisit visit = new(prepare: static player =>
    {
        foreach (int design in new[] { Parcel, Card })
            player.Save(new OvMainItem { ItemDesignId = design, Quantity = Some, ShipId = player.Get<OvShip>().ShipId });
    });

    private Bench Game => visit.Game;

    [Fact]
    public void The_wheel_stops_at_what_the_server_has_given_and_the_next_crate_follows()
    {
        Use(Parcel);
        Arrive(GameSceneName.CrateRewardScene, "openCrateButton");
        AssertAgreed();
        // Under the card of what may be inside, nothing can be pressed.
        Game.ClickThrough("RewardCrateItem(Clone)");
        // The card of possible contents must cover the button: a click on it has to throw until
        // GoBack closes that card.
        Assert.Throws<BenchException>(() => Game.Click("openCrateButton"));
        visit.Do(static () => MenuPanelController.GoBack());
        Game.Click("openCrateButton");
        WaitFor("reOpenboxButton");
        // One of the three parcels is used up by this opening.
        Assert.Equal("x2 left", Game.TextOf("selectedItemCrateRemaining"));
        visit.Do(static () =>
        {
            CrateRewardSceneController scene = CrateRewardSceneController.Instance!;
            RowBehavior wheel = scene.crateSlotMachineContainer;
            // The distance the row has moved, divided by the height of a slot, gives the child at
            // the stop. With a height of 100 and a position of 298, 2.98 rounds to child 3;
            // rounding absorbs a stop slightly off the slot.
            SceneObject stopped = wheel.row.Children[(int)MathF.Round(wheel.row.Box.Position.Y / wheel.slotHeight)];
            Assert.Equal(scene.rewardPicture.picture.Sprite, stopped.Get<PrizePicture>()!.picture.Sprite);
        });
        Game.Run(1);
        Game.Click("reOpenboxButton");
        Game.Run(1);
        Arrive(GameSceneName.CrateRewardScene, "openCrateButton");
        Game.Click("skipButton");
        Game.Click("crateButton");
        Game.Run(3);
        Assert.False(Game.IsShown("crateSlotMachine"));
        Game.Click("returnSceneButton");
        Game.Run(3);
        Assert.Equal(GameSceneName.MainScene, visit.Ask(static () => GameController.CurrentScene));
        AssertAgreed();
        // Any line above Info, so a warning too, fails the test even when the screens look right.
        Assert.DoesNotContain(Game.Log, static line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void Three_fields_are_alike_when_a_prize_waits_in_the_inbox()
    {
        int wins = 0;
        Use(Card);
        // Counts what is left after each card: 2, 1 and 0 for the three that the visit starts
        // with.
        for (int left = Some - 1; left >= 0; left--)
        {
            Arrive(GameSceneName.LotteryScene, "returnButton");
            // Whether a card wins is up to the server, so the checks below follow the result
            // instead of expecting a certain one.
            bool hasWon = visit.Ask(static () => LotterySceneController.Instance!.Subject.Reward != null);
            if (hasWon) wins++;
            Game.Click("returnButton");
            // Waits at most 100 steps of 0.1, ten seconds of game time, for the scratching to end.
            for (int i = 0; i < 100 && Game.TextOf("returnButtonText") != "Return"; i++) Game.Run(0.1f);
            // Groups the fields by picture and keeps groups larger than one. A win must give a
            // single group of 3; otherwise no two fields may be alike.
            Assert.Equal(hasWon ? [3] : [],
                visit.Ask(() =>
                    Game.Stage.FindAll<ScratchBoxGenerator>().GroupBy(static box => box.itemIcon.Sprite)
                        .Select(static alike => alike.Count()).Where(static alike => alike > 1).ToArray()));
            Assert.Equal(hasWon ? 3 : 0, Game.Stage.FindAll<ScratchBoxGenerator>().Count(static box => box.wonFrame.Active));
            Assert.Equal(left, visit.Player.All<OvMainItem>().Single(static item => item.ItemDesignId == Card).Quantity);
            // Prizes add up in the inbox, so the letters are compared with all wins so far.
            Assert.Equal(wins, visit.Player.All<OvMessage>().Count(static letter => letter.ActivityType == ActivityType.Reward));
            if (left > 0) Game.Click("scratchAgainButton");
            Game.Run(1);
        }
        AssertAgreed();
        Assert.DoesNotContain(Game.Log, static line => line.Level > LogLevel.Info);
    }

    private void Use(int design)
    {
        visit.Ask(() =>
            ItemOptionsMenuPanel.Open((OvItem)My.Ship.OvMainItems.First(item => item.ItemDesignId == design)));
        // The item's button leads to a question that must be confirmed; the short run before each
        // click lets its panel appear.
        foreach (string button in new[] { "useButton", "OptionPanel(Clone)/okButton" })
        {
            Game.Run(0.6f);
            Game.Click(button);
        }
        Game.Run(1);
    }

    private void Arrive(GameSceneName scene, string button)
    {
        WaitFor(button);
        Assert.Equal(scene, visit.Ask(static () => GameController.CurrentScene));
        Game.Run(1);
    }

    private void WaitFor(string name)
    {
        // Gives up after 300 steps of 0.1, thirty seconds of game time; the check below then names
        // what never appeared.
        for (int i = 0; i < 300 && !Game.IsShown(name); i++) Game.Run(0.1f);
        Assert.True(Game.IsShown(name), name);
    }

    /// <summary>Game and server know the same things and the same money.</summary>
    private void AssertAgreed()
    {
        Dictionary<int, int> told = visit.Ask(static () =>
            My.Ship.OvMainItems.ToDictionary(static item => item.ItemId, static item => item.Quantity));
        // An item that the game doesn't list counts as 0, so one that is used up may remain on the
        // server with quantity 0.
        Assert.All(visit.Player.All<OvMainItem>(), kept => Assert.Equal(kept.Quantity, told.GetValueOrDefault(kept.ItemId)));
        Assert.Equal(visit.Player.Get<OvUser>().Credits, visit.Ridudiv);
    }
}
