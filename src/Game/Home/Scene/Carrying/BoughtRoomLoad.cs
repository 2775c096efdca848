using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Home.Scene.Carrying;

/// <summary>A room from the shop. Nothing has been paid for it yet: where it can't stand it isn't built.</summary>
/// <param name="isNext">One more of a kind that the player is just putting down: it comes where the pointer is.</param>
public sealed class BoughtRoomLoad(RoomPurchase purchase, RoomDesign design, bool isNext) : RoomLoad(design, null)
{
    /// <summary>The shop, where the price stood, may be long closed.</summary>
    private readonly string invitation = RoomPurchase.PriceOf(design).Words is { Length: > 0 } price
        ? "Build it here for {0}".Translate(price) : "Build it here".Translate();

    private RoomTemplate? picture;

    public override bool WaitsForPointer => !isNext && !IsLesson;
    public override bool IsDragged => false;

    /// <summary>Whoever is told to drag it presses it first, wherever it hangs.</summary>
    public override bool IsHeldFast => IsLesson && SelectedGrid == null && !TutorialManager.Instance.IsLeftAlone;

    public override void Lift(SceneObject carrier)
    {
        FindPlace();
        // One that has waited for a finger is there already.
        if (picture == null)
        {
            picture = RoomManager.Instance.CreateRoomTemplate(Design, Ship.OvShip!);
            ShowWhereToBuild(picture.container);
        }
        Display.hand.ShowFrame(picture.container.Box.Size,
            WaitsForPointer && FreeCell is { } free ? free.LocalPosition.ConvertToVector2() - ToFirstCell : default);
        picture.container.MoveTo(carrier);
        picture.container.Box.Scale = Vector2.One;
        picture.container.Box.Position = default;
    }

    public override Prospect Hover(Vector2 place)
    {
        Prospect prospect = base.Hover(Aim(place));
        return IsHeldFast ? Prospect.Bad()
            : SelectedGrid == null ? Prospect.Bad("Don't build it".Translate())
            : prospect.Kind == ProspectKind.Good ? Prospect.Good($"{invitation}\n{prospect.Words}".TrimEnd()) : prospect;
    }

    public override void Return() => TutorialManager.Instance.DropTutorialStep(TutorialStep.PlaceMiningRoom);

    protected override void Place(Grid cell) => purchase.ConfirmBuildRoom(Design, cell);

    private static bool IsLesson => TutorialManager.tutorialing && TutorialManager.Instance.CurrentStep <= TutorialStep.WaitConstruction;

    /// <summary>New captains may let it go anywhere in the frame that they are shown.</summary>
    private Vector2 Aim(Vector2 place)
    {
        if (!IsLesson || FreeCell is not { } shown) return place;
        Vector2 middle = shown.LocalPosition.ConvertToVector2() - ToFirstCell;
        Vector2 beyond = Vector2.Abs(place - middle) - Highlight.Box.Size / 2;
        return beyond is { X: <= 0, Y: <= 0 } ? middle : place;
    }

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
