using Orvane.Game.Adventure;
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Net.Account;
using Orvane.Game.SeasonPass;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Shared.Helper;
using Orvane.Model.Shared.Payloads;

namespace Orvane.Game.Battle.Service;

/// <summary>The current battle's report, and what the server hears of its end.</summary>
public sealed partial class BattleManager
{
    /// <summary>The mission that the battle belongs to.</summary>
    public OvMissionEvent? missionEvent;

    public BattleReport? currentBattleReport;

    /// <summary>
    /// Tells the server how the battle ended.
    /// </summary>
    /// <param name="attackingShipHp">What is left of the player's hull, in hundredths.</param>
    public void FinaliseBattle(OvBattle psBattle, int attackingShipHp, string manualCommands, string? clientResultString,
        bool evaluateBattleReport, Action<Outcome>? endAction)
    {
        int endFrame = Math.Max(1, psBattle.BattleEndFrame);
        string checksum = FinaliseChecksumWithDesigns(psBattle, attackingShipHp, endFrame);
        BattleReport? report = evaluateBattleReport ? currentBattleReport : null;
        AlertController.notificationsCanStack = true;
        if (report != null) BattleResults.Log(report, psBattle, My.User);
        if (report != null && psBattle.CountsForTasks() && My.ShipLevel >= Constant.MinShipLevelForSeason)
            TaskManager.Instance.EvaluateBattleReport(psBattle.IsOwnDefence ? report.SeenByDefender() : report, isReplayValidation: false);
        Request request = My.Place.Battles.Finalise()
            .With("battleId", psBattle.BattleId).With("clientOutcomeType", (int)psBattle.OutcomeType)
            .With("clientEndFrame", endFrame).With("clientResultString", clientResultString).With("attackingShipHp", attackingShipHp)
            .With("checksum", checksum).With("clientVersion", BuildInfo.Version).Authorized().Secure().Once()
            .With(new BattleReportRequestApi { battleReport = report, manualCommands = manualCommands, z = checksum });
        Send(request, ended =>
        {
            bool hasBegun = My.ShipIfAny != null;
            if (hasBegun && Configuration.Instance.BattlePassProgressUIEnabled && My.Place.Battles.CountForSeason)
                SeasonManager.Instance.ShowNewPoints();
            if (ended.Succeeded) OvsDebug.LogWarning($"Battle {psBattle.BattleId} successfully finalized!");
            else OvsDebug.LogError($"Battle {psBattle.BattleId} failed to finalize!");
            endAction?.Invoke(ended);
        }, TakeResults);
    }

    /// <summary>Sent again and again while the battle runs, so that it can go on after a crash.</summary>
    public void SendCommandsToServer(int battleId, string manualCommands)
    {
        if (manualCommands.Length > 0)
            Send(Request.Post("/BattleService/UpdateManualCommands").With("battleId", battleId).Authorized().Passing()
                .With(new BattleReportRequestApi { manualCommands = manualCommands }));
    }

    /// <summary>Also sums up the tables by which the battle was fought.</summary>
    public string FinaliseChecksumWithDesigns(OvBattle psBattle, int shipHp, int endFrame) =>
        DesignChecksum.TextOf(psBattle, shipHp, endFrame,
            UserManager.Instance.userLogin.accessToken, Configuration.Instance.ChecksumKey, RoomManager.Instance.missileDesignList,
            CharacterManager.Instance.GetAllCharacterDesigns(), RoomManager.Instance.roomDesignList)
            .TarnwickEncryptString(FeatureManager.useNewChecksum);

    /// <summary>Forgets the battle, its mission and its report. The logs keep theirs.</summary>
    public void ClearBattleData()
    {
        MissionManager.Instance.ClearMissionEvents();
        foreach (OvShip? ship in (ReadOnlySpan<OvShip?>)[currentBattle?.AttackingOvShip, currentBattle?.DefendingOvShip])
            if (ship?.ShipDesign?.ExteriorSprite?.ImageFileId is { } picture && FileManager.Instance.GetFileById(picture) is { } file)
                file.ShouldPersistTextureData = false;
        currentBattle = null;
        missionEvent = null;
        currentBattleReport = null;
        unfinalizedBattle = null;
    }

    /// <summary>The next question for the battle's ships reads them anew.</summary>
    public void ClearShipReferences()
    {
        if (currentBattle is not { } battle) return;
        battle.AttackingOvUser = null;
        battle.DefendingOvUser = null;
        battle.AttackingOvShip = null;
        battle.DefendingOvShip = null;
    }

    private void TakeResults(Reply reply)
    {
        MissionManager.Instance.Complete(reply.All<OvMissionEvent>());
        if (reply.Find<OvUser>() is { } player && player.Trophy != My.User.Trophy) LadderManager.Instance.GetPlayerRankings(null);
        // A player who only comes back has looked at nothing yet, nor has who was met by a story before the greeting.
        if (UserManager.Instance.isGreeted) MarkLogAsSeen();
    }
}
