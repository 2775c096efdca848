namespace Orvane.Game.Regional.Events.StarParty;

/// <summary>The star party and the player in it.</summary>
public sealed partial class StarPartyAllInfo : RegionalReply
{
    /// <summary>1 while it is on.</summary>
    public int IsOpen { get; set; }
}
