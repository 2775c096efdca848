using System.Collections.Concurrent;

namespace Orvane.Game.Tests.Startup;

/// <summary>
/// Networks that answer in the server's place: whatever comes, the start leads home or says why not. A class for each case, since they
/// take long and only classes run side by side.
/// </summary>
[TakesLong]
public abstract class HotelTests(bool isRegional, bool breaksOff, bool? areLists = null) : Starts
{
    private const string SignInPage = """
        <!DOCTYPE html PUBLIC "-//W3C//DTD XHTML 1.0 Strict//EN" "http://www.w3.org/TR/xhtml1/DTD/xhtml1-strict.dtd">
        <html><head><title>Welcome</title></head><body>Room number &amp; name, please.<br></body></html>
        """;

    private readonly ConcurrentDictionary<string, bool> asked = new();

    protected override bool SpoilsAnswers => true;

    [Fact]
    public async Task Any_reply_may_be_a_web_page_or_break_off()
    {
        if (isRegional)
        {
            await Server.Close();
            await Server.Open(isRegional);
        }
        Bench game = Start(isRegional);
        MakeCaptain(game);
        Spoil([]);
        AssertHome(game = Start(isRegional));
        string[] always = [.. asked.Keys];
        game.Do(StoredData.ClearPlayerPrefVersionNumbers);
        AssertHome(game = Start(isRegional));
        string[] tables = [.. asked.Keys.Except(always)];
        Assert.NotEmpty(tables);
        IEnumerable<string> tried = always.Concat(tables).Where(path => !IsForNotices(path)
            && (areLists == null || areLists == path.Contains("/List", StringComparison.Ordinal)));
        foreach (IGrouping<string, string> paths in tried.GroupBy(static path => IsOffer(path) ? "offers" : path))
        {
            // What lies on the disk isn't asked for.
            if (tables.Contains(paths.Key)) game.Do(StoredData.ClearPlayerPrefVersionNumbers);
            Spoil([.. paths]);
            game = Start(isRegional);
            // Some of it is asked for after the way.
            game.Settle();
            Assert.Empty(paths.Except(asked.Keys));
            if (game.IsShown(Alert))
            {
                Assert.NotEqual("offers", paths.Key);
                Assert.NotEqual("", game.TextOf($"{Alert}/message"));
                Spoil([]);
                // What nobody waits for may fail while the game is almost there.
                game.Run(0.5f);
                game.Click($"{Alert}/button");
                game.RunUntilHome();
            }
            AssertHome(game);
        }
    }

    /// <summary>From now on these replies come otherwise, and what is asked is noted anew.</summary>
    private void Spoil(string[] paths)
    {
        asked.Clear();
        Server.OnAnswer = (path, text) =>
        {
            asked[path] = true;
            return !paths.Contains(path) ? text : breaksOff ? text[..(text.Length / 2)] : SignInPage;
        };
    }

    /// <summary>The game listens beside its way, at any time, and asks then for what it has missed.</summary>
    private static bool IsForNotices(string path) =>
        path.EndsWith("/PusherAuth", StringComparison.Ordinal) || path.EndsWith("/ListChanges", StringComparison.Ordinal);

    /// <summary>Nobody needs the tables of what is offered, so they may all be missing at once.</summary>
    private static bool IsOffer(string path) =>
        path.StartsWith("/php/", StringComparison.Ordinal) && path.Contains("Designs.", StringComparison.OrdinalIgnoreCase);
}

public sealed class SignInPageTests() : HotelTests(isRegional: false, breaksOff: false);

public sealed class HalfReplyTests() : HotelTests(isRegional: false, breaksOff: true);

public sealed class RegionalSignInPageTests() : HotelTests(isRegional: true, breaksOff: false, areLists: false);

public sealed class RegionalListPageTests() : HotelTests(isRegional: true, breaksOff: false, areLists: true);
