namespace Orvane.Game.Battle.Service;

/// <summary>The player's battles: asked for, reported, listed and replayed.</summary>
public sealed partial class BattleManager : SingletonManager<BattleManager>;
