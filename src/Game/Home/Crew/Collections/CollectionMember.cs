namespace Orvane.Game.Home.Crew.Collections;

/// <summary>Somebody of a collection. Whoever isn't aboard may be known from earlier.</summary>
public sealed record CollectionMember(CharacterDesign Design, bool IsAboard, bool IsKnown);
