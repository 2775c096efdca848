namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>Launches what flies in a battle, and keeps the pictures of shots, hits and numbers ready.</summary>
public sealed partial class BattleEffectsController;
