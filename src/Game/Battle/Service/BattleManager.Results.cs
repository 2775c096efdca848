using System.Text.Json;

namespace Orvane.Game.Battle.Service;

/// <summary>The current battle's report, and what the server hears of its end.</summary>
public sealed partial class BattleManager
{
    private static readonly JsonSerializerOptions indented = new() { WriteIndented = true };
    private static readonly PerRun<bool> display = new();

    /// <summary>The mission that the battle belongs to.</summary>
    public OvMissionEvent? missionEvent;

    public BattleReport? currentBattleReport;

    /// <summary>Somebody watches the battle.</summary>
    public static bool displayBattle { get => display.Value; set => display.Value = value; }

    public void InitializeNewBattleReport() => currentBattleReport = currentBattle == null ? null : new(currentBattle);

    /// <summary>Notes which crew collections are complete, once both ships are prepared.</summary>
    public void ReportActiveCollections() => currentBattleReport?.UpdateActiveCollections((shipId, collectionDesignId) =>
        CollectionManager.Instance.GetCharacterCollection(collectionDesignId, $"BattleScene-{shipId}") is { } collection
        && collection.collectionCharactersDesigns.Count >= collection.collectionDesign.MinCombo);

    /// <summary>For a developer to read.</summary>
    public void OutputReportToFile() => Stage.Platform.Data.Write($"{SimpleManager.dataServerPath}/BattleReport.txt",
        JsonSerializer.SerializeToUtf8Bytes(currentBattleReport, indented));

    /// <summary>Tells the server how the battle ended, and takes over what the player has won or lost.</summary>
    public void FinaliseBattle(OvBattle? psBattle, int attackingShipHp, string manualCommands, string? clientResultString,
        bool evaluateBattleReport, OvsDownloadCompletionHandler? endAction) => Pending.Fail(endAction);

    public void SendCommandsToServer(int battleId, string manualCommands) => Pending.Note();

    /// <summary>Forgets the battle, its mission and its report.</summary>
    public void ClearBattleData() => Pending.Note();

    /// <summary>The next question for the battle's ships reads them anew.</summary>
    public void ClearShipReferences() => Pending.Note();
}
