namespace Orvane.LocalServer;

/// <summary>What arrives for the league's ships on a day; after the last row they begin anew.</summary>
public sealed class SupplyDay : OvObject
{
    [Wire] public int SupplyDayId { get; set; }
    [Wire] public List<int> CharacterDesignIds { get; set; } = [];
    [Wire] public List<int> RoomDesignIds { get; set; } = [];

    /// <summary>Only items that help aboard: nothing that is spent elsewhere.</summary>
    [Wire] public string RewardString { get; set; } = "";
}
