using System.Collections.Concurrent;
using Orvane.Game.Engine.Shared;
using Orvane.Headless;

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

    [Fact]
    public async Task Any_reply_may_be_a_web_page_or_break_off()
    {
        if (isRegional)
        {
            await Server.Close();
            await Server.Open(isRegional);
        }
        using HotelNetwork hotel = new(Server.Address);
        Bench game = Start(isRegional, hotel.Address);
        MakeCaptain(game);
        hotel.Asked.Clear();
        AssertHome(game = Start(isRegional, hotel.Address));
        string[] always = [.. hotel.Asked.Keys];
        game.Do(StoredData.ClearPlayerPrefVersionNumbers);
        AssertHome(game = Start(isRegional, hotel.Address));
        string[] tables = [.. hotel.Asked.Keys.Except(always)];
        Assert.NotEmpty(tables);
        IEnumerable<string> tried = always.Concat(tables)
            .Where(path => areLists == null || areLists == path.Contains("/List", StringComparison.Ordinal));
        foreach (IGrouping<string, string> paths in tried.GroupBy(static path => IsOffer(path) ? "offers" : path))
        {
            // What lies on the disk isn't asked for.
            if (tables.Contains(paths.Key)) game.Do(StoredData.ClearPlayerPrefVersionNumbers);
            ConcurrentDictionary<string, bool> changed = new();
            hotel.Change = (asked, text) =>
            {
                if (!paths.Contains(asked)) return text;
                changed[asked] = true;
                return breaksOff ? text[..(text.Length / 2)] : SignInPage;
            };
            game = Start(isRegional, hotel.Address);
            // Some of it is asked for after the way.
            game.Settle();
            Assert.Empty(paths.Except(changed.Keys));
            if (game.IsShown(Alert))
            {
                Assert.NotEqual("offers", paths.Key);
                Assert.NotEqual("", game.TextOf($"{Alert}/message"));
                hotel.Change = static (_, text) => text;
                // What nobody waits for may fail while the game is almost there.
                game.Run(0.5f);
                game.Click($"{Alert}/button");
                game.RunUntilHome();
            }
            AssertHome(game);
        }
    }

    /// <summary>Nobody needs the tables of what is offered, so they may all be missing at once.</summary>
    private static bool IsOffer(string path) =>
        path.StartsWith("/php/", StringComparison.Ordinal) && path.Contains("Designs.", StringComparison.OrdinalIgnoreCase);
}

public sealed class SignInPageTests() : HotelTests(isRegional: false, breaksOff: false);

public sealed class HalfReplyTests() : HotelTests(isRegional: false, breaksOff: true);

public sealed class RegionalSignInPageTests() : HotelTests(isRegional: true, breaksOff: false, areLists: false);

public sealed class RegionalListPageTests() : HotelTests(isRegional: true, breaksOff: false, areLists: true);
