namespace Orvane.LocalServer;

/// <summary>A ship that a player has saved for a game of the regional league.</summary>
public sealed class Layout : OvObject
{
    /// <summary>The owner of the ship and of all that is aboard.</summary>
    [Wire] public int LayoutId { get; set; }
    [Wire] public int GameType { get; set; }
    [Wire] public int SaveIndex { get; set; }
    [Wire] public bool IsInUse { get; set; }

    /// <summary>Others meet this layout. Without one, they meet the one in use.</summary>
    [Wire] public bool IsDefence { get; set; }

    [Wire] public DateTime SaveDate { get; set; }
}
