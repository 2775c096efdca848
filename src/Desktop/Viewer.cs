/*
 * Takes a command line all the way to a picture file. Run reads settings and a list of actions,
 * lets a player be made in the background while the window opens, and fills that player's records
 * before PlayAboard gives the running game. Then it goes to the wanted scene or panel, plays the
 * actions in order and calls Draw. Click and TurnWheel share the pointer of the game's Stage,
 * whose state lasts from one action to the next; dragging depends on that.
 */
using Orvane.Game.Engine.Config.Languages;
using Orvane.Game.Engine.Core.SceneRegistry;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.League;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;
using Orvane.Runtime;
using System.Globalization;

namespace Orvane.Desktop;

/// <summary>Draws one scene, or any other template alone, as it stands when its opening animation has ended.</summary>
internal static class Viewer
{
    /// <summary>
    /// Becomes the message of the LaunchException for whatever Run can't read. A new option needs a
    /// line here and an arm in the switch below, and one without a value also a place in the test
    /// that moves on.
    /// </summary>
    private const string Usage = """
        Usage: tools/view NAME [FILE]
          --size 1920x1080   another size of the screen
          --click OBJECT     clicks on something first, or on a place such as 640x360; can stand several times
          --hold PLACE       presses there and holds; the next one drags there
          --shot FILE        draws what is seen at its place among the clicks, too
          --wheel NOTCHES    turns the wheel in the middle of the screen, at its place among the clicks
          --ship NUMBER      the player has a ship of that level, or from 101 on that one of assets/designs/Ships.xml
          --item NUMBER      the player has some of that item of assets/designs/ItemDesigns.xml; can stand several times
          --research NUMBER  the player has finished that research of assets/designs/ResearchDesigns.xml; can stand several times
          --days NUMBER      so many days later
          --language de      in that language
          --fleet            the player leads a fleet, to which others come within the next days
          --season 120       the player has so many points of the season; with 120+ also its premium pass
          --regional         of the regional edition; the player is new there, but has joined its league and fought there
          --league 1         the same, in the league's home: 1 for the ladder, 2 for the brawl
          --replay           of the battle scene: a battle that the player watches
          --mission 104      of the story scene: that mission; with an event such as 104:10403, of the scene where crew fight
          --after SECONDS    lets so much time pass at the end; without it, until all that moves has arrived
        """;

    /// <summary>
    /// Seconds of game time after each action but the last, and after that one too unless --after
    /// says otherwise. Pointer states get a tenth of it.
    /// </summary>
    private const float DrawnAfter = 0.5f;
    /// <summary>
    /// Up to here --ship is a level for Player.AtHome; anything higher goes to Player.Aboard
    /// instead.
    /// </summary>
    private const int HighestLevel = 12;
    private const int SomeItems = 3;

    public static int Run(string[] arguments)
    {
        List<string> names = [];
        List<Action<Bench, Window>> clicks = [];
        int width = 1280, height = 720, ship = 3, days = 0, mission = 1, missionEvent = 0, league = 0;
        List<int> items = [], researches = [];
        float seconds = DrawnAfter;
        bool isReplay = false, isAdmiral = false, isRegional = false;
        // Kept as text because the plus at its end is needed again after parsing. The plain "0"
        // means that no season was asked for, while 0+ still gives the pass.
        string season = "0", language = "en";
        for (ReadOnlySpan<string> left = arguments; !left.IsEmpty;)
        {
            // Each arm stores what it reads and tells whether that worked. An option whose value
            // is missing matches none of the longer patterns and falls to the arm for names, which
            // refuses the dash, so it ends in the usage like an unknown one.
            bool isRead = left switch
            {
                ["--size", var size, ..] => size.Split('x') is [var across, var down] && int.TryParse(across, out width) && int.TryParse(down, out height),
                ["--after", var time, ..] => float.TryParse(time, NumberStyles.Float, CultureInfo.InvariantCulture, out seconds),
                ["--ship", var number, ..] => int.TryParse(number, CultureInfo.InvariantCulture, out ship),
                ["--item", var number, ..] => int.TryParse(number, CultureInfo.InvariantCulture, out int design) && Add(items, design),
                ["--research", var number, ..] => int.TryParse(number, CultureInfo.InvariantCulture, out int known) && Add(researches, known),
                ["--days", var number, ..] => int.TryParse(number, CultureInfo.InvariantCulture, out days),
                ["--season", var points, ..] => int.TryParse((season = points).TrimEnd('+'), CultureInfo.InvariantCulture, out _),
                ["--language", var key, ..] => (language = key).Length > 0,
                ["--replay", ..] => isReplay = true,
                ["--fleet", ..] => isAdmiral = true,
                ["--regional", ..] => isRegional = true,
                ["--league", var number, ..] => isRegional = int.TryParse(number, CultureInfo.InvariantCulture, out league),
                ["--mission", var numbers, ..] => int.TryParse(numbers.Split(':')[0], CultureInfo.InvariantCulture, out mission) && (!numbers.Contains(':') || int.TryParse(numbers.Split(':')[1], CultureInfo.InvariantCulture, out missionEvent)),
                ["--click", var item, ..] => Add(clicks, (game, _) => Click(game, item, false)),
                ["--hold", var place, ..] => Add(clicks, (game, _) => Click(game, place, true)),
                ["--shot", var picture, ..] => Add(clicks, (game, window) => Draw(game, window, picture)),
                ["--wheel", var notches, ..] => float.TryParse(notches, CultureInfo.InvariantCulture, out float turn) && Add(clicks, (game, _) => TurnWheel(game, turn)),
                [var name, ..] => !name.StartsWith('-') && Add(names, name),
                [] => false,
            };
            if (!isRead) throw new LaunchException(Usage);
            // Names and the three flags take up one argument, everything else two. A flag missing
            // from this test would swallow the argument after it.
            left = left[(left[0].StartsWith('-') && left[0] is not ("--replay" or "--fleet" or "--regional") ? 2 : 1)..];
        }
        if (names.Count is not (1 or 2)) throw new LaunchException(Usage);
        string file = names.Count == 2 ? names[1] : $"shots/{names[0]}.png";

        // The server makes the player while the window opens.
        using RestartingServer? region = isRegional ? new(isRegional: true) : null;
        // Runs beside the opening of the window to save time. Without --regional the server passed
        // on is null.
        Task<Player> player = Task.Run(() => ship <= HighestLevel ? Player.AtHome(ship, region) : Player.Aboard(ship));
        using Window window = new(names[0], width, height, new DiskFiles(TestServer.Content), waitsForScreen: false);
        // GetResult waits for the player and throws the original exception if making one failed,
        // where Result would wrap it in an AggregateException. After these calls the task has
        // ended, so the plain Result below no longer waits.
        if (isAdmiral) player.GetAwaiter().GetResult().Found("The Wet Paint");
        if (isRegional) player.GetAwaiter().GetResult().BeginFirstWeek();
        // Comes after the fleet is founded and the first week begun, so that the days asked for
        // pass for them too.
        player.GetAwaiter().GetResult().Clock.Move(TimeSpan.FromDays(days));
        foreach (int design in items) player.Result.Save(new OvMainItem { ItemDesignId = design, Quantity = SomeItems, ShipId = player.Result.Get<OvShip>().ShipId });
        foreach (int design in researches) player.Result.Save(new OvResearch { ResearchDesignId = design, ShipId = player.Result.Get<OvShip>().ShipId, ResearchState = ResearchState.Completed });
        // 120+ gives 120 points and true for the pass.
        if (season != "0") player.Result.GiveSeason(int.Parse(season.TrimEnd('+'), CultureInfo.InvariantCulture), season.EndsWith('+'));
        OvUser user = player.Result.Get<OvUser>();
        user.LanguageKey = language;
        player.Result.Save(user);
        Bench game = player.Result.ReadyFor(mission).PlayAboard();
        if (isRegional) player.Result.FightInLeague().JoinLeague(game);
        // Matches the window's size; TurnWheel also takes the middle of the screen from here.
        game.Stage.Screen = new(width, height);
        if (league > 0) game.GoToLeague((ChinaLeagueGameType)league);
        // The first match wins: --replay goes before the name, though the name still decides the
        // default file. AdventureScene without an event is treated like any other name. The
        // league's home was already opened above, so it only gets time to run.
        if (isReplay) game.GoToReplay();
        else if (names[0] == nameof(GameSceneName.BattleScene)) game.GoToBattle();
        else if (names[0] == nameof(GameSceneName.StoryScene)) game.GoToMission(mission);
        else if (names[0] == nameof(GameSceneName.AdventureScene) && missionEvent != 0) game.GoToGroundBattle(mission, missionEvent);
        else if (game.IsPanel(names[0])) game.ShowPanel(names[0]);
        else if (league > 0 && names[0] == nameof(GameSceneName.LeagueMainScene)) game.Run(DrawnAfter);
        else game.Show(names[0]);
        // With two clicks and --after 3, the game runs 0.5 seconds after the first and 3 after the
        // second.
        for (int i = 0; i < clicks.Count; i++)
        {
            clicks[i](game, window);
            game.Run(i == clicks.Count - 1 ? seconds : DrawnAfter);
        }
        // Without actions the loop never used the time from --after, so it passes here, unless it
        // is no longer than the usual half second.
        if (clicks.Count == 0 && seconds > DrawnAfter) game.Run(seconds);
        Draw(game, window, file);

        foreach (LogLine line in game.Log) Console.Error.WriteLine(line);
        // An error in the game's log makes the result 1, but the picture has been written by then.
        return game.Log.Exists(line => line.Level == LogLevel.Error) ? 1 : 0;
    }

    private static void Draw(Bench game, Window window, string file)
    {
        // Shows the stage at least once and again while the window is loading, so the picture is
        // taken from a finished one. The game isn't run in between, so its time stands still.
        do window.Show(game.Stage);
        while (window.IsLoading);
        Window.SavePicture(file);
    }

    private static void Click(Bench game, string item, bool isHeld)
    {
        // Only two numbers around an x make a place. Galaxy splits into Gala and y, which aren't
        // numbers, so it goes to the game as a name; isHeld has no effect there.
        if (item.Split('x') is not [var across, var down] || !float.TryParse(across, CultureInfo.InvariantCulture, out float x) || !float.TryParse(down, CultureInfo.InvariantCulture, out float y))
        {
            game.Click(item);
            return;
        }
        // A click arrives with the button up, presses and releases. A hold starts with the button
        // as it is and leaves it down: the first one presses, and a second one moves there still
        // pressed, which drags. A later click on a place lets go at its own position.
        foreach (bool isDown in isHeld ? [game.Stage.Pointer.IsDown(), true] : (bool[])[false, true, false])
        {
            game.Stage.Pointer.Set(new(x, y), isDown);
            game.Run(DrawnAfter / 10);
        }
    }

    /// <summary>Notch by notch, as a hand does.</summary>
    private static void TurnWheel(Bench game, float notches)
    {
        // Whole notches first, then the rest: -2.5 turns by -1, -1 and -0.5, and 0 does nothing.
        // Each turn sets the button up, which also ends a hold.
        for (float left = Math.Abs(notches); left > 0; left--)
        {
            game.Stage.Pointer.Set(new(game.Stage.Screen.Width / 2f, game.Stage.Screen.Height / 2f), false, Math.Min(1, left) * Math.Sign(notches));
            game.Run(DrawnAfter / 10);
        }
    }

    /// <summary>
    /// Returns true so that adding can be the last part of a condition in the arms of Run's switch.
    /// </summary>
    private static bool Add<T>(List<T> list, T item)
    {
        list.Add(item);
        return true;
    }
}
