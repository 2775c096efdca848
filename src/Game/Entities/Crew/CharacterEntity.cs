using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Entities.Crew;

/// <summary>
/// A crew member: the record, the place on the ship and the rules. Members who can be seen have a figure, which looks at them.
/// </summary>
public partial class CharacterEntity : GameEntity
{
    /// <summary>Whoever stands here stands on the floor, not in it.</summary>
    private const double FloorHeight = 2;

    private Vector2Double position;

    /// <summary>Null while nobody looks.</summary>
    public CrewFigure? Figure => Picture as CrewFigure;

    /// <summary>A new record changes the figure, too.</summary>
    public OvCharacter? Character
    {
        get;
        set
        {
            field = value;
            Figure?.CharacterUpdate();
        }
    }

    /// <summary>Where the member stands; null for one who isn't placed.</summary>
    public RoomEntity? CurrentRoom { get; set; }

    /// <summary>A room that made the member, and hears of the death.</summary>
    [Sync] public RoomEntity? delegateRoomEntity;

    /// <summary>The member looks to the left.</summary>
    [NoSync] public bool flipped;

    public override GameEntityType GameEntityType => GameEntityType.Character;
    public override int Id => Character?.CharacterId ?? 0;
    public override bool IsAlive { get; set; } = true;

    /// <summary>The hit points, in hundredths, as the record keeps them.</summary>
    public override double Hp
    {
        get => Character?.Hp ?? 0;
        set => Character?.Hp = Math.Clamp(value, 0, Math.Max(0, MaxHp));
    }

    public override double MaxHp => Character?.MaxHp ?? 0;

    /// <summary>Drawn in a menu.</summary>
    public virtual bool IsUI => false;

    // Everybody is as large as the others, whatever they look like.
    public override double Width => 19;
    public override double Height => 22;

    /// <summary>On its ship, in the middle of the cell where it stands or walks.</summary>
    public override Vector2Double Position
    {
        get => position;
        set
        {
            position = value;
            PlacePicture();
        }
    }

    public override Vector2Double LocalPosition => new(Position.x, Position.y + FloorHeight);

    /// <summary>What the member does, and how it looks. The dead do nothing new.</summary>
    [Sync] public CharacterStatus Status
    {
        get => Character?.characterStatus ?? CharacterStatus.Stand;
        set
        {
            if (!IsAlive || Character == null || Character.characterStatus == value) return;
            Character.characterStatus = value;
            Figure?.UpdateCharacterStatusAnim();
        }
    }

    /// <summary>Binds the member to its record, its ship and its room.</summary>
    public virtual void SetCharacterEntity(ShipEntity? ship, RoomEntity? room, OvCharacter record)
    {
        Character = record;
        shipEntity = ship;
        CurrentRoom = room;
    }

    /// <summary>Lets the member begin what it does at rest.</summary>
    public virtual void InitializeAnimation() => Figure?.InitializeAnimation();

    public void SwitchFacing(bool facingLeft)
    {
        flipped = facingLeft;
        Figure?.SwitchFacing(facingLeft ? -1f : 1);
    }

    /// <summary>Sends a lent member away: for good, or to another room.</summary>
    public virtual void RemoveDonatedCrew(bool destroy, RoomEntity? teleportTarget = null)
    {
        if (destroy) shipEntity?.characterEntities.Remove(this);
        if (CurrentRoom != null)
        {
            Figure?.RunTeleportAnimation(destroy, teleportTarget);
            CurrentRoom.RemoveCrew(this);
        }
        else if (destroy) Object?.Destroy();
    }

    public virtual void CharacterDie()
    {
        delegateRoomEntity?.CharacterDeath(this);
        Figure?.Die();
        shipEntity?.CharacterDie(this);
        IsAlive = false;
        Path = [];
    }
}
