using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>A neighbor: a made-up captain whom players meet on boards, in searches and in the chat.</summary>
public sealed class Captain : OvObject
{
    /// <summary>The id of their account, too.</summary>
    [Wire] public int CaptainId { get; set; }
    [Wire] public string CaptainName { get; set; } = "";
    [Wire] public int CharacterDesignId { get; set; }

    /// <summary>The <see cref="ReadyShip"/> that is theirs. <see cref="NeighborShips"/> tells which one they fly.</summary>
    [Wire] public int ShipId { get; set; }

    /// <summary>How far their crew have come, where that is further than their ship tells: 0 for most.</summary>
    [Wire] public int CrewLevel { get; set; }
    [Wire] public int Trophy { get; set; }
    [Wire] public int FleetId { get; set; }
    [Wire] public AllianceMembership Membership { get; set; }

    /// <summary>What they say in the chat.</summary>
    [Wire] public string Line { get; set; } = "";
}
