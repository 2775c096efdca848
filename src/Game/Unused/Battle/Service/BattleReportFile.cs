using System.Text.Json;
using Orvane.Model.Shared.Json;

namespace Orvane.Game.Battle.Service;

/// <summary>Keeps a battle's report beside the other files of the server, for a look into it.</summary>
public static class BattleReportFile
{
    private static readonly JsonSerializerOptions indented = new(GameJson.Options) { WriteIndented = true };

    /// <summary>Replaces that of the battle before.</summary>
    public static void OutputToFile(this BattleReport report) =>
        BattleManager.Instance.SaveXml("BattleReport", JsonSerializer.Serialize(report, indented));
}
