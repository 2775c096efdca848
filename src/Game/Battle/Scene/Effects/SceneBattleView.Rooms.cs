using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Modules;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>What rooms and ships do. What lasts on them shows by itself.</summary>
public sealed partial class SceneBattleView
{
    private const float Recoil = (float)Grid.GRID_WIDTH / 4;

    public override void Activated(RoomBattleEntity room)
    {
        if (IsSeen(room)) room.Figure?.RunActivateAnimation();
    }

    /// <summary>Shows it in each column of the room, a little beside the middle.</summary>
    public override void WentOff(ModuleBattleEntity module)
    {
        const float Cell = (float)Grid.GRID_WIDTH, Aside = 3;
        RoomBattleEntity room = module.RoomBattleEntity;
        if (!IsSeen(room)) return;
        int columns = room.RoomDesign.Columns;
        for (int column = 0; column < columns; column++)
        {
            float aside = (column - (columns - 1) / 2f) * Cell + (Random.Shared.NextSingle() * 2 - 1) * Aside;
            effects.Play(EndOf(module), PlaceOf(room) + new Vector2(aside, 0), Color.White);
        }
    }

    /// <summary>A weapon is thrown back, away from the other ship.</summary>
    public override void Recoiled(RoomBattleEntity room)
    {
        // The small guns against crafts would never stand still.
        if (IsSeen(room) && room.RoomDesign.RoomType != RoomType.AntiCraft)
            room.Figure?.Recoil(room.shipEntity == room.Battle.defendingShipEntity ? Recoil : -Recoil);
    }

    public override void TriedToEscape(ShipBattleEntity ship, bool success)
    {
        if (IsSeen(ship)) effects.ShowFloatingText(PlaceOf(ship), (success ? "ESCAPED!" : "ESCAPE FAILED").Translate());
    }

    internal static OvAnimation EndOf(ModuleEntity module) => module.Item?.ItemDesign?.ActiveAnimation ?? Animation("module-end");
}
