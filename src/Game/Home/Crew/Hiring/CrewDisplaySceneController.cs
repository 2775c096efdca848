namespace Orvane.Game.Home.Crew.Hiring;

/// <summary>The scene in which a new crew member steps forward.</summary>
public sealed class CrewDisplaySceneController : TempSingleton<CrewDisplaySceneController>;
