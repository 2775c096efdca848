namespace Orvane.Game.Home.Crew.Hiring;

/// <summary>Who steps forward, and the draw that has brought them.</summary>
public sealed record Recruit(OvMainCharacter Character, DrawDesign Draw);
