namespace Orvane.Game.Battle.Scene.Results;

/// <summary>What the player has lost, or that nothing came of it.</summary>
public sealed class DefeatPanel : ResultPanel
{
    public Text defeatText = null!;
    public SceneObject youLoseText = null!, lossesPanel = null!, lossesRow = null!;
    public Template lossTemplate = null!;

    protected override BattleEnd Sample => BattleEnd.Sample(OutcomeType.DefenderWon);

    public override void ShowMenu()
    {
        bool isLost = Subject.Outcome is OutcomeType.AttackerWon or OutcomeType.DefenderWon;
        BattleGain[] losses = isLost && !Subject.IsForSport ? [.. BattleGain.Lost(Subject)] : [];
        foreach (BattleGain loss in losses) lossTemplate.Create<BattleGainCell>(lossesRow).Show(loss, loss.Quantity, "");
        youLoseText.Active = lossesPanel.Active = losses.Length > 0;
        defeatText.Object.Active = isLost && Subject.Battle.BattleType is BattleType.PVE or BattleType.Mission;
        defeatText.Value = "OPTIMIZE YOUR ROOMS AND TRY AGAIN!".Translate();
        base.ShowMenu();
    }
}
