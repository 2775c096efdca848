namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Launches missiles.</summary>
public sealed class MissileRoomEntity : WeaponRoomEntity
{
    /// <summary>Those in flight.</summary>
    public List<MissileEntity> deployedMissiles = [];
}
