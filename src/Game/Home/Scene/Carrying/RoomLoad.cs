using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Home.Scene.Hud;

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

    /// <summary>Why it can't stand where something else is.</summary>
    protected virtual string Misfit => "It doesn't fit here.";

    protected bool IsRefused => SelectedGrid == null || occupied;

    /// <summary>From the middle of the room to its first cell, which is the upper left one.</summary>
    protected Vector2 ToFirstCell => new Vector2(1 - design.Columns, design.Rows - 1) * (float)Grid.GRID_WIDTH / 2;

    public override Prospect Hover(Vector2 place)
    {
        SelectedGrid = MainSceneUIManager.GetNearestGridAtPoint(place + ToFirstCell, Ship);
        occupied = false;
        isValidForSwap = false;
        refusal = "";
        if (SelectedGrid is not { } cell) return Prospect.Bad();
        Highlight.Box.Position = cell.LocalPosition.ConvertToVector2() - ToFirstCell;
        occupied = cell.IsAreaInvalid(moving, design, Ship, out isValidForSwap, out refusal);
        if (moving?.Room is { RoomStatus: not RoomStatus.Inventory } room && (room.Column, room.Row) == (cell.column, cell.row))
            return new(ProspectKind.Unchanged);
        if (occupied) return Prospect.Bad(refusal.Length > 0 ? refusal : Misfit.Translate());
        if (moving == null && !design.RequirementsMet)
            return Prospect.Bad(RequirementsHelper.GetUnsatisfiedRequirementsString(design.RequirementSets));
        return isValidForSwap ? new(ProspectKind.Swap, "Swap with {0}".Translate(cell.RoomEntity?.RoomDesign?.RoomName)) : Prospect.Good();
    }

    public override void Drop()
    {
        if (SelectedGrid is not { } cell || IsRefused)
        {
            Return();
            if (occupied && refusal.Length > 0) AlertController.ShowAlert("Invalid Room Placement".Translate(), refusal, isError: true);
            else SoundManager.Instance.PlaySound("error.ogg");
        }
        else if (moving == null && !Builders.Allow(design)) Return();
        else if (isValidForSwap && cell.RoomEntity is RoomMainEntity partner) Swap(cell, partner);
        else Place(cell);
    }

    /// <summary>Onto free cells.</summary>
    protected abstract void Place(Grid cell);

    /// <summary>Onto a room that has just its size.</summary>
    protected virtual void Swap(Grid cell, RoomMainEntity partner) => Return();
}
