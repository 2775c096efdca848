using Orvane.Game.Competition.Matchmaking.Inspection;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>What space itself does to both ships.</summary>
public sealed partial class BattleSceneUIManager
{
    public SceneObject activeHazardsPanel = null!;

    private void ShowHazard()
    {
        if (!FeatureManager.hazardsEnabled || Frames.CurrentBattle?.Background is not { HazardType: not HazardType.None } space) return;
        Stage.Templates.Create("HazardInfoButtonBattleVariant", activeHazardsPanel).Get<HazardInfoButton>()!.SetHazardBackground(space);
    }
}
