namespace Orvane.Game.Entities.Crew.Adventure;

/// <summary>What an ability does to a crew member of an adventure for some time.</summary>
public sealed class AdventureAbilityModifiers;
