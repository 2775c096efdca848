using System.Xml.Linq;
using Orvane.Headless;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.Desktop.Tools;

/// <summary>
/// Looks in once a day, for half a year, and tells what each day has brought that the last weeks hadn't: so nobody has to wait for months
/// to see whether the tables hold enough.
/// </summary>
internal sealed class Road(Player player)
{
    public const string Usage = """
        tools/road [--days N] [--level L] [--german 1]
          what each of a captain's days has that the last thirty hadn't; a day without any news is a fault, and
          so is a week with nothing new but news and chat
        """;

    private const int Weeks = 30, MostNamed = 4, LastLevel = 10;

    /// <summary>What is only read doesn't make a week.</summary>
    private static readonly string[] reading = ["news", "lines in the chat"];

    /// <summary>The day on which each thing was seen last.</summary>
    private readonly Dictionary<string, int> seen = [];

    public static int Run(string[] wish)
    {
        Dictionary<string, int> numbers = NumberOptions.Read(wish, Usage, new() { ["--days"] = 180, ["--level"] = 5, ["--german"] = 0 });
        using RestartingServer server = new(isQuick: true);
        Player player = Player.AtHome(numbers["--level"], server);
        player.ExploreAll();
        player.ExpectVisitors();
        // Grown ships have all stories behind them.
        if (numbers["--level"] == LastLevel)
            player.Do(static own => own.Change(user => user.CompletedMissionDesignIds =
            [
                .. own.World.Tables.All<MissionDesign>().Where(static mission => mission.IsSinglePlay)
                    .Select(static mission => mission.MissionDesignId),
            ]));
        if (numbers["--german"] != 0) player.Ask("/UserService/UpdateUserLanguageKey", ("languageKey", "de"));
        Road road = new(player);
        int dull = 0;
        List<bool> hasDeeds = [];
        for (int day = 1; day <= numbers["--days"]; day++, player.Clock.Move(TimeSpan.FromDays(1)))
        {
            (string Kind, string Name)[] things = [.. road.LookAround().Where(thing => road.IsNew($"{thing.Kind} {thing.Name}", day))];
            hasDeeds.Add(things.Any(static thing => !reading.Contains(thing.Kind)));
            string[] found = [.. things.GroupBy(static thing => thing.Kind, static thing => thing.Name)
                .Select(static kind => kind.Count() > MostNamed ? $"{kind.Count()} {kind.Key}" : $"{kind.Key} {string.Join(", ", kind)}")];
            Console.WriteLine($"Day {day}: {(found.Length == 0 ? "nothing new" : string.Join(" · ", found))}");
            if (found.Length == 0) dull++;
        }
        bool[][] weeks = [.. hasDeeds.Chunk(7).Where(static week => week.Length == 7)];
        int idle = weeks.Count(static week => !week.Contains(true));
        Console.WriteLine($"{hasDeeds.Count} days, {dull} without anything new.");
        Console.WriteLine($"{weeks.Length} weeks, {idle} with nothing new but news and chat.");
        return dull + idle == 0 ? 0 : 1;
    }

    private bool IsNew(string thing, int day)
    {
        bool isNew = !seen.TryGetValue(thing, out int last) || day - last > Weeks;
        seen[thing] = day;
        return isNew;
    }

    private List<(string Kind, string Name)> LookAround()
    {
        List<(string, string)> found = [];
        string language = player.Get<OvUser>().LanguageKey;
        string news = (string?)player.Ask("/LiveOpsService/GetTodayLiveOps2", ("languageKey", language))
            .DescendantsAndSelf().Attributes("News").FirstOrDefault() ?? "";
        found.Add(("news", $"\"{news[..Math.Min(news.Length, 50)]}...\""));
        player.Ask("/MessageService/ListImportantMessagesForUser");
        if (player.All<OvMessage>().FindLast(static message =>
            message is { MessageType: MessageType.Mission, ActivityType: not ActivityType.Actioned }) is { } visit)
        {
            found.Add(("visitor", player.See(own => own.Say(own.World.Get<MissionDesign>(int.Parse(visit.Argument)).MissionTitle))));
            visit.ActivityType = ActivityType.Actioned;
            player.Save(visit);
        }
        foreach (OvSystemMarker marker in player.All<OvSystemMarker>())
        {
            bool isMerchant = marker.MarkerType == MarkerType.MerchantShip;
            found.Add((isMerchant ? "merchant" : "on the map", marker.Title));
            if (isMerchant) found.AddRange(marker.Rewards.Select(static offer => ("goods", offer.rewardString)));
        }
        found.AddRange(player.See(static own => own.World.Tables.All<MissionDesign>()
            .Where(mission => mission.AvailableFrom != default && MissionOffers.IsOpen(mission, own.Get<OvUser>(), own.Now))
            .Select(mission => (mission.IsVotingMission ? "vote" : "mission", own.Say(mission.MissionTitle))).ToList()));
        player.Ask("/SituationService/ListSituations");
        found.AddRange(player.See(static own => own.All<Situation>().Where(situation => situation.Holds(own.Now))
            .Select(situation => ("lucky day", own.Say(situation.SituationDesign!.SituationName))).ToList()));
        player.Ask("/TaskService/ListTasksOfAUser");
        found.AddRange(player.See(static own => own.All<OvTask>().Select(static task => task.TaskDesign)
            .Where(static task => task?.TaskCategory is TaskCategory.BattlePassDaily or TaskCategory.BattlePassDailyReroll)
            .Select(task => ("task", own.Say(task!.Name))).ToList()));
        XElement chat = player.Ask("/MessageService/ListMessagesForChannelKey", ("channelKey", ChannelNames.Public + language));
        found.AddRange(chat.Descendants("Message").Select(static line => ("lines in the chat", (string)line.Attribute("Message")!)));
        return found;
    }
}
