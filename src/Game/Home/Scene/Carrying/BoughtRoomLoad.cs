using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Home.Scene.Carrying;

/// <summary>A room from the shop. It stays in the hand until it has a place. Put back, it has cost nothing.</summary>
/// <param name="isNext">One more of a kind that the player is just putting down: it comes where the pointer is.</param>
public sealed class BoughtRoomLoad(RoomPurchase purchase, RoomDesign design, bool isNext) : RoomLoad(design, null)
{
    /// <summary>The shop, where the price stood, may be long closed.</summary>
    private readonly string invitation = RoomPurchase.PriceOf(design).Words is { Length: > 0 } price
        ? "Build it here for {0}".Translate(price) : "Build it here".Translate();

    private RoomTemplate? picture;
    private Grid? goodPlace;

    public override bool WaitsForPointer => !isNext && !IsLesson;
    public override bool StaysInHand => IsRefused;

    protected override string Misfit => goodPlace == null ? "It fits nowhere. First click another room, then drag it elsewhere or store it." : base.Misfit;

    public override void Lift(SceneObject carrier)
    {
        goodPlace = FindPlace();
        // One that has waited for a finger is there already.
        if (picture == null)
        {
            picture = RoomManager.Instance.CreateRoomTemplate(Design, Ship.OvShip!);
            ShowWhereToBuild(picture.container);
        }
        Display.hand.ShowFrame(picture.container.Box.Size,
            WaitsForPointer && goodPlace is { } free ? free.LocalPosition.ConvertToVector2() - ToFirstCell : default);
        picture.container.MoveTo(carrier);
        picture.container.Box.Scale = Vector2.One;
        picture.container.Box.Position = default;
    }

    public override Prospect Hover(Vector2 place)
    {
        Prospect prospect = base.Hover(place);
        return SelectedGrid == null ? Prospect.Bad("Right click or Escape: don't build it".Translate())
            : prospect.Kind == ProspectKind.Good ? Prospect.Good(invitation) : prospect;
    }

    public override void Return() => TutorialManager.Instance.DropTutorialStep(TutorialStep.PlaceMiningRoom);

    protected override void Place(Grid cell) => purchase.ConfirmBuildRoom(Design, cell);

    private static bool IsLesson => TutorialManager.tutorialing && TutorialManager.Instance.CurrentStep <= TutorialStep.WaitConstruction;

    /// <summary>New captains are shown a good place.</summary>
    private void ShowWhereToBuild(SceneObject room)
    {
        if (!IsLesson || goodPlace is not { } place) return;
        TutorialObject lesson = room.Add<TutorialObject>();
        lesson.tutorialSteps = [TutorialStep.PlaceMiningRoom];
        lesson.types = [TutorialType.Drag];
        lesson.des1 = ["DRAG the room onto an empty space on your ship to build it."];
        lesson.references = [CreateGhostRoom(place)];
    }

    /// <summary>Beside the bridge where the room can stand there, or else where its crew can walk in.</summary>
    private Grid? FindPlace()
    {
        const int FromBridge = 3;
        Grid[] free = [.. Ship.gridMap!.grid.Cast<Grid>()
            .Where(cell => cell.IsActive && !cell.IsAreaInvalid(null, Design, Ship, out bool isSwap, out _) && !isSwap)];
        if (Ship.GetFirstRoomEntityOfType(RoomType.Bridge)?.Room is not { } bridge) return free.FirstOrDefault();
        Grid door = Ship.gridMap.grid[bridge.Column, bridge.Cells.FloorRow];
        return Array.Find(free, cell => (cell.column, cell.row) == (bridge.Column + FromBridge, bridge.Row))
            ?? Array.Find(free, cell => IsBesideWay(cell, door)) ?? free.FirstOrDefault();
    }

    /// <summary>With its first cell here, whoever comes from there can enter the room. A lift goes on where another one ends.</summary>
    private bool IsBesideWay(Grid cell, Grid from)
    {
        GridMap map = Ship.gridMap!;
        bool isLift = Design.RoomType == RoomType.Lift;
        int floor = cell.row + Design.Rows - 1;
        return isLift ? Leads(cell.column, cell.row - 1) || Leads(cell.column, cell.row + 1)
            : Leads(cell.column - 1, floor) || Leads(cell.column + Design.Columns, floor);

        bool Leads(int column, int row)
        {
            if (!Ship.OvShip!.Geometry.Contains(column, row)) return false;
            Grid next = map.grid[column, row];
            return (!isLift || next.DoesContainsLift) && map.FindPathFromStart(from, next).Length > 0;
        }
    }

    /// <summary>Where the room could stand.</summary>
    private SceneObject CreateGhostRoom(Grid place)
    {
        SceneObject ghost = RoomManager.Instance.CreateRoomTemplate(Design, Ship.OvShip!, ghostRoom: true).container;
        ghost.Tag = "GhostRoom";
        ghost.MoveTo(Display.selectionGhostLayerContainer);
        Vector2 cell = place.LocalPosition.ConvertToVector2();
        ghost.Box.Scale = Vector2.One;
        ghost.Box.WorldPosition = Vector2.Transform(cell + new Vector2(Design.Columns - 1, 1 - Design.Rows) * (float)Grid.GRID_WIDTH / 2,
            Ship.Figure!.templateLayer!.Box.ToRoot);
        return ghost;
    }
}
