using System.Xml.Linq;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Primitives;
using Orvane.Headless;
using Orvane.LocalServer;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests;

/// <summary>Finds what is forgotten most easily in an answer: that a new day may have begun, and to save what it changes.</summary>
public sealed class EveryAnswerTests
{
    /// <summary>Two go wrong on purpose, and one leaves no player behind.</summary>
    private static readonly string[] left = ["/StatsService/CrashTest",
        "/StatsService/MalformedAchievementDesignTest", "/php/setting/delUser.php"];

    private readonly Dictionary<string, string> told = new(StringComparer.OrdinalIgnoreCase);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Whatever_is_asked_first_on_a_day_is_answered_or_refused(bool isRegional)
    {
        using RestartingServer server = new(isRegional);
        Player player = Player.AtHome(5, server);
        List<string> faults = [];
        foreach ((string path, Lazy<Answer> answer)
            in Dispatcher.FindAll([typeof(GameServer).Assembly]).ExceptBy(left, static answer => answer.Key))
        {
            player.Clock.Move(TimeSpan.FromDays(1));
            player.SignInElsewhere();
            try
            {
                Learn(await Ask(values =>
                    server.Running.Do(world => answer.Value.Give(new(path, new QueryCollection(values), ""), world).Text, player.Clock),
                    player.Token));
            }
            catch (Exception fault) when (fault is not (Refusal or OverflowException))
            {
                faults.Add($"{path}: {fault.Message}");
            }
            catch (Exception)
            {
                // The player reads why.
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>Values that the answer misses are those that other answers have told under the same name.</summary>
    private async Task<string> Ask(Func<Dictionary<string, StringValues>, Task<string>> give, string token)
    {
        Dictionary<string, StringValues> values = new() { ["accessToken"] = token, ["gameTypeInt"] = "1" };
        while (true)
        {
            try
            {
                return await give(values);
            }
            catch (MisfitException misfit)
            {
                string name = misfit.Message.Split('\'')[1];
                values.Add(name, told.GetValueOrDefault(name, "1"));
            }
        }
    }

    private void Learn(string reply)
    {
        if (!reply.StartsWith('<')) return;
        foreach (XAttribute value in XElement.Parse(reply).DescendantsAndSelf().Attributes()) told[value.Name.LocalName] = value.Value;
    }
}
