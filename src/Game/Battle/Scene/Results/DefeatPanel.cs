using Orvane.Game.Adventure;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>What the player has lost, or that nothing came of it.</summary>
public sealed class DefeatPanel : ResultPanel
{
    public SceneObject youLoseText = null!, defeatLossPanel = null!, lossesRow = null!;
    public Template lossTemplate = null!;

    private BattleGain[] losses = [];

    protected override BattleEnd Sample => BattleEnd.Sample(OutcomeType.DefenderWon);

    protected override string? Message => base.Message ?? Subject.Cause ?? Subject.Outcome switch
    {
        OutcomeType.Draw => "Time is up, and both ships still fly.".Translate(),
        OutcomeType.AttackerRetreated => (Subject.IsDefender ? "They got away." : "You got away.").Translate(),
        _ when Subject.Battle.BattleType == BattleType.NewLeague =>
            (Subject.IsDefender ? "They have taken your arena." : "The arena keeps its holder.").Translate(),
        _ when Subject.Battle.MissionEventId != 0 => EndOfMission(Subject.Battle, "OPTIMIZE YOUR ROOMS AND TRY AGAIN!"),
        _ => losses.Length == 0 && Subject.Battle.ChallengeDesignId == 0 ? "Nothing is lost but the battle.".Translate() : null,
    };

    /// <summary>Calls for another try where there is one: a visitor has left, and some missions can be tried only so often a day.</summary>
    public static string EndOfMission(OvBattle battle, string call) =>
        (MissionManager.Instance.GetMissionDesignById(battle.MissionDesignId) is { } mission
            && (mission.MissionType == MissionDesignType.Surprise || !mission.HasValidAttempts())
            ? "There won't be another try today." : call).Translate();

    public override void ShowMenu()
    {
        bool isLost = Subject.Outcome is OutcomeType.AttackerWon or OutcomeType.DefenderWon;
        // Whoever watches an old battle doesn't lose anything again.
        losses = isLost && Subject is { IsForSport: false, IsReplay: false } ? [.. BattleGain.Lost(Subject)] : [];
        foreach (BattleGain loss in losses) lossTemplate.Create<VictoryRewardsGenericItem>(lossesRow).ShowLoss(loss);
        youLoseText.Active = defeatLossPanel.Active = losses.Length > 0;
        base.ShowMenu();
    }
}
