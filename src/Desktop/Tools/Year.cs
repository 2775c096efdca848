using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;
using Orvane.Headless;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;
using Player = Orvane.Headless.Player;

namespace Orvane.Desktop.Tools;

/// <summary>Measures what it is like for a captain who has come every day for a year, also at a host of twenty of them.</summary>
internal static partial class Year
{
    private const int Days = 365, DaysBetweenFights = 4, Captains = 20, ShipLevel = 10, Rounds = 3;

    /// <summary>However many play: so much is asked in a second.</summary>
    private const double Requests = 80;

    /// <summary>All that somebody owns, as each start of the game asks for it.</summary>
    private const string Start = "/UserService/ListAllUserDataFirst";

    /// <summary>What is chosen in two missions that are there every day, and in a short one. The first figures are the mission's.</summary>
    private const int Fight = 61402, Story = 61603, Soup = 70202, SoupStar = 2;

    /// <summary>As many as somebody gives who commands by hand.</summary>
    private static readonly string commands = BattleCommands.Write(Enumerable.Range(1, 20).Select(static index =>
        $"""<Command Index="{index}" CommandType="SetPower" Parameter="{index % 4}" Frame="{index * 173}" RoomId="{10_000 + index}" />"""));

    /// <param name="wish">A folder where both worlds are kept, for whoever wants to look into them.</param>
    public static int Run(string[] wish)
    {
        double young;
        using (RestartingServer fresh = new(isQuick: true))
            young = TimeAnswers([.. Enumerable.Range(0, Captains).Select(_ => Player.AtHome(ShipLevel, fresh))]);

        using RestartingServer server = new(isQuick: true, judge: new Peace());
        Player captain = Player.AtHome(ShipLevel, server);
        for (int day = 1; day <= Days; day++) Live(captain, day);
        // The server makes a copy when it ends, and keeps two.
        server.Restart();
        Measurement.Print("first choice in a mission", TimeChoice(captain), "ms", 50);
        MeasureData("captain", "data of a year", 30);
        server.Restart();
        Measurement.Print("answer to a captain of a year", TimeAnswers([captain]), "ms", 5);
        server.Stop();

        int[] twins = Multiply(server.Data, captain.Id);
        server.Restart();
        Player[] all = [captain, .. twins.Select(twin => Player.Known(twin, server, captain.Now))];
        server.Restart();
        Measurement.Print($"the same at a host of {Captains} of them", TimeAnswers(all), "ms", Math.Round(2 * young, 1));
        MeasureData("host", "data of the host", 300);
        return 0;

        void MeasureData(string name, string what, double most)
        {
            server.Stop();
            FileInfo[] files = new DirectoryInfo(server.Data).GetFiles();
            Measurement.Print(what, Math.Round(files.Sum(static file => file.Length) / 1e6), "MB", most);
            if (wish is not [var folder]) return;
            string place = Directory.CreateDirectory(Path.Combine(folder, name)).FullName;
            foreach (FileInfo file in files) file.CopyTo(Path.Combine(place, file.Name), true);
        }
    }

    private static void Live(Player captain, int day)
    {
        captain.Clock.Move(TimeSpan.FromDays(1));
        captain.ComeBack(captain.DeviceKey);
        captain.Ask(Start);
        if (day % DaysBetweenFights > 0) return;
        End(captain.Meet());
        End(captain.Accept(Choose(Fight)));
        End(Choose(Story));

        OvBattle Choose(int choice)
        {
            OvBattle told = captain.Ask("/MissionService/CreateMission2", ("missionDesignId", choice / 100), ("messageId", 0)).Battle();
            return captain.Ask("/MissionService/SelectEvent3", ("battleId", told.BattleId), ("missionEventId", choice)).Battle();
        }

        void End(OvBattle battle) => captain.Finalise(battle, OutcomeType.Draw, 1000, commands);
    }

    /// <summary>The best of some rounds, so that other programs don't count.</summary>
    private static double TimeAnswers(Player[] players)
    {
        foreach (Player player in players) player.Change<OvUser>(static user => user.Credits = 100_000);
        Crowd.Play(players, TimeSpan.Zero, Start);
        return Enumerable.Range(0, Rounds)
            .Min(_ => Crowd.Median(Crowd.Play(players, TimeSpan.FromSeconds(players.Length / Requests), Start)));
    }

    private static double TimeChoice(Player captain)
    {
        captain.ExploreAll();
        captain.Change<OvShip>(static ship => ship.DestinationStarSystemId = SoupStar);
        long begin = Stopwatch.GetTimestamp();
        captain.Ask("/MissionService/SelectInstantMission3", ("missionDesignId", Soup / 100), ("missionEventId", Soup), ("messageId", 0))
            .Battle();
        return Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
    }

    /// <summary>Others get all that the captain has, under numbers of their own. Gives back their ids.</summary>
    private static int[] Multiply(string folder, int captain)
    {
        using SqliteConnection store = new($"Data Source={Path.Combine(folder, "server.db")};Pooling=False");
        store.Open();
        store.CreateFunction("renumbered", static (string text, int last, int twin) => Numbers().Replace(text, number =>
            int.Parse(number.Value, CultureInfo.InvariantCulture) is var id && id <= last ? $"{id + twin * last}" : number.Value));
        using SqliteCommand command = store.CreateCommand();
        // Whoever has attacked them keeps nothing, so these battles are nobody's. Larger ids are those of devices and the like.
        command.CommandText = $"""
            with recursive twins(twin) as (select 1 union all select twin + 1 from twins where twin < {Captains - 1})
            insert into records select kind, id + twin * last, iif(owner = 0, 0, owner + twin * last), renumbered(text, last, twin), mark
                from records, numbers, twins where id <= last and (owner = {captain} or kind in ('Battle', 'Recording'));
            update numbers set last = last * {Captains};
            select last / {Captains} from numbers;
            """;
        int last = Convert.ToInt32(command.ExecuteScalar(), CultureInfo.InvariantCulture);
        return [.. Enumerable.Range(1, Captains - 1).Select(twin => captain + twin * last)];
    }

    [GeneratedRegex("""(?<=(?<!Design|Sprite)Id=")\d{5,9}(?=")""")]
    private static partial Regex Numbers();

    /// <summary>Ends each fight at once, and nobody wins.</summary>
    private sealed class Peace : IBattleJudge
    {
        public BattleVerdict Judge(OvBattle battle) => new(OutcomeType.Draw, 4000, battle.AttackingOvShip!.Hp, battle.DefendingOvShip!.Hp);

        public IReadOnlyList<OvObject> StateAt(OvBattle battle, int frame) => [];
    }
}
