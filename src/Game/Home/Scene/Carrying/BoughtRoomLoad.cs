using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Home.Scene.Carrying;

/// <summary>
/// A room from the shop. Nothing has been paid for it yet. It waits where it could stand until it is pressed, or the pointer comes to
/// another place for it. Its note looks like a button: a press on that is one for the room.
/// </summary>
/// <param name="chosenAt">The pixel of the press that chose it.</param>
public sealed class BoughtRoomLoad(RoomPurchase purchase, RoomDesign design, Vector2 chosenAt) : RoomLoad(design, null)
{
    /// <summary>How many pixels a hand strays that stays where it is.</summary>
    private const float Stray = 4;

    /// <summary>The shop, where the price stood, may be long closed.</summary>
    private readonly string invitation = RoomPurchase.PriceOf(design).Words is { Length: > 0 } price
        ? "Build it here for {0}".Translate(price) : "Build it here".Translate();

    private RoomTemplate? picture;
    private Vector2 lying;
    private Vector2? broughtTo;
    private bool hasStirred, isPressed;

    public override bool IsDragged => false;

    private Vector2 BestPlace => FreeCell is { } cell ? MiddleAt(cell) : default;

    /// <summary>
    /// New captains are to drag it to its place, so it waits in the middle of the ship. Others may have come close, and see only a part of
    /// that: it waits as near to the best place as they see.
    /// </summary>
    private Vector2 FirstPlace => IsLesson ? default
        : (FreeCell == null ? null : NearestFit(BestPlace, IsInSight)) ?? Layer.FromScreen(Home.focusCamera.Port.Middle);

    /// <summary>It is given up only where it doesn't touch the ship, and nowhere as long as new captains are told to build it.</summary>
    private bool IsWanted => NearestFit(default, static _ => true) != null && (IsLesson && !TutorialManager.Instance.IsLeftAlone
        || Vector2.Abs(Highlight.Box.Position) - (Ship.Object!.Box.Size + Highlight.Box.Size) / 2 is { X: < 0, Y: < 0 });

    public override void Lift(SceneObject carrier)
    {
        FindPlace();
        // One that has waited for a finger is there already.
        if (picture == null)
        {
            picture = RoomManager.Instance.CreateRoomTemplate(Design, Ship.OvShip!);
            ShowWhereToBuild(picture.container);
        }
        lying = FirstPlace;
        Display.hand.ShowFrame(picture.container.Box.Size, lying);
        picture.container.MoveTo(carrier);
        picture.container.Box.Scale = Vector2.One;
        picture.container.Box.Position = default;
    }

    public override Prospect Hover(Vector2 place)
    {
        Pointer pointer = Highlight.Stage.Pointer;
        // The second press of an impatient hand was meant for the shop.
        hasStirred |= pointer.Fingers > 0 || Vector2.Distance(pointer.Pixel, chosenAt) > Stray;
        bool wasPressed = isPressed;
        isPressed = hasStirred && (pointer.IsDown() || pointer.WasReleased() || pointer.Fingers > 0);
        if (!isPressed || !wasPressed)
        {
            bool isOnNote = Display.selectionMenu.IsNotePointedAt && IsInSight(lying);
            if (!isOnNote) lying = hasStirred ? WaitingPlace(place) : FirstPlace;
            Hold = isOnNote || Covers(lying, place) ? lying - place : default;
            // Whoever presses a grey button wants to get on, not to build below it.
            if (isPressed && !IsLesson && pointer.Holds(Display.uiLayer)) Display.hand.Cancel();
        }
        // New captains may let it go anywhere in the frame that they are shown.
        Prospect prospect = !isPressed ? LieAt(lying) : IsLesson && Covers(BestPlace, place) ? LieAt(BestPlace) : base.Hover(place);
        return IsLesson && !isPressed && lying == FirstPlace ? new(ProspectKind.Unchanged)
            : SelectedGrid == null ? Prospect.Bad(!isPressed || IsWanted ? Misfit : "Don't build it".Translate())
            : prospect.Kind == ProspectKind.Good ? Prospect.Good($"{invitation}\n{prospect.Words}".TrimEnd()) : prospect;
    }

    public override bool StaysInHand()
    {
        if (!isPressed) return true;
        if (!IsWanted || Fits(Highlight.Box.Position)) return false;
        TellMisfit();
        broughtTo = lying = Highlight.Box.Position;
        return true;
    }

    public override void Return() => TutorialManager.Instance.DropTutorialStep(TutorialStep.PlaceMiningRoom);

    protected override void Place(Grid cell) => purchase.ConfirmBuildRoom(Design, cell);

    private static bool IsLesson => TutorialManager.tutorialing && TutorialManager.Instance.CurrentStep <= TutorialStep.WaitConstruction;

    /// <summary>
    /// Whoever comes to the first place from beside it doesn't push the room away. A click is over before anybody has read why it can't
    /// stand there, so from there it goes back when the pointer leaves.
    /// </summary>
    private Vector2 WaitingPlace(Vector2 pointed)
    {
        if (Covers(FirstPlace, pointed)) return FirstPlace;
        if (!IsLesson && NearestFit(lying, middle => Covers(middle, pointed)) is { } fit) broughtTo = lying = fit;
        return lying == broughtTo && (Covers(lying, pointed) || Fits(lying) && IsInSight(lying)) ? lying : FirstPlace;
    }

    /// <summary>It is on the screen, and no button lies over it.</summary>
    private static bool IsInSight(Vector2 middle)
    {
        Vector2 pixel = Vector2.Transform(middle, Layer.ToScreen);
        SceneObject? item = Highlight.Stage.DrawList.Pick(pixel);
        while (item != null && item != Display.uiLayer) item = item.Parent;
        return item == null && Home.focusCamera.Port.Contains(pixel);
    }

    private static Box Layer => Ship.Figure!.templateLayer!.Box;

    /// <summary>New captains are shown a good place.</summary>
    private void ShowWhereToBuild(SceneObject room)
    {
        if (!IsLesson || FreeCell is not { } place) return;
        TutorialObject lesson = room.Add<TutorialObject>();
        lesson.tutorialSteps = [TutorialStep.PlaceMiningRoom];
        lesson.types = [TutorialType.Drag];
        lesson.des1 = ["DRAG the room onto an empty space on your ship to build it."];
        lesson.references = [ShowGhost(place)];
    }
}
