using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Battle;

/// <summary>One command in a battle: what, who, on what, and the frame at which it takes effect.</summary>
[Wire("Command")]
public sealed partial class OvCommand : OvObject
{
    /// <summary>The command's place among those of its ship, from 1.</summary>
    [Wire] public int Index { get; set; }

    [Wire] public BattleCommandType CommandType { get; set; }
    [Wire] public int Frame { get; set; }

    /// <summary>The power that is asked for.</summary>
    [Wire] public int Parameter { get; set; }

    [Wire] public int ItemDesignId { get; set; }

    /// <summary>The room that acts; 0 for none.</summary>
    [Wire] public int RoomId { get; set; }

    /// <summary>The crew member that acts; 0 for none.</summary>
    [Wire] public int CharacterId { get; set; }

    [Wire] public int TargetRoomId { get; set; }

    /// <summary>A player gave it, now or in the battle that is replayed.</summary>
    public bool manual { get; set; }

    public IBattleEntity? actor { get; set; }
    public IBattleEntity? target { get; set; }
}
