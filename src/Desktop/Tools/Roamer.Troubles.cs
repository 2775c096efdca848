using System.Numerics;
using System.Text.RegularExpressions;
using Orvane.Game;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Headless;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Requests;
using Orvane.Runtime;

namespace Orvane.Desktop.Tools;

/// <summary>What the world does to the player.</summary>
internal sealed partial class Roamer
{
    /// <summary>Something happens elsewhere.</summary>
    private void Suffer()
    {
        if (player.All<OvShip>().Count == 0) return;
        way.Enqueue("(fate strikes)");
        player.Do(own => Fate.Strike(own, dice));
    }

    /// <summary>The server says no to the next thing that the player wants to change.</summary>
    private void RefuseNext() => server.Refuses = NextWish("is refused");

    /// <summary>The server does one thing in ten, but the game doesn't hear of it. Whoever isn't signed in yet is spared.</summary>
    private bool LosesAnswer(string path)
    {
        if (!Harmless().IsMatch(path)) wishes.Enqueue(path);
        if (Anonymous().IsMatch(path) || Random.Shared.Next(10) != 0) return false;
        if (!Harmless().IsMatch(path)) thwarted.Enqueue($"({path} is done, but its answer gets lost)");
        return true;
    }

    /// <summary>One in twenty takes its time, while the player goes on.</summary>
    private Func<bool>? HoldAnswer(string path)
    {
        if (Anonymous().IsMatch(path) || Random.Shared.Next(20) != 0) return null;
        int seconds = Random.Shared.Next(1, LongestDelay);
        thwarted.Enqueue($"({path} takes {seconds} s)");
        DateTime arrival = player.Now.AddSeconds(seconds);
        return () => player.Now < arrival;
    }

    /// <summary>True for one request, whose fate is noted on the way.</summary>
    private Func<string, bool> NextWish(string fate)
    {
        int wishes = 0;
        return path =>
        {
            if (Harmless().IsMatch(path) || Interlocked.Increment(ref wishes) != 1) return false;
            thwarted.Enqueue($"({path} {fate})");
            return true;
        };
    }

    /// <summary>It is back some clicks later, at the same address.</summary>
    private void LoseServer()
    {
        way.Enqueue("(the server stops)");
        server.Stop();
        try
        {
            for (int i = dice.Next(1, 4); i > 0 && Look().Values.ToList() is { Count: > 0 } offers; i--)
            {
                (SceneObject item, Vector2 place) = offers[dice.Next(offers.Count)];
                way.Enqueue($"{item}");
                Use(item, place);
            }
        }
        finally
        {
            server.Restart();
        }
        AwaitNotices();
        way.Enqueue("(the server is back)");
    }

    /// <summary>Whoever was away for long has been attacked.</summary>
    private void StartAnew()
    {
        way.Enqueue("(the game starts anew)");
        player.Clock.Move(TimeSpan.FromHours(dice.Next(LongestAbsence)));
        game = player.Start(language);
        books = new(game, player);
        prices = new(game);
        BadLine.Give(game, dice);
        read = 0;
        AwaitNotices();
    }

    /// <summary>
    /// Game time flies: without this, hours would pass before the game hears what the server tells by itself. A game that is loading
    /// listens when it is done, for which it needs that time. It may also begin to load meanwhile.
    /// </summary>
    private void AwaitNotices() => game.Await(() => game.Stage.Scenes.Active.Name == "LoadingScene" || game.Ask(static () =>
        !PusherManager.Instance.IsPusherInitialized || PusherManager.Instance.IsSubscribed(ChannelNames.OfUser(My.User.Id))));

    [GeneratedRegex("/assets/|/sdk/|/php/setting/|[.]json|Login|Auth|GenerateKey|DesignService|SettingService|LiveOpsService")]
    private static partial Regex Anonymous();

    /// <summary>What only asks or signs in, and what the game does before it is told and puts right at its next start.</summary>
    [GeneratedRegex("/(assets/|List|Get|Search|Check|Query|PriceHistory)|Login|Auth|[Hh]eart[Bb]eat|GenerateKey|messageSocket|[.]php"
        + "|CollectResources|NotNew|ActionMessage|UnreadMessages|T(ip|utorial)Status")]
    private static partial Regex Harmless();
}
