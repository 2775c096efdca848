namespace Orvane.Game.Entities.Ship;

/// <summary>A ship with its rooms and its crew. All its layers lie on its middle.</summary>
public partial class ShipEntity : GameEntity
{
    public ShipEntity() => shipEntity = this;

    public OvShip? OvShip;

    public SceneObject? shipInterior, shipExterior, shipShield;
    public SceneObject? gridLayer, roomLayer, frameLayer, overlayLayer, characterLayer;
    public SceneObject? exteriorWeaponsLayer, thrusterLayer, particleLayer, templateLayer;

    /// <summary>Takes the touches on the ship.</summary>
    public SceneObject? clickDetector;

    public SceneObject? innerLayer;

    /// <summary>Holds the <see cref="BatchingContainer"/>.</summary>
    public SceneObject? batchingContainer;

    /// <summary>The cells and the ways over them; made anew by <see cref="CreateGridsNew"/>.</summary>
    public GridMap? gridMap;

    /// <summary>All rooms, stored ones included, in the order in which they came.</summary>
    public List<RoomEntity> roomEntities = [];

    public List<CharacterEntity> characterEntities = [];

    /// <summary>The ship is drawn mirrored.</summary>
    public bool isFlipped;

    public double Shield;

    /// <summary>The hull's columns and rows of cells.</summary>
    public override double Width => (OvShip?.columns ?? 0) * Grid.GRID_WIDTH;

    public override double Height => (OvShip?.rows ?? 0) * Grid.GRID_WIDTH;

    /// <summary>Crew of the fleet on this ship.</summary>
    public List<CharacterEntity> AlliedCharacterEntities => Pending.Noted<List<CharacterEntity>>([]);

    public List<RoomEntity> RoomsWithExterior => Pending.Noted<List<RoomEntity>>([]);

    /// <summary>Makes the cells from the hull's mask, then calls back before it returns.</summary>
    public void CreateGridsNew(Action<ShipEntity>? del, bool flip, bool createGridObjects)
    {
        Pending.Note();
        del?.Invoke(this);
    }

    /// <summary>Prepares the ship once its rooms stand.</summary>
    public virtual void InitializeShip() => Pending.Note();

    /// <summary>Makes the ship's crew: in their rooms, or in the inventory where there is one. Ends before it returns.</summary>
    public virtual void InitializeCrew(CharacterManager.CrewButtonClickDelegate? del, SceneObject? inventory, Action? endDel)
    {
        Pending.Note();
        endDel?.Invoke();
    }

    /// <summary>Shows the ship with its hull open or closed; it can grow into its size.</summary>
    public virtual void ShowShip(bool showExterior, bool animateScale = false, float scaleTime = 0) => Pending.Note();

    /// <summary>Mirrors the ship. Each time: ask <see cref="isFlipped"/> first.</summary>
    public void FlipShip() => Pending.Note();

    /// <summary>Somebody of its crew has died.</summary>
    public virtual void CharacterDie(CharacterEntity characterEntity) { }

    public void ActivateAllCrews() => Pending.Note();
    public void ActivateAllModules() => Pending.Note();
    public void SortRoomsSiblingOrder() => Pending.Note();
    public void BatchRoomLayers() => Pending.Note();

    /// <summary>Moves the bars and marks of the crew into shared layers, and keeps them in place there each frame.</summary>
    public void MoveObjectsToWorldTransform() => Pending.Note();

    public void UpdateWorldObjects() => Pending.Note();

    /// <summary>Lets the pictures of the ship's designs go.</summary>
    public void ClearEngineSpriteData() => Pending.Note();
}
