using System.Collections.Concurrent;
using Orvane.LocalServer;
using Orvane.Model.Rules.Requests;

// An object is answered as JSON, a text as it stands.
#pragma warning disable CA1859
namespace Orvane.Game.Tests.Regional.Channel;

/// <summary>Stands for the regional operator where tests want another one than the server's own.</summary>
internal static class Operator
{
    public const string Heard = "/heard";

    /// <summary>What the statistics of <see cref="Heard"/> were told.</summary>
    public static ConcurrentQueue<string> Reports { get; } = [];

    [Serves("/heard/sdk/data-stat/event-loading.php", Anonymous = true)]
    private static object HearStart(string deviceId, int opType, string pf) => Note($"{opType} {deviceId} {pf}");

    [Serves("/heard/sdk/data-stat/starparty-event.php", Anonymous = true)]
    private static object HearParty(string gameID, string gameUserID, string playerLevel, string platformType, string isRelease,
        string timestamp, string opType, int opId, string sign) =>
        Note($"{opType} {opId} {sign == Checksums.Md5Sum(gameID + gameUserID + playerLevel + platformType + "0" + isRelease + timestamp + opType + "countedlantern")}");

    [Serves("/open/php/setting/global8.php", Anonymous = true)]
    private static object Open() => new { ActivityType = "10", ActivityInfo = new { Theme = 2, PurchasePanel = 32, DysonSphere = 7 } };

    [Serves("/closed/php/setting/global8.php", Anonymous = true)]
    private static object Close() => new { ActivityType = "0" };

    [Serves("/damaged/php/setting/global8.php", Anonymous = true)]
    private static object Mumble() => "?";

    private static object Note(string report)
    {
        Reports.Enqueue(report);
        return new { Code = 1 };
    }
}
