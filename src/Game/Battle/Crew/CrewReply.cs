namespace Orvane.Game.Battle.Crew;

/// <summary>What a member lets the player know about a command. The words are the view's.</summary>
public enum CrewReply
{
    /// <summary>Nothing more.</summary>
    Silence,
    Goes,
    RoomIsFull,
    NoPath,
    TornOpen,
}
