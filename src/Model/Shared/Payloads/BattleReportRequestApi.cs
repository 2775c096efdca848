using Orvane.Model.Shared.BattleReports;

namespace Orvane.Model.Shared.Payloads;

/// <summary>How a battle went, for the server to judge.</summary>
public sealed partial class BattleReportRequestApi : BattleRequestApi
{
    public BattleReport? battleReport { get; set; }

    /// <summary>The player's commands as a list element in a text.</summary>
    public string manualCommands { get; set; } = "";

    /// <summary>The request's checksum.</summary>
    public string z { get; set; } = "";
}
