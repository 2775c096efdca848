namespace Orvane.Game.Entities.Crew;

/// <summary>A crew member.</summary>
public partial class CharacterEntity : GameEntity
{
    public virtual OvCharacter? Character { get; set; }

    /// <summary>Where the member stands; none for one who isn't placed.</summary>
    public virtual RoomEntity? CurrentRoom { get; set; }

    /// <summary>A room that made the member, and hears of the death.</summary>
    public RoomEntity? delegateRoomEntity;

    public PetEntity? petEntity;

    public override GameEntityType GameEntityType => GameEntityType.Character;
    public override int Id => Character?.CharacterId ?? 0;
    public override bool IsAlive { get; set; } = true;

    /// <summary>In hundredths, as the record keeps them.</summary>
    public override double Hp { get => Character?.Hp ?? 0; set => Pending.Note(); }

    public override double MaxHp => Pending.Noted(0d);

    /// <summary>Drawn in a menu.</summary>
    public virtual bool IsUI => false;

    /// <summary>What the member does, and how it looks. The dead do nothing new.</summary>
    public CharacterStatus Status
    {
        get => Character?.characterStatus ?? CharacterStatus.Stand;
        set => Pending.Note();
    }

    // From the left and the bottom edge of the ship.
    public virtual double XCoordinateShipRelative => Pending.Noted(0d);
    public virtual double YCoordinateShipRelative => Pending.Noted(0d);

    /// <summary>Binds the member to its record, its ship and its room.</summary>
    public virtual void SetCharacterEntity(ShipEntity? ship, RoomEntity? room, OvCharacter record) => Pending.Note();

    public virtual void CharacterDie() => Pending.Note();
    public void PlayDeathAnimation() => Pending.Note();

    /// <summary>After the seconds the figure fades away.</summary>
    public void StartDestroyTimer(float time) => Pending.Note();
}
