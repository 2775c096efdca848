namespace Orvane.Game.Battle.Ship.Rooms.Systems;

/// <summary>Lets the ship evade. Each charge gives back some of the evasion that shots have worn down.</summary>
public sealed class EngineRoomEntity : ReloadRoomEntity
{
    /// <summary>In percent at full power; a wreck gives none.</summary>
    public double BaseDodge => IsAlive ? RoomDesign.Capacity : 0;

    /// <summary>The evasion in percent that the engine gives with its present power.</summary>
    public double Evasion => RoomDesign is { MaxSystemPower: > 0 } design ? BaseDodge * AssignedPower * 100 / design.MaxSystemPower : 0;

    /// <summary>The evasion in percent that it would give at full power.</summary>
    public double IndividualEvasion => RoomDesign.Capacity;

    /// <summary>What a charge gives back. Engineers make it more.</summary>
    public double EvasionGain => (CharacterBonus + 100) * (Evasion * RoomDesign.ManufactureCapacity) / 1_000_000;

    /// <summary>In whole percent, as the player reads it.</summary>
    public string DisplayedDodge => $"{Math.Floor(Evasion)}{Lookups.Current.Translate("%")}";

    protected override bool CanDo => ShipBattleEntity is { } ship && ship.AvailableEvasion < ship.MaxEvasion;

    protected override void RoomAction()
    {
        base.RoomAction();
        ShipBattleEntity!.IncrementEvasion(EvasionGain);
    }
}
