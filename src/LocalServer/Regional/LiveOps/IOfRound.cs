namespace Orvane.LocalServer;

/// <summary>What a player has reached in a round of an activity, and no longer.</summary>
internal interface IOfRound
{
    DateTime Begin { get; set; }
}
