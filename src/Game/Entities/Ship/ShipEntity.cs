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

    /// <summary>Holds all that is inside, so that the player can touch it or not.</summary>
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

    public override int TotalPowerGenerated
    {
        get => roomEntities.Sum(room => room.Room is { RoomType: RoomType.Reactor, IsWorking: true } reactor ? (int)Math.Floor(reactor.Hp / 100) : 0);
        set { }
    }

    public double ActiveShield => Shield;

    /// <summary>Crew of the fleet on this ship.</summary>
    public List<CharacterEntity> AlliedCharacterEntities => characterEntities.FindAll(member => member.Character is { IsBorrowedCrew: true });

    public List<RoomEntity> RoomsWithExterior => roomEntities.FindAll(room => room.Figure?.exterior.Exists() == true);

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

    /// <summary>Makes the ship's crew: in their rooms, or in the inventory where there is one. Ends before it returns.</summary>
    public virtual void InitializeCrew(CharacterManager.CrewButtonClickDelegate? del, SceneObject? inventory, Action? endDel)
    {
        foreach (OvCharacter member in OvShip?.Characters ?? [])
        {
            if (member.RoomId != 0 && member.ShipId == OvShip!.ShipId)
            {
                if (roomEntities.Find(room => room.Id == member.RoomId) is not { } room) continue;
                CharacterEntity entity = CharacterManager.Instance.CreateCrew(ShipBattleEntity == null ? EntityCategory.Main : EntityCategory.Battle, this, room, member, del, showsStats: false);
                InitializeInRoom(member, entity);
                entity.InitializeAnimation();
            }
            else if (inventory != null && !UserManager.stationLogin) CharacterManager.Instance.CreateNonStandardCrew(this, inventory, member, del);
        }
        endDel?.Invoke();
    }

    /// <summary>Shows the ship with its hull open or closed; it can grow into its size.</summary>
    public virtual void ShowShip(bool showExterior, bool animateScale = false, float scaleTime = 0)
    {
        if (shipExterior.Exists()) shipExterior.Active = showExterior;
        if (exteriorWeaponsLayer.Exists()) exteriorWeaponsLayer.Active = showExterior;
        if (animateScale) GrowIn(scaleTime);
        ActivateAllCrews();
        ActivateAllModules();
    }

    /// <summary>Mirrors the ship. Each time: ask <see cref="isFlipped"/> first.</summary>
    public void FlipShip()
    {
        isFlipped = true;
        Mirror(shipInterior);
        if (shipExterior.Exists()) shipExterior.Box.Scale = new(-1, 1);
        foreach (CharacterEntity member in characterEntities) member.Figure?.SwitchFacing(-1);
        foreach (RoomEntity room in roomEntities) room.Figure?.FlipOnShip();
    }

    /// <summary>Somebody of its crew has died.</summary>
    public virtual void CharacterDie(CharacterEntity characterEntity) { }

    public void ActivateAllCrews()
    {
        foreach (CharacterEntity member in characterEntities)
            member.Figure?.container?.Active = true;
    }

    public void ActivateAllModules()
    {
        foreach (RoomEntity room in roomEntities) room.ActivateAllModules();
    }

    /// <summary>What stands on the hull further left covers what is to its right.</summary>
    public void SortRoomsSiblingOrder()
    {
        foreach (RoomEntity room in roomEntities.Where(room => room.Room != null).OrderByDescending(room => room.Room!.Column)) room.Figure?.exterior?.BringToFront();
    }

    /// <summary>Moves the bars and marks of the crew into shared layers, and keeps them in place there each frame.</summary>
    public void MoveObjectsToWorldTransform()
    {
        if (batchingContainer?.Get<BatchingContainer>() is not { } layers) return;
        foreach (CharacterEntity member in characterEntities)
            if (member is { IsUI: false, Figure: { hasMovedToWorld: false } figure }) figure.MoveToWorldContainer(layers);
    }

    public void UpdateWorldObjects()
    {
        foreach (CharacterEntity member in characterEntities)
            if (member is { IsUI: false, Figure: { hasMovedToWorld: true } figure }) figure.UpdateWorldObjectsPosition();
    }

    /// <summary>Lets the pictures of the ship's designs go.</summary>
    public void ClearEngineSpriteData()
    {
        SpriteManager sprites = SpriteManager.Instance;
        if (OvShip?.ShipDesign is { } hull) sprites.ClearEngineSpriteData([hull]);
        sprites.ClearEngineSpriteData(Distinct(roomEntities.SelectMany(room => room.modules).Select(module => module.Item?.ItemDesign)
            .Concat(characterEntities.SelectMany(member => member.Character?.EquippedItems ?? []).Select(item => item.ItemDesign))));
        sprites.ClearEngineSpriteData(Distinct(characterEntities.Select(member => member.Character?.CharacterDesign)));
        sprites.ClearEngineSpriteData(Distinct(roomEntities.Select(room => room.RoomDesign)));
    }

    /// <summary>A crew member has come into its room.</summary>
    protected virtual void InitializeInRoom(OvCharacter record, CharacterEntity member) { }

    protected void GrowIn(float seconds)
    {
        if (Object is not { } picture) return;
        Vector2 size = picture.Box.Scale;
        picture.Box.Scale = default;
        picture.Grow(size, seconds);
    }

    private static void Mirror(SceneObject? item)
    {
        if (item?.Get<Image>() is { } picture) picture.FlipX = true;
    }

    private static T[] Distinct<T>(IEnumerable<T?> designs) where T : class => [.. designs.OfType<T>().Distinct()];
}
