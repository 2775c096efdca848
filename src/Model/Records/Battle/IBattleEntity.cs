namespace Orvane.Model.Records.Battle;

/// <summary>A room or a crew member in a running battle, as far as a command must name it. The id that doesn't apply is 0.</summary>
public interface IBattleEntity
{
    int RoomId { get; }

    int CharacterId { get; }
}
