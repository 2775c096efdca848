/*
 * Starts a game with a player made to order, brings it to one scene, panel or template, and saves
 * a picture of it. Run has MakePlayer prepare the records in the background while the window
 * opens, starts the game, and lets EnterScene find the way to what is wanted. Then come the steps
 * from the command line, each followed by some time for the game to run, and the drawing. A live
 * session goes on reading lines, and GoOn does the steps of each and draws again into the same
 * file. The exit code is 1 if the game's log holds an error.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Orvane.Game.Battle.Service;
using Orvane.Game.Engine.Config.Languages;
using Orvane.Game.Engine.Core.SceneRegistry;
using Orvane.Game.Engine.Menus;
using Orvane.Game.Engine.Menus.Input;
using Orvane.Game.Engine.Popups;
using Orvane.Game.Net.Account;
using Orvane.Headless;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;
using Orvane.Runtime;

namespace Orvane.Desktop.Tools;

/// <summary>Draws one scene, or any other template alone, as it stands when its opening animation has ended.</summary>
internal static class Viewer
{
    /// <summary>
    /// Seconds of the game, given to it after a step so that its animations can go on. Pointer and
    /// wheel use a tenth of it, 0.05 seconds, between two movements.
    /// </summary>
    internal const float DrawnAfter = 0.5f;
    private const float SecondsToStart = 20;
    /// <summary>
    /// Divides the two meanings of wish.Ship: 12 is still a level at home, while 13 is handed to
    /// Player.Aboard.
    /// </summary>
    private const int HighestLevel = 12;
    private const int SomeItems = 3;
    private const string Restart = "--restart";

    public static int Run(string[] arguments)
    {
        ViewerOptions wish = ViewerOptions.Read(arguments);
        // The server makes the player while the window opens. A player who comes back after days has been attacked.
        using RestartingServer? region = wish.IsRegional || wish.Days > 0 || wish.Helm != 0
            ? new(wish.IsRegional, new BattleJudge()) : null;
        // From here until the result is fetched, the player belongs to this task, and nothing else
        // may touch it.
        Task<Player> making = Task.Run(() => MakePlayer(wish, region));
        using Window window = new(wish.Name, wish.Width, wish.Height, TestServer.Shipped, isSeen: false);
        // Waiting this way throws the task's own exception, such as a LaunchException, and not an
        // AggregateException around it.
        Player player = making.GetAwaiter().GetResult();
        // Set before the game starts, so that it finds these files from the beginning. StartAnew
        // sets no new ones.
        player.Data = new MemoryFiles();
        // Somebody new, or who has to see what comes before home, goes through the game's own
        // start. The others begin aboard.
        Bench game = wish.IsNew || IsBeforeHome(wish) ? player.Start(wish.Language) : player.PlayAboard();
        if (wish is { IsRegional: true, IsNew: false }) player.FightInLeague().JoinLeague(game);
        // Who attacked meanwhile would be told over what is drawn.
        if (wish.Days > 0) game.Do(static () => UserManager.Instance.ConfirmGreeting());
        // These the game does by itself where it begins.
        game.Do(() =>
        {
            LocalizationManager.Instance.ChangeLanguage(wish.Language);
            _ = OvsInputManager.Instance;
        });
        // The stage gets the window's size before a scene is entered, so that both agree on the
        // layout.
        game.Stage.Screen = new(wish.Width, wish.Height);
        // The helm is taken from the main scene, so that is shown first.
        if (wish.Helm != 0)
        {
            game.Show(nameof(GameSceneName.MainScene));
            player.TakeHelm(game, wish.Helm);
        }
        // Taking the helm may already have led to the scene that is wanted; entering it again is
        // then left out.
        if (wish.Helm == 0 || wish.Name != game.Stage.Scenes.Active.Name) EnterScene(game, wish);
        // After the last step the game runs as long as was asked, after the others half a second.
        // With three steps that is 0.5, 0.5 and then wish.Seconds.
        for (int i = 0; i < wish.Steps.Count; i++)
        {
            wish.Steps[i](game, window);
            game.Run(i == wish.Steps.Count - 1 ? wish.Seconds : DrawnAfter);
        }
        // Without steps only a wish for more than the usual half second needs further time.
        if (wish.Steps.Count == 0 && wish.Seconds > DrawnAfter) game.Run(wish.Seconds);
        Draw(game, window, wish.File);
        // Tells of visible texts that were cut, on the error stream. They don't change the exit
        // code.
        foreach (Text text in game.Stage.Scenes.Loaded.SelectMany(static scene => scene.GetAllBelow<Text>()))
            if (text is { IsCut: true, Object.IsShown: true }) Console.Error.WriteLine($"Has no room: {text.Value}");
        // The session ends when the input does, as ReadLine then answers null.
        while (wish.IsLive && Console.ReadLine() is { } line)
        {
            // The word must open the line. It is taken out afterwards, and what follows it is
            // played in the new game.
            if (line.StartsWith(Restart, StringComparison.Ordinal)) game = StartAnew(player, wish);
            GoOn(game, window, wish, line.Replace(Restart, "", StringComparison.Ordinal));
        }

        // Lines of all levels are printed, but only an error makes the answer 1.
        foreach (LogLine line in game.Log) Console.Error.WriteLine(line);
        return game.Log.Exists(line => line.Level == LogLevel.Error) ? 1 : 0;
    }

    /// <summary>The player has closed the game, and opens it again.</summary>
    private static Bench StartAnew(Player player, ViewerOptions wish)
    {
        // The records stay as they were played, since the same player is used. The new game has a
        // stage of its own, which needs the screen's size again.
        Bench game = player.Start(wish.Language);
        game.Stage.Screen = new(wish.Width, wish.Height);
        return game;
    }

    /// <summary>
    /// Writes all that the game should find, in an order that matters: first home and memberships,
    /// then the passing of days, then possessions and progress. A wish that can't be met ends in a
    /// LaunchException.
    /// </summary>
    private static Player MakePlayer(ViewerOptions wish, RestartingServer? region)
    {
        // Somebody new stays as they are: none of the wishes below is applied.
        if (wish.IsNew) return Player.New(region);
        Player player = wish.Ship > HighestLevel ? Player.Aboard(wish.Ship)
            : Player.AtHome(wish.Ship, region, wish.IsAdmiral ? RoomType.Council : null);
        // At the helm an admiral founds the starbase, and anybody else joins one. Without a helm
        // an admiral only founds a fleet, and a refusal ends the run with its reason.
        if (wish.Helm != 0 && wish.IsAdmiral) player.FoundStarbase("The Wet Paint");
        else if (wish.Helm != 0) player.JoinStarbase();
        else if (wish.IsAdmiral && player.Found("The Wet Paint").Refusal() is { } refusal)
            throw new LaunchException(refusal);
        if (wish.IsRegional) player.BeginFirstWeek();
        // Only who was there before has a part in what ends meanwhile.
        if (wish.Days > 0) player.Ask("/MessageService/ListImportantMessagesForUser");
        // With 0 days the clock stays where it is. The request above has to come first, while the
        // player still lives in the time before.
        player.Clock.Move(TimeSpan.FromDays(wish.Days));
        // By then they have seen the map.
        if (wish.Days > 0) player.ExploreAll();
        int ship = player.Get<OvShip>().ShipId;
        foreach (int design in wish.Items) player.Save(new OvMainItem { ItemDesignId = design, Quantity = SomeItems, ShipId = ship });
        foreach (int design in wish.Researches)
            player.Save(new OvResearch { ResearchDesignId = design, ShipId = ship, ResearchState = ResearchState.Completed });
        // A crew level of 0 leaves everybody as they are. Xp is read from MinXP after Level is
        // set, so these two lines must keep their order.
        if (wish.CrewLevel > 0) player.Do(own =>
        {
            foreach (OvMainCharacter member in own.All<OvMainCharacter>())
            {
                member.Level = wish.CrewLevel;
                member.Xp = member.MinXP;
                own.Save(member);
            }
        });
        if (wish.SeasonPoints > 0) player.GiveSeason(wish.SeasonPoints, wish.HasPremiumPass);
        // Trophies are only ever raised: with 300 held, a wish for 200 leaves 300, and one for 500
        // gives 500.
        player.Change<OvUser>(user =>
        {
            user.LanguageKey = wish.Language;
            user.Trophy = Math.Max(user.Trophy, wish.Trophies);
        });
        // These two scenes show prizes, so some must have been won beforehand.
        if (wish.Name is nameof(GameSceneName.CrateRewardScene) or nameof(GameSceneName.RewardCollectionScene)) player.WinPrizes();
        // Mission 0 means that none is wanted. An unknown number is caught here, before the player
        // is made ready for it.
        if (wish.Mission != 0 && player.See(own => own.World.Find<MissionDesign>(wish.Mission)) == null)
            throw new LaunchException($"There is no mission {wish.Mission}.");
        return player.ReadyFor(wish.Mission);
    }

    /// <summary>Only who really comes back is told there what has happened meanwhile, and by whom.</summary>
    private static bool IsBeforeHome(ViewerOptions wish) => wish.Name == nameof(GameSceneName.TournamentRewardScene);

    /// <summary>Scenes that need something to show get it on the way there.</summary>
    private static void EnterScene(Bench game, ViewerOptions wish)
    {
        // The game's own start may have brought somebody new to the wanted scene already.
        if (wish.IsNew && wish.Name == game.Stage.Scenes.Active.Name) return;
        if (IsBeforeHome(wish))
        {
            // The game is left to get there by itself, and only receives the time for it.
            game.Run(SecondsToStart);
            return;
        }
        // What is watched was fought at home.
        if (wish is { League: > 0, IsReplay: false })
        {
            // A league battle ends the way here. For anything else the league is only the place to
            // start from, and the choices below go on.
            game.GoToLeague((ChinaLeagueGameType)wish.League);
            if (wish.Name == nameof(GameSceneName.BattleScene))
            {
                game.GoToLeagueBattle((ChinaLeagueGameType)wish.League);
                return;
            }
        }
        // The order of the cases counts. Battle, story and adventure also end with "Scene", but
        // need a fight or a mission first, so they stand before the general case. What is neither
        // scene nor panel is opened as a template alone.
        if (wish.IsReplay) game.GoToReplay();
        else if (wish.Name == nameof(GameSceneName.BattleScene)) game.GoToBattle();
        else if (wish.Name == nameof(GameSceneName.StoryScene)) game.GoToMission(wish.Mission);
        else if (wish.Name == nameof(GameSceneName.AdventureScene) && wish.MissionEvent != 0)
            game.GoToGroundBattle(wish.Mission, wish.MissionEvent);
        else if (game.IsPanel(wish.Name)) OpenPanel(game, wish);
        else if (wish.League > 0 && wish.Name == nameof(GameSceneName.LeagueMainScene)) game.Run(DrawnAfter);
        else if (wish.Name.EndsWith("Scene", StringComparison.Ordinal)) game.Show(wish.Name);
        else OpenAlone(game, wish.Name);
    }

    /// <summary>A row or a card shows a record, and has none here.</summary>
    private static void OpenAlone(Bench game, string name)
    {
        // Only the two kinds of exception that a missing record brings are turned into advice;
        // others go on to the caller.
        try
        {
            game.Open(name);
        }
        catch (Exception fault) when (fault is NullReferenceException or ArgumentException)
        {
            // Looks for templates that use the name, as an element or at the start of a quoted
            // value. For "Row" both <Row and "Row" are found, but <RowList isn't, since \b wants
            // the word to end. The template's own file is left out.
            IEnumerable<string> users = Directory
                .EnumerateFiles(Path.Combine(TestServer.Content, "templates"), "*.xml", SearchOption.AllDirectories)
                .Where(file => Regex.IsMatch(File.ReadAllText(file), $"""["<]{name}\b"""))
                .Select(static file => Path.GetFileNameWithoutExtension(file)).Where(user => user != name).Order(StringComparer.Ordinal);
            throw new LaunchException(
                $"{name} shows something of its owner's, and nothing alone. It stands in: {string.Join(", ", users)}");
        }
    }

    /// <summary>A player who comes back after days is greeted first.</summary>
    private static void OpenPanel(Bench game, ViewerOptions wish)
    {
        // In a league the player stays where EnterScene has brought them.
        if (wish is { Days: > 0, League: 0 }) game.Show(nameof(GameSceneName.MainScene));
        // Three times the game gets a second to bring up a greeting, and then alerts and panels
        // are closed. This has to be over before the wanted panel opens, or it would be closed as
        // well.
        for (int greetings = wish.Days > 0 ? 3 : 0; greetings > 0; greetings--)
        {
            game.Run(1);
            game.Do(AlertController.HideRewardsAlert);
            game.Do(MenuPanelController.CloseAllMenuPanels);
        }
        game.ShowPanel(wish.Name);
    }

    /// <summary>Does one line of the player's. A mistake must not end what was played so far.</summary>
    private static void GoOn(Bench game, Window window, ViewerOptions wish, string line)
    {
        // Steps done before a mistake keep their effect, but the picture isn't drawn again.
        // Exceptions of other kinds still end the session.
        try
        {
            foreach (Action<Bench, Window> step in wish.ReadSteps(line)) step(game, window);
            Draw(game, window, wish.File);
            Console.WriteLine($"Drawn: {line}");
        }
        catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException or BenchException or LaunchException)
        {
            Console.WriteLine(fault.Message);
        }
    }

    internal static void Draw(Bench game, Window window, string file)
    {
        // Drawn at least once, and again for as long as something is loading, so that the saved
        // picture isn't taken too early.
        do window.Show(game.Stage);
        while (window.IsLoading);
        window.SavePicture(file);
    }

    /// <summary>
    /// Takes either a point or the name of an item. "120x45.5" is a point, with a dot for decimals
    /// in any culture. "Box" also splits at its x, but "Bo" is no number, so it is clicked by name,
    /// and isHeld then plays no part.
    /// </summary>
    internal static void Click(Bench game, string item, bool isHeld)
    {
        if (item.Split('x') is not [var across, var down] || !float.TryParse(across, CultureInfo.InvariantCulture, out float x)
            || !float.TryParse(down, CultureInfo.InvariantCulture, out float y))
        {
            game.Click(item);
            return;
        }
        game.AwaitHearing();
        // A click is up, down, up at the same point. Holding first moves there with the button as
        // it was, then presses and leaves it down, so that a second held point drags from the
        // first.
        foreach (bool isDown in isHeld ? [game.Stage.Pointer.IsDown(), true] : new[] { false, true, false })
        {
            game.Stage.Pointer.Set(new(x, y), isDown);
            game.Run(DrawnAfter / 10);
        }
    }

    /// <summary>
    /// Changes the game's screen only, then gives the layout half a second to follow.
    /// </summary>
    internal static void Resize(Bench game, int width, int height)
    {
        game.Stage.Screen = new(width, height);
        game.Run(DrawnAfter);
    }

    /// <summary>
    /// Puts the whole text in at once, in place of what stood there, and not key by key.
    /// </summary>
    internal static void Type(Bench game, string field, string text) =>
        (game.Named(field).Get<TextField>() ?? throw new BenchException($"'{field}' is no field.")).Value = text;

    /// <summary>Notch by notch, as a hand does.</summary>
    internal static void TurnWheel(Bench game, float notches)
    {
        // For -2.5 the wheel turns by -1, -1 and -0.5, with the pointer in the middle of the
        // screen. 0 does nothing.
        for (float left = Math.Abs(notches); left > 0; left--)
        {
            game.Stage.Pointer.Set(new(game.Stage.Screen.Width / 2f, game.Stage.Screen.Height / 2f), isDown: false,
                Math.Min(1, left) * Math.Sign(notches));
            game.Run(DrawnAfter / 10);
        }
    }
}
