namespace Orvane.Game.Home.Scene.Status;

/// <summary>An entry of the bar with all that the player owns.</summary>
public enum ResourceEntry
{
    None = -1,
    Ridudiv,
    Crew,
    Minerals,
    Gas,
    Items,
    Supplies,
    Buildings,
}
