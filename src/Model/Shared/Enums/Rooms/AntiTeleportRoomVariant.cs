namespace Orvane.Model.Shared.Enums;

/// <summary>What a room does to enemy crew who teleport aboard.</summary>
public enum AntiTeleportRoomVariant
{
    Block,
    Capture,
    Damage,
}
