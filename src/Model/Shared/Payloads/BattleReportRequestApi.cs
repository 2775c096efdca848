using Orvane.Model.Shared.BattleReports;

namespace Orvane.Model.Shared.Payloads;

/// <summary>How a battle went, for the server to judge.</summary>
public sealed class BattleReportRequestApi : BattleRequestApi
{
    public BattleReport? battleReport { get; set; }

    /// <summary>The player's commands as a list element in a text.</summary>
    public string manualCommands { get; set; } = "";

    /// <summary>The request's checksum.</summary>
    public string z { get; set; } = "";

    /// <summary>Looks like the real thing and can't be read as one.</summary>
    public string ToFakeJson() => ToJson(Lookups.Current.PayloadKeys.Decoy);

    public static BattleReportRequestApi FromJson(string text) => Deciphered<BattleReportRequestApi>(text);
}
