using Orvane.Model.Shared.BattleReports;

namespace Orvane.Model.Shared.Payloads;

/// <summary>The earlier form of <see cref="BattleReportRequestApi"/>.</summary>
public sealed class OldBattleReportRequestApi : BattleRequestApi
{
    public OldBattleReport? battleReport { get; set; }

    /// <summary>The player's commands as a list element in a text.</summary>
    public string manualCommands { get; set; } = "";

    public static OldBattleReportRequestApi FromJson(string text) => Deciphered<OldBattleReportRequestApi>(text);
}
