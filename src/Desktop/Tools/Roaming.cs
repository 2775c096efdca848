/*
 * Plays one seeded game on a local server and tells how it went. Run turns the options into
 * numbers, sets up the server and the player, and then has a Roamer take as many steps as --clicks
 * says. What the player owns is written before the game starts, by Run and the two Enrich methods,
 * while Begin brings a player above level 0 to the first scene. The exit code is 0 when the Roamer
 * counted no faults, and 1 otherwise.
 */
using Orvane.Game.Battle.Service;
using Orvane.Game.Engine.Config.Languages;
using Orvane.Game.Engine.Menus.Input;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Headless;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Desktop.Tools;

/// <summary>Lets a <see cref="Roamer"/> play as somebody whom the command describes, and tells what it found.</summary>
internal static class Roaming
{
    public const string Usage = """
        tools/roam [--seed S] [--level L] [--clicks N] [--fleet 1] [--regional 1] [--league 1] [--helm R] [--german 1] [--rich 1]
            [--unused 1]
          levels go from 1 to 10, in a fleet from 3; 0 is somebody new; leagues are 1, the ladder, and 2, the brawl;
          ranks at the helm of the fleet's starbase go from 3, the Lieutenant, to 7, the Fleet Admiral;
          the rich have some of everything, most researches, a crew of veterans, and have been everywhere
          unused lists the panels that never opened and the requests that were never sent
        """;

    /// <summary>
    /// Purse is set as the credits in Begin, the other two serve Enrich. Trophies grow with the
    /// ship's level: at level 5 they are 5 times 500, which is 2,500.
    /// </summary>
    private const int Purse = 20_000, SomeItems = 5, TrophiesOfLevel = 500;

    public static int Run(string[] wish)
    {
        // Switches are numbers too: whatever isn't 0 turns them on.
        Dictionary<string, int> numbers = NumberOptions.Read(wish, Usage, new()
        {
            ["--seed"] = 1, ["--level"] = 5, ["--clicks"] = 3000, ["--fleet"] = 0, ["--regional"] = 0, ["--league"] = 0, ["--helm"] = 0,
            ["--german"] = 0, ["--rich"] = 0, ["--unused"] = 0,
        });
        using RestartingServer server = new(isRegional: numbers["--regional"] + numbers["--league"] != 0, new BattleJudge(),
            battleLuck: new(numbers["--seed"]));
        string language = numbers["--german"] != 0 ? "de" : "en";
        int level = numbers["--level"];
        // Fleets are founded in an embassy.
        RoomType? embassy = numbers["--fleet"] + numbers["--helm"] != 0 ? RoomType.Council : null;
        // Level 0 is somebody new, who gets no embassy. Such a player is also neither enriched nor
        // sent through Begin, so --rich and --fleet change nothing for them.
        Player player = level == 0 ? Player.New(server) : Player.AtHome(level, server, embassy);
        if (numbers["--rich"] != 0 && level != 0) Enrich(player);
        // Everybody's ship is called like its captain. The tables' names are told in the reader's language.
        if (level != 0) player.Change<OvShip>(ship => ship.ShipName = player.Get<OvUser>().Name);
        // The option's number is taken as the enum's value. With 0 no starbase is founded here.
        AllianceMembership helm = (AllianceMembership)numbers["--helm"];
        if (helm != 0) player.FoundStarbase("The Wet Paint");
        Bench game = level == 0 ? player.Start(language)
            : Begin(player, language, numbers["--fleet"] != 0, (ChinaLeagueGameType)numbers["--league"]);
        // The seed that rules the luck of the server's battles rules the Roamer as well, so one
        // number stands for both.
        Roamer roamer = new(numbers["--seed"], game, player, server, language, helm, (ChinaLeagueGameType)numbers["--league"]);
        for (int i = 0; i < numbers["--clicks"]; i++) roamer.Step();
        if (numbers["--unused"] != 0)
        {
            // Panels are listed by what is left of all names once the opened ones are taken away.
            // The requests below are sorted by ordinal value, so that their order doesn't depend
            // on the machine's culture.
            foreach (string panel in PanelNames.All.Except(roamer.Opened)) Console.WriteLine($"Never opened: {panel}");
            foreach (string path in server.Unasked.Order(StringComparer.Ordinal)) Console.WriteLine($"Never asked: {path}");
        }
        // A battle that was begun and left has no end frame above 0, and isn't counted.
        int battles = player.All<OvBattle>().Count(static battle => battle.ClientEndFrame > 0);
        Console.WriteLine($"{roamer.ThingsUsed} things used, {battles} battles ended, {roamer.Faults} faults.");
        return roamer.Faults == 0 ? 0 : 1;
    }

    /// <summary>
    /// The name passed to Do is the other overload, chosen because it takes the server's own
    /// player. The work there is done on the server's records and not through requests.
    /// </summary>
    private static void Enrich(Player player)
    {
        player.ExploreAll();
        player.Do(Enrich);
    }

    private static void Enrich(LocalServer.Player own)
    {
        // Everything saved below belongs to this ship.
        int ship = own.Ship.ShipId;
        // Researches that make better ammunition change what is in store: those are left to the player.
        IReadOnlyCollection<ItemDesign> items = [.. own.World.Tables.All<ItemDesign>()];
        // A research is given only when it isn't held yet and no item names it as required. If
        // item A requires research 7, then 7 is left out.
        foreach (ResearchDesign design in own.World.Tables.All<ResearchDesign>()
            .Where(design => !own.All<OvResearch>().Exists(held => held.ResearchDesignId == design.ResearchDesignId)
                && items.All(item => item.RequiredResearchDesignId != design.ResearchDesignId)))
            own.Save(new OvResearch { ResearchDesignId = design.ResearchDesignId, ShipId = ship, ResearchState = ResearchState.Completed });
        // Only things that need no research are given, five of each. What the player already holds
        // keeps its quantity.
        foreach (ItemDesign design in items
            .Where(design => design.RequiredResearchDesignId == 0
                && !own.All<OvMainItem>().Exists(held => held.ItemDesignId == design.ItemDesignId)))
            own.Save(new OvMainItem { ItemDesignId = design.ItemDesignId, Quantity = SomeItems, ShipId = ship });
        foreach (OvMainCharacter member in own.All<OvMainCharacter>())
        {
            member.Level = CrewLevels.Highest;
            own.Save(member);
        }
        // By them the server finds captains who can beat the player.
        own.Change(user => user.Trophy = TrophiesOfLevel * own.Ship.ShipDesign!.ShipLevel);
    }

    /// <summary>
    /// Expects a player above level 0. Credits and language are written first, so that they are
    /// there when the game reads the player.
    /// </summary>
    private static Bench Begin(Player player, string language, bool isAdmiral, ChinaLeagueGameType league)
    {
        player.Change<OvUser>(user =>
        {
            user.Credits = Purse;
            user.LanguageKey = language;
        });
        // When the fleet is refused, the reason becomes the message of the exception, and no game
        // is started.
        if (isAdmiral && player.Found("The Wet Paint").Refusal() is { } refusal) throw new LaunchException(refusal);
        Bench game = player.PlayAboard();
        // This has to be done before the first scene shows. Reading Instance is enough for the
        // input manager, so its value is dropped.
        game.Do(() =>
        {
            LocalizationManager.Instance.ChangeLanguage(language);
            _ = OvsInputManager.Instance;
            PusherManager.Instance.SetupPusher();
        });
        // With a league the player joins first and goes there directly, so the main scene isn't
        // shown from here.
        if (league != 0)
        {
            player.FightInLeague().JoinLeague(game);
            return game.GoToLeague(league);
        }
        game.Show("MainScene");
        return game;
    }
}
