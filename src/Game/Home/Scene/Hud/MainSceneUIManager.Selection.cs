namespace Orvane.Game.Home.Scene.Hud;

/// <summary>What the player chooses and carries.</summary>
public partial class MainSceneUIManager
{
    /// <summary>For all crew members at home, in rooms and in the inventory.</summary>
    public void CrewInputEvent(SceneObject crew, PointerMoment type, PointerEvent data) => Pending.Note();

    /// <summary>The same for rooms.</summary>
    public void RoomInputEvent(SceneObject room, PointerMoment type, PointerEvent data) => Pending.Note();

    public void ModuleInputEvent(SceneObject module, PointerMoment type, PointerEvent data) => Pending.Note();

    /// <summary>Nothing is chosen any more.</summary>
    public void Deselect(SceneObject? selected) => Pending.Note();

    /// <summary>Takes off the pointer what it carries.</summary>
    public void ClearMouseAttachments() => Pending.Note();

    /// <summary>Puts a new room under the pointer, for the player to place.</summary>
    public void BuyRoom(RoomDesign roomDesign) => Pending.Note();

    /// <summary>
    /// Pays for a room's next design, or for a skin of its own one, and starts the work. The close action runs first; with an
    /// error it is all that happens, and the player is told.
    /// </summary>
    public void StartRoomUpgrade(RoomMainEntity upgradingRoomEntity, Action? closeAction, RoomDesign upgradeRoomDesign, int mineralCost,
        int gasCost, int supplyCost, int ridudivCost, OvServerMessage? error, Skin? skin = null)
    {
        Pending.Note();
        closeAction?.Invoke();
    }

    /// <summary>Pays for a new hull, which no cost means to be one of the same level, and starts the work.</summary>
    public void PurchaseShip(ShipDesign shipDesign, OvResourceGroup[]? cost) => Pending.Note();

    /// <summary>The new hull is ready: the game starts anew with it.</summary>
    public void ShipUpgradeComplete() => Pending.Note();

    /// <summary>Raises a crew member's level for gas. One of the actions runs at the end, the second if the player doesn't want to.</summary>
    public void UpgradeCharacter(CharacterEntity character, Action? closeAction, Action? cancelAction)
    {
        Pending.Note();
        cancelAction?.Invoke();
    }

    /// <summary>Shows how a crew member leaves through the airlock.</summary>
    public void EjectCrew(CharacterEntity character) => Pending.Note();

    /// <summary>
    /// Takes what all rooms have produced. With a server call the server is asked, otherwise it is known already; the action
    /// runs at the end.
    /// </summary>
    public void CollectAllResources(Action? endAction, bool animate, bool serverCall)
    {
        Pending.Note();
        endAction?.Invoke();
    }
}
