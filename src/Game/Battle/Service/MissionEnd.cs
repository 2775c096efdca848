using Orvane.Model.Shared.Json;

namespace Orvane.Game.Battle.Service;

/// <summary>How a mission has ended that no ships decide. Only the game that has played it can tell.</summary>
internal sealed class MissionEnd : Jsonable
{
    public int BattleId { get; set; }
    public int ShipId { get; set; }
    public OutcomeType Outcome { get; set; }
    public string Commands { get; set; } = "";

    /// <summary>The ids of the player's crew who still stand after a fight.</summary>
    public string Survivors { get; set; } = "";
}
