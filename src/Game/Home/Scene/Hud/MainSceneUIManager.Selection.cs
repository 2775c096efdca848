using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Carrying;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Selection;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Tutorial;
using Orvane.Game.Visuals.Effects;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>What the player chooses on the ship. One thing is chosen at a time; a drag on it takes it into the hand.</summary>
public partial class MainSceneUIManager
{
    /// <summary>Until then captains read how a room is moved: before it is chosen, a drag moves the view.</summary>
    private const int LevelOfHints = 2;
    private const float LookSeconds = 0.8f;

    /// <summary>Up to this step of the tutorial, what is chosen stays chosen.</summary>
    private const TutorialStep LastHeldStep = TutorialStep.TapCrewButton;

    /// <summary>The frame around what is chosen; what is carried hangs on it.</summary>
    public SceneObject selectionHighlight = null!;

    /// <summary>Holds rooms that only show where something could stand.</summary>
    public SceneObject selectionGhostLayerContainer = null!;

    public SelectionMenu selectionMenu = null!;
    public Hand hand = null!;

    /// <summary>Whom the player has looked at last.</summary>
    public CharacterMainEntity? selectedCharacter;

    /// <summary>
    /// While the player is to choose somebody of the crew, neither rooms nor items hear them. Whoever clicks on one is told so.
    /// </summary>
    public static bool IsHeldByLesson(PointerMoment type)
    {
        bool isHeld = TutorialManager.tutorialing
            && TutorialManager.Instance.CurrentStep is TutorialStep.SelectUpgradeCharacter or TutorialStep.SelectCharacterForAssigningJob;
        if (isHeld && type == PointerMoment.Click) TutorialManager.Instance.Remind();
        return isHeld;
    }

    /// <summary>Hears the pointer for all rooms of the ship.</summary>
    public void RoomInputEvent(SceneObject room, PointerMoment type, PointerEvent data)
    {
        if (IsHeldByLesson(type) || EntityPicture.Of<RoomMainEntity>(room) is not { Room.Locked: false } placed
            || IsLedThere(placed, type) || !IsForSelection(room, type, data.Clicks)) return;
        if (selectedObject != room)
        {
            placed.CollectWhatWaits();
            RoomSelected(placed);
        }
        else if (FleetRights.Has(HelmDeed.MoveRooms)) hand.Take(new PlacedRoomLoad(placed, data.Pixel - data.Delta));
    }

    /// <summary>
    /// Whom the tutorial asks to drag to a room gets there by a click on it, too: it would only let go of them, and the lesson would begin
    /// again.
    /// </summary>
    internal bool IsLedThere(RoomMainEntity room, PointerMoment type)
    {
        if (type != PointerMoment.Click || !IsFree
            || EntityPicture.Of<CharacterMainEntity>(TutorialManager.LoadFor(room.Object)) is not { } member) return false;
        Forget();
        CrewQuarters.Instance?.PlaceCrew(member, room);
        Deselect(member.Object);
        return true;
    }

    public void LookAt(SceneObject item) =>
        MainSceneController.Instance?.SetFocusTarget(item, animate: true, LookSeconds, refocusOnShip: true);

    /// <summary>Hears the pointer for the modules in the rooms.</summary>
    public void ModuleInputEvent(SceneObject module, PointerMoment type, PointerEvent data)
    {
        if (IsHeldByLesson(type) || EntityPicture.Of<ModuleEntity>(module) is not { selectable: true, Item.ItemDesign: { } design } placed
            || !IsForSelection(module, type, data.Clicks)) return;
        if (selectedObject != module) ModuleSelected(placed);
        else if (!FleetRights.Has(HelmDeed.DeployItems)) return;
        else if (ItemRequirements.Allow(design,
            "You cannot place this module on your ship until the following requirements have been fulfilled:"))
        {
            SoundManager.Instance.PlaySoundAt("Click.ogg", module.Box.WorldPosition);
            hand.Take(new ModuleLoad(placed));
        }
    }

    /// <summary>Chooses a room of the ship, where everything then stands still, and shows what can be done with it.</summary>
    public void RoomSelected(RoomMainEntity? roomMainEntity)
    {
        selectedRoom?.Figure?.ToggleRangeMarker(false);
        if (roomMainEntity is not { Object: { } picture, RoomDesign: { } design } room) return;
        selectedRoom = room;
        RoomServices.Instance!.hasAskedToRefill = false;
        Choose(room, picture.Box.Size, room.LocalPosition.ConvertToVector2());
        picture.Get<AnimationObjectNew>()?.Enabled = false;
        bool isHinted = My.ShipLevel <= LevelOfHints && FleetRights.Has(HelmDeed.MoveRooms);
        OpenSelectionMenu(isHinted ? "{0}: drag it to move it".Translate(design.RoomName) : design.RoomName, () => RoomOptions.Of(room));
        if (design.RoomType == RoomType.AntiCraft) room.Figure?.ToggleRangeMarker(true);
    }

    /// <summary>Builds the rooms of the player's ship.</summary>
    public void CreateRooms(ShipEntity playerShipEntity, Action<ShipEntity> del, bool createSmoke) =>
        RoomManager.Instance.CreateRendererRooms(isBattle: false, playerShipEntity, del, RoomInputEvent,
            createSmoke, isMainSceneEntity: true);

    /// <summary>The cell nearest to a point of the ship; null when none is close.</summary>
    public static Grid? GetNearestGridAtPoint(Vector2 point, ShipEntity shipEntity)
    {
        const float HalfDiagonal = 17.67767f;
        return shipEntity.gridMap?.grid.Cast<Grid>().Where(cell => cell.IsActive && Distance(cell) <= HalfDiagonal).MinBy(Distance);

        float Distance(Grid cell) => Vector2.Distance(cell.LocalPosition.ConvertToVector2(), point);
    }

    /// <summary>Called when the player touches what lies beside the ship.</summary>
    public void CloseSelectionMenu()
    {
        if (TutorialManager.tutorialing && TutorialManager.Instance.CurrentStep <= LastHeldStep) return;
        SoundManager.Click();
        Deselect();
    }

    public void HideSelectionMenu()
    {
        selectionMenu.Hide();
        Home?.selectionMenuDeselector.Active = false;
        Home?.mouseDragging = false;
        Home?.ignorePanning = true;
    }

    public void DeselectDelegate()
    {
        if (selectedObject != null && !mouseAttached) Deselect();
    }

    /// <summary>Lets go of what is chosen.</summary>
    public void Deselect() => Deselect(selectedObject);

    /// <summary>Lets go of what was chosen, also when <see cref="selectedObject"/> no longer names it.</summary>
    public void Deselect(SceneObject? selected)
    {
        if (EntityPicture.Of<CharacterEntity>(selected) is { CurrentRoom.RoomDesign.RoomType: RoomType.Bedroom })
            TutorialManager.Instance.DropTutorialStep(TutorialStep.DragCharacterToLaserRoom);
        Forget();
        selectionHighlight.Get<FadeSpriteAnimator>()!.animating = false;
        selectionHighlight.Active = false;
        Home?.playerShipEntity?.Figure?.clickDetector?.Active = false;
        HideSelectionMenu();
    }

    /// <summary>What was chosen goes on with what it does; the frame stays for what comes next.</summary>
    public void Forget()
    {
        SceneObject? chosen = selectedObject;
        selectedObject = null;
        switch (EntityPicture.Of<GameEntity>(chosen))
        {
            case RoomMainEntity room:
                room.isSelected = false;
                chosen!.Get<AnimationObjectNew>()?.Enabled = true;
                room.Figure?.ToggleRangeMarker(false);
                break;
            case CharacterEntity { Figure: { } figure } member:
                member.isSelected = false;
                figure.ApplyGroupColor();
                figure.SetBorderState(false);
                figure.DestroyBubbleAnimation();
                if (Home?.playerShipEntity?.Figure?.batchingContainer?.Get<BatchingContainer>() is { } layers && !member.IsUI)
                    figure.MoveToWorldContainer(layers);
                if (member.Character is { RoomId: not 0 }) member.InitializeAnimation();
                break;
            case ModuleEntity { Figure: { } figure } module:
                module.isSelected = false;
                figure.FrameChosen(false);
                break;
        }
    }

    /// <summary>Takes off the pointer what hangs there.</summary>
    public void ClearMouseAttachments()
    {
        SharedManager.Instance.DestroyAllChildObjects(hand.mouseAttachment);
        SharedManager.Instance.DestroyAllChildObjects(selectionGhostLayerContainer);
    }

    /// <summary>The player can take up something of the ship.</summary>
    public bool IsFree => !mouseAttached && !MenuPanelController.IsMenuPanelOpen && Home is { viewPort.Interactable: true };

    /// <summary>
    /// True for a click that chooses the thing, and for a drag of what is chosen. What was chosen before is so no longer.
    /// </summary>
    /// <param name="clicks">A double click doesn't let go of what it has chosen.</param>
    public bool IsForSelection(SceneObject item, PointerMoment type, int clicks = 1)
    {
        if (mouseAttached || MenuPanelController.IsMenuPanelOpen
            || type is PointerMoment.Enter or PointerMoment.Exit or PointerMoment.Down or PointerMoment.Up or PointerMoment.Wheel)
            return false;
        if (selectedObject == item)
        {
            if (type is PointerMoment.DragStart or PointerMoment.DragEnd) return type == PointerMoment.DragStart;
            if (clicks > 1) return false;
            if (EntityPicture.Of<RoomEntity>(item) != null)
                SoundManager.Instance.PlaySoundAt("error.ogg", item.Box.WorldPosition);
            Deselect(item);
            return false;
        }
        if (type == PointerMoment.DragEnd) return false;
        if (selectedObject != null) Deselect();
        return type == PointerMoment.Click && IsFree;
    }

    public void Choose(GameEntity entity, Vector2 size, Vector2 place, bool isFramed = true)
    {
        // The sign above a room also leads there from something else.
        if (selectedObject != entity.Object) Forget();
        selectedObject = entity.Object;
        entity.isSelected = true;
        hand.ShowFrame(size, place, isFramed);
        // Beside the thing, a hand that takes it by its frame would move the view.
        selectionHighlight.Box.Size = size;
        Home!.playerShipEntity!.Figure!.clickDetector?.Active = true;
    }

    public void OpenSelectionMenu(string title, Func<IEnumerable<SelectionOption>> options, float seconds = 0.1f)
    {
        if (MenuPanelController.IsMenuPanelOpen) return;
        Home!.ignorePanning = true;
        Home.selectionMenuDeselector.Active = true;
        selectionMenu.Show(selectionHighlight, title, options, seconds);
        // Crew and modules have a sound of their own.
        if (EntityPicture.Of<RoomMainEntity>(selectedObject) != null) SoundManager.Click();
    }

    /// <summary>Where something is seen among the ship's cells.</summary>
    public static Vector2 PlaceOnShip(SceneObject item) =>
        Vector2.Transform(item.Box.WorldPosition,
            Matrix3x2.Invert(Home!.playerShipEntity!.Figure!.templateLayer!.Box.ToRoot, out Matrix3x2 back) ? back : Matrix3x2.Identity);

    private void ModuleSelected(ModuleEntity module)
    {
        SceneObject picture = module.Object!;
        SoundManager.Instance.PlaySoundAt("RoomSelection.ogg", picture.Box.WorldPosition);
        Choose(module, picture.Box.Size, PlaceOnShip(picture), isFramed: false);
        module.Figure?.FrameChosen(true);
        OpenSelectionMenu(module.Item!.ItemDesign!.ItemDesignName, () => ModuleOptions.Of(module));
    }
}
