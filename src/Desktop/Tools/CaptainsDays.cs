using Orvane.Game.Battle.Service;
using Orvane.Game.Engine.Menus;
using Orvane.Game.Engine.Popups;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Scene;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Shared.Enums;
using Orvane.Runtime;
using Player = Orvane.Headless.Player;

namespace Orvane.Desktop.Tools;

/// <summary>
/// Plays a captain's days through the game: some errands each, in the midst of one of which the window is closed. In the evening
/// everything is added up, and what doesn't come out even is told.
/// </summary>
internal sealed class CaptainsDays(Player player, Random dice)
{
    public const string Usage = """
        tools/days [--days N] [--seed S] [--level L]
          sixty days of a captain whose ship has that level, from 1 to 10
        """;

    private const int ErrandsADay = 8, MostClicks = 30, LongestWay = 40, MostSteps = 400;
    private const float Pause = 2, BattlePause = 20;

    /// <summary>One comes each night.</summary>
    private const int Parcel = 3711;

    private readonly Evening evening = new(player);
    private Bench game = null!;

    /// <summary>So many clicks later the window closes; below 1 it has been closed today.</summary>
    private int clicksLeft;

    public static int Run(string[] wish)
    {
        Dictionary<string, int> numbers = NumberOptions.Read(wish, Usage, new() { ["--days"] = 60, ["--seed"] = 1, ["--level"] = 4 });
        using RestartingServer server = new(judge: new BattleJudge(), battleLuck: new(numbers["--seed"]));
        Player player = Player.AtHome(numbers["--level"], server);
        // A letter waits for whoever knows its word.
        player.Ask("/UserService/RedeemCode", ("code", "DEARORVANE"));
        CaptainsDays days = new(player, new(numbers["--seed"]));
        int faults = 0;
        for (int day = 1; day <= numbers["--days"]; day++)
        {
            (string sum, string[] wrong) = days.Play();
            Console.WriteLine($"Day {day}: {sum}");
            foreach (string fault in wrong) Console.WriteLine($"  {fault}");
            faults += wrong.Length;
        }
        Console.WriteLine($"{numbers["--days"]} days, {faults} faults.");
        return faults == 0 ? 0 : 1;
    }

    private (string Sum, string[] Faults) Play()
    {
        player.Do(static own => own.Receive(new(CurrencyType.Item, 1, Parcel), Rest.Comes));
        game = player.Start();
        GoHome();
        evening.Open();
        clicksLeft = dice.Next(1, MostClicks);
        for (int errand = 0; errand < ErrandsADay; errand++)
            try
            {
                GoHome();
                Errands errands = new(game, dice, _ => Click());
                if (errand % 2 == 0) errands.Earn();
                else errands.GoOnOne();
            }
            catch (WindowClosedException)
            {
                game = player.Start();
            }
            catch (BenchException)
            {
                // Home was built anew on the way.
            }
        GoHome();
        (string, string[]) day = evening.Close();
        player.Clock.Move(player.Now.Date.AddDays(1).AddHours(8) - player.Now);
        return day;
    }

    private void Click()
    {
        evening.Look(game);
        if (--clicksLeft == 0) throw new WindowClosedException();
    }

    /// <summary>Out of menus, stories and battles. Where there is no way, the game starts anew.</summary>
    private void GoHome()
    {
        for (int steps = 1; ; steps++)
        {
            evening.Look(game);
            bool isHome = game.IsHome;
            if (isHome && game.Ask(IsFree)) return;
            if (isHome)
            {
                game.Press(Key.Escape);
                // What was won goes by its button alone.
                game.Do(AlertController.HideRewardsAlert);
            }
            else ClickOnSomething();
            game.Run(isHome ? Pause : BattlePause);
            if (steps % LongestWay == 0) game = player.Start();
            if (steps > MostSteps) throw new TimeoutException($"There is no way home from {game.Stage.Scenes.Active.Name}.");
        }
    }

    private static bool IsFree() => MenuPanelController.GetVisibleMenuPanel() == null && !AlertController.CoversScreen
        && GalaxyTransitionController.Instance is not { IsGalaxyMapVisible: true };

    /// <summary>A choice, a command, or what leads on.</summary>
    private void ClickOnSomething()
    {
        Control[] offers = [.. game.Stage.FindAll<Control>().Where(control => control.IsUsable && game.IsWithinReach(control.Object))];
        if (offers.Length > 0) new Hands(game).ClickAt(Hands.MiddleOf(offers[dice.Next(offers.Length)].Object));
    }

    /// <summary>The player has had enough for now.</summary>
    private sealed class WindowClosedException : Exception;
}
