namespace Orvane.Game.Home.Crew.Merging;

/// <summary>The scene in which two crew members become one.</summary>
public sealed class CrewMergeSceneController : TempSingleton<CrewMergeSceneController>;
