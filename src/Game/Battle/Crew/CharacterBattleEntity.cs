namespace Orvane.Game.Battle.Crew;

/// <summary>A crew member in a battle.</summary>
public sealed partial class CharacterBattleEntity : CharacterEntity;
