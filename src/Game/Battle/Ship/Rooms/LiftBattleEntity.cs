namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>The lift of a shaft.</summary>
public sealed class LiftBattleEntity : RoomBattleEntity
{
    /// <summary>A frame, in hundredths.</summary>
    public double Speed { get; set; }
}
