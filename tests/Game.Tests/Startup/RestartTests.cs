/*
 * Reloads a running game for one captain and checks what must live on and what must not. Steps of
 * the tutorial, windows already shown, tasks already told of and the item chosen for battle have
 * to stay as they were, while the answer to an earlier request must go unheard. Most tests use
 * Restart, which reloads and returns when the new game is home. The one with held answers reloads
 * by itself, because it has to let them go while the loading scene stands.
 */
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Tests.Tutorial;

namespace Orvane.Game.Tests.Startup;

/// <summary>For the same captain, a game that starts anew is still the same game.</summary>
public sealed class RestartTests
{
    [Fact]
    public void What_was_explained_is_not_explained_again()
    {
        Player player = Player.AtHome();
        player.Change<OvUser>(static user => user.TutorialStatus = 0);
        Bench game = player.Start();
        game.RunUntilHome();
        Pupil pupil = new(game);
        // At most 20 steps, so a tutorial that is stuck ends in the failed comparison below and
        // not in an endless loop.
        for (int i = 0; i < 20 && pupil.Step < TutorialStep.TapStore; i++) pupil.Obey();
        Restart(game);
        // Gives an explanation that would wrongly begin again the time to do so.
        game.Run(3);
        Assert.Equal(TutorialStep.TapStore, pupil.Step);
    }

    [Fact]
    public void A_window_that_opens_once_in_a_game_stays_closed()
    {
        Bench game = Player.AtHome().Start();
        game.RunUntilHome();
        // False means that the window has had its turn. A change of account sets both back to
        // true; a restart for the same captain must not.
        game.Do(static () => ActivityManager.Instance.isShowMonthCard = ChinaLeagueManager.showDailyDeliveryPanel = false);
        Restart(game);
        Assert.False(game.Ask(static () => ActivityManager.Instance.isShowMonthCard || ChinaLeagueManager.showDailyDeliveryPanel));
    }

    [Fact]
    public void A_finished_task_is_told_of_once()
    {
        Player player = Player.AtHome();
        player.Ask("/TaskService/ListTasksOfAUser");
        // Both bounds are exclusive, so 101 to 199 fit. Without such a task Find gives null and
        // the next line throws.
        OvTask daily = player.All<OvTask>().Find(static task => task.TaskDesignId is > 100 and < 200)!;
        daily.ProgressValue = 1000;
        player.Save(daily);
        Bench game = player.Start();
        game.RunUntilHome();
        // The task counts as told from here on, and the 0 after the restart shows that this is
        // still known.
        game.Do(static () => TaskManager.Instance.ClearTasksComplete(TaskContextEnum.Objective));
        Restart(game);
        Assert.Equal(0, game.Ask(static () => TaskManager.Instance.GetTotalAvailableCompleteTask(out _)));
    }

    [Fact]
    public void An_answer_to_the_game_before_is_not_heard_any_more()
    {
        Player player = Player.AtHome();
        Bench game = player.Start();
        game.RunUntilHome();
        game.Settle();
        bool isHeard = false;
        // The answers are held back below, so the game has to run on without them. This is
        // switched on again once they are free to come.
        game.WaitsForAnswers = false;
        using (player.HoldAnswers())
        {
            // Must be sent before the reload, so that the answer belongs to the old game, and must
            // stay held until the loading scene stands, so that it arrives in the new one.
            game.Do(() => UserManager.Instance.GetCurrentUser(_ => isHeard = true));
            game.Do(static () => GameController.ReloadGame());
            for (int i = 0; i < 100 && game.Stage.Scenes.Active.Name != nameof(GameSceneName.LoadingScene); i++) game.Run(0.1f);
        }
        game.WaitsForAnswers = true;
        game.RunUntilHome();
        Assert.False(isHeard);
    }

    [Fact]
    public void What_was_chosen_for_the_next_battle_stays_chosen()
    {
        const int Bucket = 3871;
        Player player = Player.AtHome();
        // These files belong to the player and not to one game, so the second start finds what the
        // first has written.
        player.Data = new MemoryFiles();
        player.Save(new OvMainItem { ItemDesignId = Bucket, Quantity = 1, ShipId = player.Get<OvShip>().ShipId });
        Bench game = player.Start();
        game.RunUntilHome();
        game.Do(static () => BattleManager.Instance.selectedBattleItem = My.Ship.GetItemByItemDesignId(Bucket));
        Restart(game);
        Assert.Equal(Bucket, Chosen());
        // After a restart the choice could still come from memory. Closing the game and starting
        // another leaves what was stored.
        game.Game.Close();
        game = player.Start();
        game.RunUntilHome();
        Assert.Equal(Bucket, Chosen());
        // Until it is sold.
        game.Do(static () => My.Ship.GetItemByItemDesignId(Bucket)!.Quantity = 0);
        // Nobody takes the choice back here: with a quantity of 0 the property itself must give
        // null.
        Assert.Null(Chosen());

        int? Chosen() => game.Ask(static () => BattleManager.Instance.selectedBattleItem?.ItemDesignId);
    }

    private static void Restart(Bench game)
    {
        // Remembers the scene object and not its name, since the new game ends in a scene of the
        // same name. Without waiting for the old one to go, RunUntilHome could take it for the new
        // home.
        SceneObject left = game.Stage.Scenes.Active;
        game.Do(static () => GameController.ReloadGame());
        for (int i = 0; i < 100 && left.Exists(); i++) game.Run(0.1f);
        Assert.False(left.Exists());
        game.RunUntilHome();
    }
}
