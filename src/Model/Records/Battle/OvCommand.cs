using System.Globalization;
using System.Text;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Battle;

/// <summary>One command in a battle: what, who, on what, and the frame at which it takes effect.</summary>
public sealed class OvCommand : OvObject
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

    /// <summary>The command as it is stored with its battle: what its type needs, and no more. Empty for one that isn't stored.</summary>
    public string Description
    {
        get
        {
            // Crew who join the battle later are known by the id alone.
            if (actor == null && CharacterId == 0) return "";
            if (actor != null) (RoomId, CharacterId) = (actor.RoomId, actor.CharacterId);
            TargetRoomId = target?.RoomId ?? 0;
            return CommandType switch
            {
                BattleCommandType.SetPower => Element(("Parameter", Parameter), ("Frame", Frame), ("RoomId", RoomId)),
                BattleCommandType.SetTarget or BattleCommandType.UseSpecialPower =>
                    Element(("Frame", Frame), ("RoomId", RoomId), ("CharacterId", CharacterId), ("TargetRoomId", TargetRoomId)),
                BattleCommandType.SetItem => Element(("Frame", Frame), ("RoomId", RoomId), ("ItemDesignId", ItemDesignId)),
                BattleCommandType.Escape => Element(("Frame", Frame)),
                BattleCommandType.UseItem =>
                    Element(("Frame", Frame), ("ItemDesignId", ItemDesignId), ("RoomId", RoomId), ("CharacterId", CharacterId)),
                BattleCommandType.SelectCharacter => Element(("Frame", Frame), ("CharacterId", CharacterId)),
                _ => "",
            };
        }
    }

    /// <summary>Finds who acts, and on what, in the battle that runs. A crew member counts before its room.</summary>
    public void Bind(IEnumerable<IBattleEntity> rooms, IEnumerable<IBattleEntity> crew)
    {
        actor = (CharacterId == 0 ? null : crew.FirstOrDefault(member => member.CharacterId == CharacterId)) ?? Room(RoomId);
        target = Room(TargetRoomId);

        IBattleEntity? Room(int id) => id == 0 ? null : rooms.FirstOrDefault(room => room.RoomId == id);
    }

    private string Element(params ReadOnlySpan<(string Name, int Value)> values)
    {
        StringBuilder text = new StringBuilder()
            .Append(CultureInfo.InvariantCulture, $"<Command Index=\"{Index}\" CommandType=\"{CommandType}\"");
        foreach ((string name, int value) in values) text.Append(CultureInfo.InvariantCulture, $" {name}=\"{value}\"");
        return text.Append(" />").ToString();
    }
}
