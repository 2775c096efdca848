namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>Shows what happens in a battle where somebody looks.</summary>
public sealed partial class BattleEffectsController
{
    /// <summary>The one of the running battle, or none.</summary>
    public static BattleEffectsController? Instance => BattleController.Instance?.CurrentBattleEffectsController;
}
