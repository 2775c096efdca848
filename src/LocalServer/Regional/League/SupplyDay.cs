namespace Orvane.LocalServer;

/// <summary>What arrives for the league's ships on a day of the month.</summary>
public sealed class SupplyDay : OvObject
{
    /// <summary>Two digits for the day, and before them a number for each size of ship.</summary>
    [Wire] public int SupplyDayId { get; set; }

    /// <summary>For ships from this level on, until another row of the day is for larger ones.</summary>
    [Wire] public int ShipLevel { get; set; }

    [Wire] public List<int> CharacterDesignIds { get; set; } = [];

    /// <summary>First designs. They come as large as the ship can have them.</summary>
    [Wire] public List<int> RoomDesignIds { get; set; } = [];

    /// <summary>Only items that help aboard: nothing that is spent elsewhere.</summary>
    [Wire] public string RewardString { get; set; } = "";

    public int Day => SupplyDayId % 100;
}
