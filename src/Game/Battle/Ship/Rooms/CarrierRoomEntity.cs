namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Launches crafts.</summary>
public sealed class CarrierRoomEntity : WeaponRoomEntity
{
    /// <summary>Those in flight.</summary>
    public List<CraftEntity> crafts = [];

    /// <summary>Counts the launches; crafts of one launch are a squad.</summary>
    public int launchIndex;
}
