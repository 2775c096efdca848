using Orvane.Desktop;
using Orvane.Desktop.Tools;
using Orvane.Game;
using Orvane.Game.Engine.Config;
using Orvane.Game.Engine.Popups;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Startup;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Account;
using Orvane.Runtime;

try
{
    return args switch
    {
        ["--help" or "-h"] => Explain(Options.Usage),
        ["view", "--help" or "-h"] => Explain(ViewerOptions.Usage),
        ["fight", "--help" or "-h"] => Explain(Fight.Usage),
        ["roam", "--help" or "-h"] => Explain(Roaming.Usage),
        ["days", "--help" or "-h"] => Explain(CaptainsDays.Usage),
        ["road", "--help" or "-h"] => Explain(Road.Usage),
        ["listen", "--help" or "-h"] => Explain(Listener.Usage),
        ["view", .. var wish] => Viewer.Run(wish),
        ["measure"] => Measurement.Run(),
        ["footprint"] => Footprint.Run(),
        ["crowd"] => Crowd.Run(),
        ["year", .. var wish] => Year.Run(wish),
        ["fight", .. var wish] => Fight.Run(wish),
        ["roam", .. var wish] => Roaming.Run(wish),
        ["days", .. var wish] => CaptainsDays.Run(wish),
        ["road", .. var wish] => Road.Run(wish),
        ["listen", .. var wish] => Listener.Run(wish),
        _ => Play(Options.Read(args)),
    };
}
catch (Exception refusal) when (refusal is LaunchException or ServerException or TemplateException or BenchException)
{
    Console.Error.WriteLine(refusal.Message);
    // Who clicks on the game or on a link sees no console, and on Windows there may be none. What is played by command waits for no click.
    if (!Window.HasOpened && !args.Contains("--until")
        && (Array.TrueForAll(args, Options.IsLink) || Console.OpenStandardError() == Stream.Null)) Notice.ShowPlainly(refusal.Message);
    return 2;
}

static int Explain(string usage)
{
    Console.WriteLine(usage);
    return 0;
}

// Nothing is awaited here: after an await this would go on on another thread, to which the window's pictures don't belong.
static int Play(Options options)
{
    const double SecondsBetweenLooks = 0.5;
    Console.SetOut(new Terminal(Console.Out));
    Console.SetError(new Terminal(Console.Error));
    DiskFiles content = new(Path.Combine(AppContext.BaseDirectory, "content"));
    if (!content.Exists("art/index.json"))
        throw new LaunchException("The game's pictures and texts are missing: the folder 'content' belongs beside the program, in {0}.",
            AppContext.BaseDirectory);
    using DataFolder? folder = Hold(options, content);
    if (folder == null) return 0;
    using LogBook log = new(folder.Path, Console.Error);
    using Ending ending = new();
    DiskFiles data = new(folder.Path);
    Prefs prefs = new(data, log.Warn);

    // The server starts while the window opens.
    using ServerHandle server = new(options, folder.Path, prefs, log);
    using Window window = new("Orvane", prefs, content);
    using Speaker speaker = new(log.Warn);
    Platform platform = new(content, data, prefs, speaker, window.Fonts, window.Display, new Computer(log.Warn));
    AppDomain.CurrentDomain.UnhandledException += (_, fault) => log.Error(fault.ExceptionObject.ToString()!);
    TaskScheduler.UnobservedTaskException += (_, fault) => log.Error(fault.Exception.ToString());
    Rescue rescue = new(question => options.Until == null ? question.Ask(Begin(platform, log), window, ending) : null);
    string address = rescue.Find(server);
    // The server's file may come from another folder: then the key that lies here opens nothing.
    bool isKnown = DeviceKeyHelper.OpensNothing(platform.Keys) || server.Knows(DeviceKeyHelper.FindOwnKey(platform));
    OvUser[] captains = isKnown && !platform.Keys.IsLost ? [] : server.FindPlayers();
    if (rescue.MissKeys(platform, [.. captains.Select(static captain => captain.Name)]) is { } known)
        server.Admit(captains[known], DeviceKeyHelper.MakeOwnKey(platform));

    GameRun game = Begin(platform, log);
    Deployment site = Deployment.At(address, options.IsRegional) with
    {
        Name = server.Name,
        ProgressFolder = server.Name.Length == 0 ? folder.Path : "",
        Guests = server.FindGuests,
    };
    game.Do(() => Configuration.Begin(options.Channel is { } channel ? site with { Channel = channel } : site));
    if (options.Link is { } link) game.Do(() => DeepLinkManager.Instance.OnDeepLinkActivated(link));
    // A game that is played by command has agreed to everything.
    SceneLoad title = game.Stage.Scenes.Load(options is { IsRegional: true, Until: null } ? "StartingScene" : "LoadingScene");

    Goal goal = new(options.Until, options.Picture == null ? 0 : 1);
    double sinceLook = 0;
    Action playOnWhileHeld = () =>
    {
        window.BeginFrame(game.Stage);
        PlayOn();
    };
    while (!(window.IsClosed && MayClose(game)) && !ending.IsAsked && !game.IsEnding && !goal.IsReached(game.Stage) && title.Error == null
        && !(options.Until != null && log.HasErrors))
    {
        window.ReadInput(game, playOnWhileHeld);
        PlayOn();
    }
    if (options.Picture is { } picture) window.SavePicture(picture);
    game.Do(() =>
    {
        Configuration.Instance.KeepWindow();
        // Aboard the starbase the account is the fleet's.
        folder.Sign((UserManager.OriginalOvUser ?? My.User).Name);
    });
    game.Close();
    prefs.Save();
    return log.HasErrors ? 1 : 0;

    void PlayOn()
    {
        server.HandOutLetters(game);
        // The disk isn't asked in each frame.
        if ((sinceLook += window.FrameSeconds) > SecondsBetweenLooks)
        {
            sinceLook = 0;
            if (folder.TakeLink() is { } opened) game.Do(() => DeepLinkManager.Instance.OnDeepLinkActivated(opened));
        }
        game.Tick(window.FrameSeconds, window.IsSeen);
        speaker.Update();
        window.Show(game.Stage);
    }
}

// Null when another game has the data and was handed the link, or a guest has changed their mind.
static DataFolder? Hold(Options options, IFiles content)
{
    try
    {
        return options.Server == null ? DataFolder.Open(DataFolder.Usual) : DataFolder.OpenForGuest(DataFolder.Usual, Ask);
    }
    catch (DataFolder.TakenException) when (options is { Server: null, Link: not null })
    {
        DataFolder.LeaveLink(DataFolder.Usual, options.Link);
        Console.WriteLine("The game is running already and follows the link.");
        return null;
    }
    catch (LaunchException refusal) when (options.Until == null)
    {
        Notice.Show(refusal, content);
        throw;
    }

    // A game that is played by command is the first guest's.
    int? Ask(string[] guests) => options.Until != null ? 0
        : Notice.Ask(new("Who are you?", "These captains have played here as guests.", "Somebody new") { Names = guests }, content);
}

static bool MayClose(GameRun game)
{
    bool may = true;
    game.Do(() => may = AlertController.LetsWindowClose());
    return may;
}

static GameRun Begin(Platform platform, LogBook log)
{
    GameRun game = new(platform, typeof(Configuration).Assembly) { Entering = GameLookups.Enter };
    game.Log.Written += log.Write;
    game.Stage.OnError = game.Log.Error;
    return game;
}
