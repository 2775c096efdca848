using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship.Figures;

namespace Orvane.Game.Entities.Ship;

/// <summary>A ship with its cells, its rooms and its crew.</summary>
public partial class ShipEntity : GameEntity
{
    public ShipEntity() => shipEntity = this;

    public OvShip? OvShip;

    /// <summary>Null while nobody looks.</summary>
    public ShipFigure? Figure => Picture as ShipFigure;

    /// <summary>The cells and the ways over them; made anew by <see cref="CreateGridsNew"/>.</summary>
    public GridMap? gridMap;

    /// <summary>All rooms that stand on it, in the order in which they came.</summary>
    [NoSync] public List<RoomEntity> roomEntities = [];

    /// <summary>The crew in the ship's rooms.</summary>
    [Sync] public List<CharacterEntity> characterEntities = [];

    /// <summary>The ship is drawn mirrored.</summary>
    [NoSync] public bool isFlipped;

    [Sync] public double Shield;

    /// <summary>The hull's columns and rows of cells.</summary>
    public override double Width => (OvShip?.columns ?? 0) * Grid.GRID_WIDTH;

    public override double Height => (OvShip?.rows ?? 0) * Grid.GRID_WIDTH;

    public override int TotalPowerGenerated
    {
        get => roomEntities.Sum(room =>
            room.Room is { RoomType: RoomType.Reactor, IsWorking: true } reactor ? (int)Math.Floor(reactor.Hp / 100) : 0);
        set { }
    }

    /// <summary>Crew of the fleet on this ship.</summary>
    public List<CharacterEntity> AlliedCharacterEntities =>
        characterEntities.FindAll(member => member.Character is { IsBorrowedCrew: true });

    /// <summary>Prepares the ship once its rooms stand.</summary>
    public virtual void InitializeShip()
    {
        gridMap?.Initialize(this);
        BuildLift();
    }

    public override void Live(float seconds)
    {
        // By index: a room that is finished may be built anew, and who has left is gone.
        for (int i = 0; i < roomEntities.Count; i++) roomEntities[i].Live(seconds);
        for (int i = 0; i < characterEntities.Count; i++) characterEntities[i].Live(seconds);
    }

    /// <summary>Shows the ship with its hull open or closed; it can grow into its size.</summary>
    public void ShowShip(bool showExterior, bool animateScale = false, float scaleTime = 0) =>
        Figure?.ShowShip(showExterior, animateScale, scaleTime);

    /// <summary>Mirrors the ship. Each time: ask <see cref="isFlipped"/> first.</summary>
    public void FlipShip()
    {
        isFlipped = true;
        Figure?.Flip();
    }

    /// <summary>Somebody of the ship's crew has died.</summary>
    public virtual void CharacterDie(CharacterEntity characterEntity) { }

    /// <summary>A crew member has come into its room.</summary>
    internal virtual void InitializeInRoom(OvCharacter record, CharacterEntity member) { }
}
