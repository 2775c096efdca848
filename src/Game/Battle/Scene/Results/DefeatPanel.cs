using Orvane.Game.Adventure;
using Orvane.Game.Battle.Service;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>What the player has lost, or that nothing came of it.</summary>
public sealed class DefeatPanel : ResultPanel
{
    public SceneObject youLoseText = null!, defeatLossPanel = null!, lossesRow = null!;
    public Text causeText = null!;
    public Template lossTemplate = null!;

    private BattleGain[] losses = [];

    protected override BattleEnd Sample => BattleEnd.Sample(OutcomeType.DefenderWon);

    protected override string? Message => base.Message ?? (IsLostMission ? CallOfMission() : Subject.Cause) ?? Subject.Outcome switch
    {
        OutcomeType.Draw => "Time is up, and both ships still fly.".Translate(),
        OutcomeType.AttackerRetreated => (Subject.Battle.IsOwnAttack ? "You got away." : "They got away.").Translate(),
        _ when Subject.Battle.BattleType == BattleType.NewLeague =>
            (Subject.IsDefender ? "They have taken your arena." : "The arena keeps its holder.").Translate(),
        _ => losses.Length == 0 && Subject.Battle.ChallengeDesignId == 0 ? "Nothing is lost but the battle.".Translate() : null,
    };

    private bool IsLostMission => Subject is { Outcome: OutcomeType.DefenderWon, Battle.MissionEventId: not 0 };

    public override void ShowMenu()
    {
        bool isLost = Subject.Outcome is OutcomeType.AttackerWon or OutcomeType.DefenderWon;
        // Others' losses are none of the player's.
        bool isOwn = !Subject.IsReplay || Subject.IsDefender || Subject.Battle.IsOwnAttack;
        losses = isLost && isOwn && !Subject.IsForSport ? [.. Subject.Lost] : [];
        foreach (BattleGain loss in losses) lossTemplate.Create<VictoryRewardsGenericItem>(lossesRow).ShowLoss(loss);
        youLoseText.Active = defeatLossPanel.Active = losses.Length > 0;
        causeText.Object.Active = IsLostMission && Subject.Cause != null;
        causeText.Value = Subject.Cause ?? "";
        base.ShowMenu();
    }

    /// <summary>Calls for another try where there is one: a visitor has left, and some missions can be tried only so often a day.</summary>
    private string CallOfMission() =>
        (MissionManager.Instance.GetMissionDesignById(Subject.Battle.MissionDesignId) is { } mission
            && (mission.MissionType == MissionDesignType.Surprise || !mission.HasValidAttempts())
            ? "There won't be another try today." : Subject.Call).Translate();
}
