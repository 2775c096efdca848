namespace Orvane.Game.Regional.LiveOps;

/// <summary>What the regional services answer: 0, or an error with a text for the player.</summary>
public abstract class RegionalReply : OvJsonObject
{
    public int errorCode { get; set; }
    public string? errorMessage { get; set; }
}
