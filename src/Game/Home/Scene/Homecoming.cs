namespace Orvane.Game.Home.Scene;

public enum Homecoming
{
    /// <summary>The ship comes out of a jump.</summary>
    Jump = 0,

    /// <summary>The ship is simply there: only the player has been elsewhere.</summary>
    AtRest = 1,

    /// <summary>The player stands before the league's entrance again.</summary>
    FromLeague = 2,
}
