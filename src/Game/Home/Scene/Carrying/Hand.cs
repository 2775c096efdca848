using System.Collections;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Tutorial;
using Orvane.Game.Visuals.Core;
using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Home.Scene.Carrying;

/// <summary>
/// Carries one thing at a time with the pointer, until the player lets it go. While a popup asks something it waits; Escape, a menu or
/// the way to another scene put the thing back.
/// </summary>
public sealed class Hand : Component
{
    private const float HullSeconds = 0.5f, Edge = 0.85f;

    /// <summary>How fast the view moves on for each pixel beyond the edge, and at most, in a second.</summary>
    private const float EdgeHaste = 60, Fastest = 600;

    private static readonly Color same = ColorHelper.Yellow, free = ColorHelper.Lime, taken = ColorHelper.Red;

    /// <summary>Carries what the player has taken up, above everything on the ship.</summary>
    public SceneObject mouseAttachment = null!;

    /// <summary>Shown while two things would change places.</summary>
    public SceneObject roomSwapIcon = null!;

    private bool isCanceled, hadFinger;

    /// <summary>1 on each axis on which the pointer was away from the edge since it took the thing.</summary>
    private Vector2 scrolls;

    /// <summary>What the hand holds.</summary>
    public Load? Load { get; private set; }

    private static MainSceneController Home => MainSceneController.Instance!;
    private static MainSceneUIManager Display => MainSceneUIManager.Instance!;
    private static ShipMainEntity Ship => Home.playerShipEntity!;

    /// <summary>
    /// A quick drag ends in the frame in which it begins, and the other buttons carry nothing: then everything stays where it is, and
    /// nothing is chosen.
    /// </summary>
    public void Take(Load load)
    {
        if (Load != null) return;
        if (load.IsHeld && IsLetGo) Display.Deselect();
        else Run(AttachObjectToMouse(load));
    }

    public void Cancel() => isCanceled = true;

    /// <summary>The frame lies among the ship's cells, so that it moves with them.</summary>
    public void ShowFrame(Vector2 size, Vector2 place, bool isVisible = true)
    {
        const float Rim = 6, PulseSeconds = 0.5f, LowestPulse = 0.2f;
        SceneObject frame = Display.selectionHighlight;
        frame.MoveTo(Ship.Figure!.templateLayer!);
        frame.Active = true;
        frame.Box.Scale = Vector2.One;
        frame.Box.Size = size + new Vector2(Rim);
        frame.Box.Position = place;
        roomSwapIcon.Active = false;
        FadeSpriteAnimator pulse = frame.Get<FadeSpriteAnimator>()!;
        pulse.minFade = LowestPulse;
        pulse.animTime = PulseSeconds;
        // It may be shown again while the same one is chosen, after a look at the map.
        pulse.autoAnimate = isVisible;
        Tint(Color.White);
        pulse.Initialize();
        if (isVisible) return;
        pulse.animating = false;
        SpriteRendererOverride.SetAlpha(frame, 0);
    }

    protected override void OnDisable()
    {
        Load = null;
        Display.mouseAttached = false;
    }

    private bool IsLetGo => !Stage.Pointer.IsDown() && Stage.Pointer.Fingers == 0;

    private IEnumerator AttachObjectToMouse(Load load)
    {
        PickUp(load);
        double openFrom = 0;
        bool isCovered;
        do
        {
            Follow(load);
            // The press that closes a popup or a tip is not for the ship, nor is the second one of those who always click twice.
            if (AlertController.IsAnyAlertOpen || TutorialManager.showingTip)
                openFrom = Stage.Clock.RealNow + PointerEvent.DoubleClickSeconds;
            isCovered = Stage.Clock.RealNow < openFrom;
            // Nor are those in a menu, which may also have opened by itself.
            isCanceled |= MenuPanelController.GetVisibleMenuPanel() is { disableUIBlocker: false };
            // Whoever lets go of it meanwhile would find it on the pointer.
            isCanceled |= isCovered && load.IsHeld && IsLetGo;
            // The window lets go by itself when the player turns to another one.
            isCanceled |= load.IsHeld && !Configuration.Instance.HasFocus;
            // The rest of the press that gives it up is heard by what was pressed.
            if (!isCanceled) yield return null;
            // A quick hand lets go while it still moves. A finger that is gone points nowhere.
            if (!isCanceled && Stage.Pointer.WasReleased()) Follow(load);
        }
        while (!isCanceled && (isCovered || !IsReleased() || load.StaysInHand()));
        PutDown(load);
    }

    private void PickUp(Load load)
    {
        Load = load;
        isCanceled = false;
        hadFinger = false;
        scrolls = default;
        Display.mouseAttached = true;
        MainSceneController.Instance!.mouseDragging = false;
        InventoryBar.Instance?.CloseCrewUiPanels();
        Display.HideSelectionMenu();
        Display.SetUIState(false);
        InventoryBar.Instance?.HideInventoryWhileOpening(true);
        Ship.HomeFigure?.SetInnerLayerState(false);
        SharedManager.Instance.DoFadePanel(Ship.Figure?.shipExterior, 0, HullSeconds, zeroHide: false);
        load.Lift(mouseAttachment);
    }

    /// <summary>However the carrying has ended, the player gets the display back.</summary>
    private void PutDown(Load load)
    {
        Load = null;
        Display.mouseAttached = false;
        Display.SetUIState(true);
        InventoryBar.Instance?.HideInventoryWhileOpening(false);
        SceneObject? chosen = Display.selectedObject;
        Display.Forget();
        load.LetGo();
        // The server couldn't tell yet which room is meant by one that was bought just now.
        bool isTooSoon = Ship.GetRoomEntityAtPosition(Display.selectionHighlight.Box.Position) is { Room.RoomId: < 1 };
        if (isCanceled || isTooSoon || load.IsGone || load.IsPutBack) load.Return();
        else load.Drop();
        // What a drop has made may be chosen already.
        if (Display.selectedObject == null) Display.Deselect(chosen);
        Display.ClearMouseAttachments();
        Display.AllowMainSceneUpdate();
    }

    private bool IsReleased()
    {
        bool isLifted = hadFinger && Stage.Pointer.Fingers == 0;
        hadFinger = Stage.Pointer.Fingers > 0;
        // Whoever turns to another window with the button down hasn't chosen a place.
        return isLifted || Stage.Pointer.WasReleased() && Configuration.Instance.HasFocus;
    }

    private void Follow(Load load)
    {
        SceneObject frame = Display.selectionHighlight;
        if (!Stage.Pointer.IsAway) FollowPointer(frame);
        if (Stage.Pointer.WasPressed(PointerButton.Right)) Cancel();
        Ship.Figure?.SetShipExteriorOpacity(0);
        Prospect prospect = load.Hover(frame.Box.Position);
        Tint(prospect.Kind switch { ProspectKind.Unchanged => same, ProspectKind.Bad => taken, _ => free });
        // A frame alone is easily overlooked.
        mouseAttachment.Alpha = prospect.Kind == ProspectKind.Bad ? 0.5f : 1;
        roomSwapIcon.Active = prospect.Kind == ProspectKind.Swap;
        Display.selectionMenu.ShowProspect(frame, prospect);
    }

    private void FollowPointer(SceneObject frame)
    {
        frame.Box.WorldPosition = Home.PointedPlace;
        if (Load is { IsHeld: false })
        {
            scrolls = default;
            return;
        }
        if (Stage.Pointer.Fingers == 2 && !TutorialManager.tutorialing)
        {
            // The first finger carries, the second one changes the distance.
            Home.DoScalingWhenMovingWithObject();
            return;
        }
        if (!TutorialManager.tutorialing) ScrollAtEdge();
        if (Configuration.Instance.MouseInputEnabled) Home.DoScalingWhenMovingWithObject();
    }

    /// <summary>
    /// The view moves on where something is carried to the edge of the
    /// screen. What comes from there, such as a card, moves nothing.
    /// </summary>
    private void ScrollAtEdge()
    {
        Vector2 half = new Vector2(Stage.Screen.Width, Stage.Screen.Height) / 2;
        Vector2 way = ((Stage.Pointer.Touch(0) ?? Stage.Pointer.Pixel) - half) * new Vector2(1, -1);
        Vector2 beyond = way - Vector2.Clamp(way, -half * Edge, half * Edge);
        scrolls = new(beyond.X == 0 ? 1 : scrolls.X, beyond.Y == 0 ? 1 : scrolls.Y);
        beyond *= scrolls;
        if (beyond != default) Home.MoveDirection(Vector2.Clamp(beyond * EdgeHaste, new(-Fastest), new(Fastest)));
    }

    private static void Tint(Color color)
    {
        FadeSpriteAnimator pulse = Display.selectionHighlight.Get<FadeSpriteAnimator>()!;
        pulse.r = color.R * 255;
        pulse.g = color.G * 255;
        pulse.b = color.B * 255;
    }
}
