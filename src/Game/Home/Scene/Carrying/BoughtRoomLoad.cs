using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Home.Scene.Carrying;

/// <summary>
/// A room from the shop. It waits on the ship, and only a press moves or builds it: on its picture or its note, which looks like a button,
/// it is built there; dragged, where it is let go. A click on another place brings it there. Until it is built, nothing is paid.
/// </summary>
/// <param name="chosenAt">The pixel of the press that chose it.</param>
public sealed class BoughtRoomLoad(RoomPurchase purchase, RoomDesign design, Vector2 chosenAt) : RoomLoad(design, null)
{
    /// <summary>How far a hand strays that means to stay where it is, as a share of the screen's height.</summary>
    private const float Stray = 1 / 50f;

    /// <summary>For so many seconds an impatient hand still presses where it chose the room.</summary>
    private const double Impatience = 1;

    /// <summary>The shop, where the price stood, may be long closed.</summary>
    private readonly string invitation = RoomPurchase.PriceOf(design).Words is { Length: > 0 } price
        ? "Build it here for {0}".Translate(price) : "Build it here".Translate();

    private double liftedAt;
    private bool isPressed, isHeld;

    /// <summary>Where it is to stand; null as long as there is no good place.</summary>
    private Vector2? wanted;

    /// <summary>A press beside it that may still be a click.</summary>
    private (Vector2 Pixel, Vector2 Place)? click;

    /// <summary>New captains are shown how, until they send their guide away.</summary>
    private bool isLesson;

    public override bool IsHeld => isHeld && (Pointer.IsDown() || Pointer.Fingers > 0);

    private static Pointer Pointer => Highlight.Stage.Pointer;

    private static Vector2 Pixel => Pointer.Touch(0) ?? Pointer.Pixel;

    private static Box Layer => Ship.Figure!.templateLayer!.Box;

    /// <summary>
    /// New captains are to drag it to its place, so it waits in the middle of the ship. Others may have come close, and see only a part of
    /// that: it waits as near to where it is wanted as they see.
    /// </summary>
    private Vector2 WaitingPlace => isLesson ? default
        : (wanted is { } place ? NearestFit(place, IsInSight) : null) ?? Layer.FromScreen(Home.focusCamera.Port.Middle);

    /// <summary>
    /// It is given up only where it doesn't touch the ship, and nowhere as long as new captains are told to build it. If it fits nowhere,
    /// any press gives it up: the player reads that they are to move other rooms.
    /// </summary>
    private bool IsWanted => NearestFit(default, static _ => true) != null && (isLesson
        || Vector2.Abs(Highlight.Box.Position) - (Ship.Object!.Box.Size + Highlight.Box.Size) / 2 is { X: < 0, Y: < 0 });

    public override void Lift(SceneObject carrier)
    {
        FindPlace();
        wanted = FreeCell is { } cell ? MiddleAt(cell) : null;
        isLesson = TutorialManager.tutorialing && TutorialManager.Instance.CurrentStep <= TutorialStep.WaitConstruction;
        liftedAt = Highlight.Stage.Clock.RealNow;
        SceneObject picture = RoomManager.Instance.CreateRoomTemplate(Design, Ship.OvShip!).container;
        ShowWhereToBuild(picture);
        Display.hand.ShowFrame(picture.Box.Size, WaitingPlace);
        picture.MoveTo(carrier);
        picture.Box.Scale = Vector2.One;
        picture.Box.Position = default;
    }

    public override Prospect Hover(Vector2 place)
    {
        isLesson &= !TutorialManager.Instance.IsLeftAlone;
        bool wasPressed = isPressed;
        isPressed = Pointer.IsDown() || Pointer.WasReleased() || Pointer.Fingers > 0;
        if (!isPressed) isHeld = false;
        else if (!wasPressed) Press(place);
        // A drag moves the view.
        if (click is { } press && !IsAt(press.Pixel)) click = null;
        Prospect prospect = !isHeld ? LieAt(WaitingPlace) : IsInFrame(place) ? LieAt(wanted!.Value) : base.Hover(place);
        return isLesson && !isHeld ? new(ProspectKind.Unchanged)
            : SelectedGrid == null ? Prospect.Bad(!isHeld || IsWanted ? Misfit : "Don't build it".Translate())
            : prospect.Kind == ProspectKind.Good ? Prospect.Good($"{invitation}\n{prospect.Words}".TrimEnd()) : prospect;
    }

    public override bool StaysInHand()
    {
        if (isHeld)
        {
            if (Fits(Highlight.Box.Position) || !IsWanted) return false;
            TellMisfit();
        }
        else if (click is { } press) BringTo(press.Place);
        return true;
    }

    public override void Return() => TutorialManager.Instance.DropTutorialStep(TutorialStep.PlaceMiningRoom);

    protected override void Place(Grid cell) => purchase.ConfirmBuildRoom(Design, cell);

    private void Press(Vector2 place)
    {
        click = null;
        if (IsAt(chosenAt) && Highlight.Stage.Clock.RealNow - liftedAt < Impatience) return;
        Vector2 lying = WaitingPlace;
        Hold = lying - place;
        bool isOnButton = Pointer.Holds(Display.uiLayer);
        isHeld = Display.selectionMenu.IsNotePointedAt || IsInFrame(place) || Covers(lying, place) && !isOnButton;
        if (isHeld || isLesson) return;
        click = (Pixel, place);
        // Whoever presses a grey button wants to get on.
        if (isOnButton) Display.hand.Cancel();
    }

    private void BringTo(Vector2 place)
    {
        if (NearestFit(place, middle => Covers(middle, place)) is { } fit)
        {
            wanted = fit;
            return;
        }
        LieAt(place);
        if (IsWanted) TellMisfit();
        else Display.hand.Cancel();
    }

    private static bool IsAt(Vector2 pixel) => Vector2.Distance(Pixel, pixel) <= Highlight.Stage.Screen.Height * Stray;

    /// <summary>New captains may press and let go anywhere in the frame that they are shown.</summary>
    private bool IsInFrame(Vector2 place) => isLesson && wanted is { } shown && Covers(shown, place);

    /// <summary>It is on the screen, and no button lies over it.</summary>
    private static bool IsInSight(Vector2 middle)
    {
        Vector2 pixel = Vector2.Transform(middle, Layer.ToScreen);
        SceneObject? item = Highlight.Stage.DrawList.Pick(pixel);
        while (item != null && item != Display.uiLayer) item = item.Parent;
        return item == null && Home.focusCamera.Port.Contains(pixel);
    }

    /// <summary>New captains are shown a good place.</summary>
    private void ShowWhereToBuild(SceneObject room)
    {
        if (!isLesson || FreeCell is not { } place) return;
        TutorialObject lesson = room.Add<TutorialObject>();
        lesson.tutorialSteps = [TutorialStep.PlaceMiningRoom];
        lesson.types = [TutorialType.Drag];
        lesson.des1 = ["DRAG the room onto an empty space on your ship to build it."];
        lesson.references = [ShowGhost(place)];
    }
}
