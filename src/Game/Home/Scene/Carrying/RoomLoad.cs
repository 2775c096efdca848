using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Scene.Carrying;

/// <summary>
/// A room on its way over the ship. It moves from cell to cell, and its frame tells whether it fits. What its design asks for is asked when
/// it is built, and never again.
/// </summary>
/// <param name="moving">Null for a room that is bought.</param>
public abstract class RoomLoad(RoomDesign design, RoomEntity? moving) : Load
{
    private bool occupied, isValidForSwap;
    private string refusal = "";

    protected RoomDesign Design => design;

    /// <summary>The cell under the room's first one.</summary>
    protected Grid? SelectedGrid { get; private set; }

    /// <summary>A free place for what isn't aboard yet.</summary>
    protected Grid? FreeCell { get; private set; }

    /// <summary>Why it can't stand where something else is.</summary>
    protected string Misfit => moving?.Room is { RoomStatus: not RoomStatus.Inventory } || FreeCell != null
        ? "It doesn't fit here.".Translate() : Builders.WhyNowhere(design);

    /// <summary>From the pointer to the middle of the room: what is taken by its end is held by its end.</summary>
    protected Vector2 Hold { private get; set; }

    /// <summary>From the middle of the room to its first cell, which is the upper left one.</summary>
    private Vector2 ToFirstCell => new Vector2(1 - design.Columns, design.Rows - 1) * (float)Grid.GRID_WIDTH / 2;

    public override Prospect Hover(Vector2 place)
    {
        Vector2 held = place + Hold;
        // Held by its note, it isn't below the pointer.
        return LieAt(Fits(held) || !Covers(held, place) ? held : NearestFit(held, middle => Covers(middle, place)) ?? held);
    }

    /// <summary>Says what would happen if the room were let go with its middle there.</summary>
    protected Prospect LieAt(Vector2 middle)
    {
        SelectedGrid = CellAt(middle);
        occupied = false;
        isValidForSwap = false;
        refusal = "";
        Highlight.Box.Position = middle;
        if (SelectedGrid is not { } cell) return Prospect.Bad();
        Highlight.Box.Position = MiddleAt(cell);
        occupied = cell.IsAreaInvalid(moving, design, Ship, out isValidForSwap, out refusal);
        if (moving?.Room is { RoomStatus: not RoomStatus.Inventory } room && (room.Column, room.Row) == (cell.column, cell.row))
            return new(ProspectKind.Unchanged);
        if (occupied) return Prospect.Bad(refusal.Length > 0 ? refusal : Misfit);
        if (moving == null && !design.RequirementsMet)
            return Prospect.Bad(RequirementsHelper.GetUnsatisfiedRequirementsString(design.RequirementSets));
        if (isValidForSwap && (moving?.MovingRoom, cell.RoomEntity?.Room) is ({ } own, { } other))
            return new(ProspectKind.Swap, ($"{"Swap with {0}".Translate(other.RoomName)}\n"
                + TellCutOff(own, other.Cells, other.RoomDesign) + TellCutOff(other, own.Cells, design)).TrimEnd());
        return Prospect.Good(WayTo(new(cell.column, cell.row, design.Columns, design.Rows)));
    }

    public override void Drop()
    {
        if (SelectedGrid is not { } cell || occupied)
        {
            Return();
            TellMisfit();
        }
        else if (moving == null && !Builders.Allow(design)) Return();
        else if (isValidForSwap && cell.RoomEntity is RoomMainEntity partner) Swap(cell, partner);
        else Place(cell);
    }

    protected void TellMisfit()
    {
        if (occupied && refusal.Length > 0) AlertController.ShowAlert("Invalid Room Placement".Translate(), refusal, isError: true);
        else SoundManager.Instance.PlaySound("error.ogg");
    }

    /// <summary>Looks for a place for what isn't aboard yet.</summary>
    protected void FindPlace() =>
        FreeCell = RoomSites.BestFor(My.Ship, design) is { } place ? Ship.gridMap!.grid[place.Column, place.Row] : null;

    /// <summary>The middle of the room, when its first cell is there.</summary>
    protected Vector2 MiddleAt(Grid cell) => cell.LocalPosition.ConvertToVector2() - ToFirstCell;

    /// <summary>With its middle at the first place the room covers the second one.</summary>
    protected static bool Covers(Vector2 middle, Vector2 place) =>
        Vector2.Abs(place - middle) - Highlight.Box.Size / 2 is { X: <= 0, Y: <= 0 };

    /// <summary>The nearest place of those meant where the room fits.</summary>
    protected Vector2? NearestFit(Vector2 wanted, Func<Vector2, bool> isMeant) => Ship.gridMap!.grid.Cast<Grid>().Select(MiddleAt)
        .OrderBy(middle => Vector2.Distance(middle, wanted)).Cast<Vector2?>()
        .FirstOrDefault(middle => isMeant(middle!.Value) && Fits(middle.Value));

    protected bool Fits(Vector2 middle) => CellAt(middle)?.IsAreaInvalid(moving, design, Ship, out _, out _) == false;

    private Grid? CellAt(Vector2 middle) => MainSceneUIManager.GetNearestGridAtPoint(middle + ToFirstCell, Ship);

    /// <summary>Where the room would stand.</summary>
    protected SceneObject ShowGhost(Grid place)
    {
        SceneObject ghost = RoomManager.Instance.CreateRoomTemplate(design, Ship.OvShip!, ghostRoom: true).container;
        ghost.Tag = "GhostRoom";
        ghost.MoveTo(Display.selectionGhostLayerContainer);
        ghost.Box.Scale = Vector2.One;
        ghost.Box.WorldPosition = Ship.InWorld(MiddleAt(place));
        return ghost;
    }

    /// <summary>In battle nobody gets where no lift leads, and some rooms are of no use beside the wrong ones.</summary>
    private string WayTo(CellBlock place) => TellCutOff(moving?.Room, place) is { Length: > 0 } loss ? loss
        : !RoomSites.LeadsTo(My.Ship, design, place, moving?.Room) ? "No lift leads here.".Translate()
        : RoomSites.IsOfUse([.. My.Ship.PlacedRooms.Where(room => room != moving?.Room)], design, place) ? ""
        : (design.RoomType == RoomType.Trap ? "Nobody passes here." : "Nothing to cool here.").Translate();

    /// <summary>Warns of a lift that leaves its place; empty when nobody misses it.</summary>
    public static string TellCutOff(OvRoom? lift, CellBlock elsewhere, RoomDesign? instead = null) =>
        lift is { RoomType: RoomType.Lift, IsPlaced: true }
            && RoomSites.CutOffWithout(My.Ship, lift, elsewhere, instead).Count() is > 0 and var lonely
                ? "Then nobody gets to {0:# room|# rooms} any more.".Translate(lonely) : "";

    /// <summary>Puts the room onto free cells.</summary>
    protected abstract void Place(Grid cell);

    /// <summary>Changes places with a room of just the same size.</summary>
    protected virtual void Swap(Grid cell, RoomMainEntity partner) => Return();
}
