namespace Orvane.Game.Entities.Ship.Home;

/// <summary>The player's own ship at home.</summary>
public sealed class ShipMainEntity : ShipRendererEntity
{
    /// <summary>What the button beside the upgrade's countdown does.</summary>
    public Action? rushUpgradeAction;

    public SceneObject? shipUpgradeTimerPanel, shipUpgradeTimerBar, shipUpgradeTimerBarFrame, shipUpgradeSpeedUpButton;
    public Text? shipUpgradeTimerText;

    public OvMainShip? OvMainShip => OvShip as OvMainShip;

    /// <summary>The player's own crew that is lent to the fleet.</summary>
    public List<CharacterEntity> CrewDonatedToAlliance => Pending.Noted<List<CharacterEntity>>([]);

    public void StartShipUpgradeTimer() => Pending.Note();
    public void ToggleShipUpgradeTimer(bool state) => Pending.Note();

    /// <summary>The room that covers a point of the room layer.</summary>
    public RoomMainEntity? GetRoomEntityAtPosition(Vector2 pos) => Pending.Noted<RoomMainEntity?>(null);

    public RoomMainEntity? GetRoomEntityOnShipByID(int roomId) =>
        roomEntities.Find(room => room.Id == roomId) as RoomMainEntity;

    public CharacterEntity? GetCharacterEntityByCharacterId(int characterId) =>
        characterEntities.Find(member => member.Id == characterId);

    /// <summary>Of those that are being built.</summary>
    public RoomMainEntity? GetRoomWithShortestConstructionTime() => Pending.Noted<RoomMainEntity?>(null);

    /// <summary>The rooms and the crew take touches, or let them pass.</summary>
    public void SetInnerLayerState(bool state) => Pending.Note();

    /// <summary>How much ammunition is lost without the room, queued units included.</summary>
    public int CountAmmoRemoved(RoomEntity removingRoom) => Pending.Noted(0);

    public void RemoveExcessAmmo(RoomEntity removingRoom) => Pending.Note();

    public void UpdateAllRoomExteriorSkins(SpriteDesign? skinSprite) => Pending.Note();

    /// <summary>Shows what the rooms have made.</summary>
    public void InitializeRoomCollectibles() => Pending.Note();

    /// <summary>Marks the rooms or the crew that the running guide asks for.</summary>
    public void AddGuideObjects() => Pending.Note();

    /// <summary>Builds the modules of all rooms anew.</summary>
    public void UpdateShipRooms() => Pending.Note();

    public void RearmCompleteDelegate(List<OvRoom>? returnedRooms, List<OvItem>? returnedItems) => Pending.Note();
}
