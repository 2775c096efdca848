using System.Xml.Linq;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Primitives;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests;

/// <summary>
/// Finds what is forgotten most easily in an answer: that a new day may have begun, to save what it changes, and that anybody may ask.
/// </summary>
public sealed class EveryAnswerTests
{
    /// <summary>Two go wrong on purpose, and two leave no player behind.</summary>
    private static readonly string[] left = ["/StatsService/CrashTest",
        "/StatsService/MalformedAchievementDesignTest", "/php/setting/delUser.php", "/UserService/ConfirmDeletion"];

    private static readonly string[] odd = ["-1", "0", $"{int.MaxValue}", $"{int.MinValue}", "1,1", "{0"];

    private readonly Dictionary<string, string> told = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<string> faults = [];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Whatever_is_asked_first_on_a_day_is_answered_or_refused(bool isRegional)
    {
        using RestartingServer server = new(isRegional);
        Player player = Join(server);
        foreach ((string path, Lazy<Answer> answer) in Answers)
        {
            player.Clock.Move(TimeSpan.FromDays(1));
            player.SignInElsewhere();
            await Ask(path, answer.Value, ValuesOf(player), server, player);
        }
        Check(player);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Values_that_make_no_sense_break_nothing(bool isRegional)
    {
        using RestartingServer server = new(isRegional);
        Player player = Join(server);
        foreach ((string path, Lazy<Answer> answer) in Answers)
        {
            Dictionary<string, StringValues> values = ValuesOf(player);
            int common = values.Count;
            await Ask(path, answer.Value, values, server, player);
            foreach (string name in values.Keys.Skip(common).ToArray())
                foreach (string value in odd)
                    await Ask($"{path} with the {name} {value}", answer.Value, new(values) { [name] = value }, server, player);
        }
        Check(player);
    }

    /// <summary>Where there is a league, they have a ship in it: otherwise each refusal takes the new one away again.</summary>
    private static Player Join(RestartingServer server)
    {
        Player player = Player.AtHome(5, server);
        if (server.IsRegional) player.Do(static own => own.In(1));
        return player;
    }

    private void Check(Player player)
    {
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        // Of somebody who is gone every answer says only that.
        Assert.NotEmpty(player.All<OvUser>());
        Assert.NotEmpty(player.All<OvShip>());
    }

    private static IEnumerable<KeyValuePair<string, Lazy<Answer>>> Answers =>
        Dispatcher.FindAll([typeof(GameServer).Assembly]).ExceptBy(left, static answer => answer.Key);

    private static Dictionary<string, StringValues> ValuesOf(Player player) =>
        new() { ["accessToken"] = player.Token, ["gameTypeInt"] = "1" };

    /// <summary>Values that the answer misses are those that other answers have told under the same name.</summary>
    private async Task Ask(string question, Answer answer, Dictionary<string, StringValues> values, RestartingServer server, Player player)
    {
        while (true)
        {
            try
            {
                Request request = new(question.Split(' ')[0], new QueryCollection(values), "{}");
                Learn(await server.Running.Do(world => answer.Give(request, world).Text, player.Clock));
                return;
            }
            catch (MisfitException misfit)
            {
                string name = misfit.Message.Split('\'')[1];
                values.Add(name, told.GetValueOrDefault(name, "1"));
            }
            catch (Exception fault)
            {
                // The player reads why.
                if (fault is not Refusal) faults.Add($"{question}: {fault.Message}");
                return;
            }
        }
    }

    private void Learn(string reply)
    {
        if (!reply.StartsWith('<')) return;
        foreach (XAttribute value in XElement.Parse(reply).DescendantsAndSelf().Attributes()) told[value.Name.LocalName] = value.Value;
    }
}
