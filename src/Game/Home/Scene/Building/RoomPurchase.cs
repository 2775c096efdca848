using System.Collections;
using Orvane.Game.Battle.Crew;
using Orvane.Game.Entities.Ship.Home;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Tutorial;
using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Home.Scene.Building;

/// <summary>A bought room on its way to the ship. It follows the pointer until the player lets it go; nothing is paid before that.</summary>
public sealed partial class RoomPurchase : Component
{
    private const float Rim = 6, HullSeconds = 0.5f, SecondClick = 0.3f, PulseSeconds = 0.5f, LowestPulse = 0.2f;

    private static readonly Color free = new(0, 1, 0), taken = new(1, 0, 0);

    private RoomDesign? purchasingRoomDesign;
    private RoomTemplate? carried;
    private Grid? selectedGrid;
    private string refusal = "";
    private bool occupied, isCancelled;

    /// <summary>A bought room waits on the ship for the player's finger.</summary>
    private bool purchasingRoomWithTouchInput;

    private static MainSceneController Home => MainSceneController.Instance!;
    private static MainSceneUIManager Display => MainSceneUIManager.Instance!;
    private static ShipMainEntity Ship => Home.playerShipEntity!;
    private static SceneObject Highlight => Display.selectionHighlight;

    public void BuyRoom(RoomDesign roomDesign)
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        Run(BuyRoomWait(roomDesign));
    }

    /// <summary>The player has changed their mind.</summary>
    public void Cancel() => isCancelled = true;

    /// <summary>The player touches the room that waits for it.</summary>
    public void SelectionHighlightClicked()
    {
        if (!purchasingRoomWithTouchInput) return;
        purchasingRoomWithTouchInput = Highlight.Get<Image>()!.BlocksPointer = false;
        Run(Carry());
    }

    /// <summary>The press that chose the room in the shop doesn't put it down.</summary>
    private IEnumerator BuyRoomWait(RoomDesign roomDesign)
    {
        do yield return null;
        while (Stage.Pointer.IsDown() || Stage.Pointer.Fingers > 0);
        // Nor does the second click of those who always click twice.
        yield return Yielders.Get(SecondClick);
        while (Stage.Pointer.IsDown()) yield return null;
        purchasingRoomDesign = roomDesign;
        carried = RoomManager.Instance.CreateRoomTemplate(roomDesign, Ship.OvShip!);
        ShowHighlight();
        ShowWhereToBuild(roomDesign);
        if (Configuration.Instance.MouseInputEnabled)
        {
            yield return Carry();
            yield break;
        }
        purchasingRoomWithTouchInput = Highlight.Get<Image>()!.BlocksPointer = true;
        Highlight.Box.Position = default;
        Ship.HomeFigure?.SetInnerLayerState(false);
    }

    /// <summary>It lies among the ship's cells, so that it moves with them.</summary>
    private void ShowHighlight()
    {
        SceneObject container = carried!.container;
        Highlight.MoveTo(Ship.Figure!.templateLayer!);
        (Highlight.Active, Highlight.Box.Scale, Highlight.Box.Size) = (true, Vector2.One, container.Box.Size + new Vector2(Rim));
        container.MoveTo(Highlight);
        (container.Box.Scale, container.Box.Position) = (Vector2.One, default);
        FadeSpriteAnimator pulse = Highlight.Get<FadeSpriteAnimator>()!;
        (pulse.minFade, pulse.animTime) = (LowestPulse, PulseSeconds);
        Tint(Color.White);
        pulse.Initialize();
    }

    private static void Tint(Color color)
    {
        FadeSpriteAnimator pulse = Highlight.Get<FadeSpriteAnimator>()!;
        (pulse.r, pulse.g, pulse.b) = (color.R * 255, color.G * 255, color.B * 255);
    }

    private IEnumerator Carry()
    {
        RoomDesign design = purchasingRoomDesign!;
        (MainSceneUIManager.mouseAttached, isCancelled) = (true, false);
        Display.SetUIState(false);
        Display.HideInventoryCompletely(true);
        Ship.HomeFigure?.SetInnerLayerState(false);
        SharedManager.Instance.DoFadePanel(Ship.Figure?.shipExterior, 0, HullSeconds, zeroHide: false);
        bool isCovered;
        do
        {
            Follow(design);
            // The press that closes a popup is not for the ship.
            isCovered = AlertController.IsAnyAlertOpen;
            yield return null;
        }
        while (!isCancelled && (isCovered || !Stage.Pointer.WasReleased()));
        MainSceneUIManager.mouseAttached = false;
        Display.SetUIState(true);
        Display.HideInventoryCompletely(false);
        Display.ClearMouseAttachments();
        Highlight.Active = false;
        Drop(design);
        Display.UpdateAllResourcePanels(refreshInventory: false);
        Display.AllowMainSceneUpdate();
    }

    /// <summary>From cell to cell, as long as the pointer is over the ship.</summary>
    private void Follow(RoomDesign design)
    {
        Highlight.Box.WorldPosition = Home.mouseTracker.Box.WorldPosition;
        ScrollAtEdge();
        Home.DoScalingWhenMovingWithObject();
        Ship.Figure?.SetShipExteriorOpacity(0);
        Vector2 toFirstCell = new Vector2(1 - design.Columns, design.Rows - 1) * (float)Grid.GRID_WIDTH / 2, place = Highlight.Box.Position + toFirstCell;
        selectedGrid = Ship.ConvertPositionToGrid(new(place.X, place.Y)) is { IsActive: true } cell ? cell : null;
        (occupied, refusal) = (false, "");
        if (selectedGrid != null)
        {
            Highlight.Box.Position = selectedGrid.LocalPosition.ConvertToVector2() - toFirstCell;
            occupied = selectedGrid.IsAreaInvalid(null, design, Ship, out _, out refusal);
        }
        Tint(selectedGrid == null || occupied ? taken : free);
    }

    private void Drop(RoomDesign design)
    {
        if (isCancelled || selectedGrid is not { } cell || occupied)
        {
            TutorialManager.Instance.DropTutorialStep(TutorialStep.PlaceMiningRoom);
            if (isCancelled) return;
            if (refusal.Length > 0) AlertController.ShowAlert("Invalid Room Placement".Translate(), refusal, true);
            else SoundManager.Instance.PlaySound("error.ogg");
        }
        else if (Builders.Allow(design)) Builders.WhenFree(() => ConfirmBuildRoom(design, cell));
    }

    /// <summary>The view moves on where the player carries the room to the edge of the screen.</summary>
    private void ScrollAtEdge()
    {
        const float Inner = 0.85f, Fastest = 10;
        Vector2 half = new Vector2(Stage.Screen.Width, Stage.Screen.Height) / 2, way = (Stage.Pointer.Pixel - half) * new Vector2(1, -1);
        Vector2 beyond = way - Vector2.Clamp(way, -half * Inner, half * Inner);
        if (beyond != default) Home.MoveDirection(Vector2.Clamp(beyond, new(-Fastest), new(Fastest)));
    }

    /// <summary>New captains are shown a good place.</summary>
    private void ShowWhereToBuild(RoomDesign design)
    {
        const int FromBridge = 3;
        if (!TutorialManager.tutorialing || TutorialManager.Instance.currentStep > (int)TutorialStep.WaitConstruction) return;
        if (Ship.GetFirstRoomEntityOfType(RoomType.Bridge)?.Room is not { } bridge) return;
        TutorialObject lesson = carried!.container.Add<TutorialObject>();
        (lesson.tutorialSteps, lesson.types) = ([TutorialStep.PlaceMiningRoom], [TutorialType.Drag]);
        lesson.des1 = ["DRAG the room onto an empty space on your ship to build it."];
        lesson.references = [CreateGhostRoom(design, bridge.Column + FromBridge, bridge.Row)];
    }
}
