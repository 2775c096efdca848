using System.Numerics;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Scene;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Ship;
using Orvane.Runtime;

namespace Orvane.Headless;

/// <summary>A player at home who only clicks and drags.</summary>
public class Hands(Bench game)
{
    public Bench Game => game;
    public ShipMainEntity Ship =>
        game.Stage.Find<MainSceneController>()?.playerShipEntity ?? throw new BenchException("The player isn't at home.");

    public RoomMainEntity Room(Func<OvRoom, bool> isIt) => Ship.roomEntities.OfType<RoomMainEntity>().First(room => isIt(room.Room!));

    /// <summary>The middle of something on the screen.</summary>
    public static Vector2 MiddleOf(SceneObject item) => Vector2.Transform(item.Box.Rect.Middle, item.Box.ToScreen);

    /// <summary>The cells where a room would stand as asked, and where they are on the screen.</summary>
    public IEnumerable<(Grid Cell, Vector2 Pixel)> Places(RoomDesign design, bool isFree = true, RoomMainEntity? moved = null,
        bool isSwap = false) => Ship.gridMap!.grid.Cast<Grid>()
        .Where(cell => cell.IsActive && (moved == null || cell.RoomEntity != moved)
            && game.Ask(() => !cell.IsAreaInvalid(moved, design, Ship, out bool swaps, out _) && swaps == isSwap) == isFree)
        .Select(cell =>
        {
            Vector2 middle = cell.LocalPosition.ConvertToVector2()
                + new Vector2(design.Columns - 1, 1 - design.Rows) * (float)Grid.GRID_WIDTH / 2;
            return (cell, Vector2.Transform(middle, Ship.Object!.Box.ToScreen));
        });

    /// <summary>Below the ship, where nothing is.</summary>
    public Vector2 Overboard => new(game.Stage.Screen.Width / 2f, game.Stage.Screen.Height - 10);

    public void ClickAt(Vector2 pixel)
    {
        Point(pixel, isDown: false);
        Point(pixel, isDown: true);
        Point(pixel, isDown: false);
        game.Run(0.5f);
    }

    /// <summary>Clicks on a thing and then on one of the buttons beside it.</summary>
    public void Choose(GameEntity thing, params string[] buttons)
    {
        ClickAt(MiddleOf(Touchable(thing)));
        game.ClickThrough(buttons);
    }

    /// <summary>Presses at the first point and goes on to the last one, without letting go.</summary>
    public void Carry(params Vector2[] way)
    {
        Point(way[0], isDown: false);
        foreach (Vector2 place in way) Point(place, isDown: true);
    }

    /// <summary>Goes there with what is in the hand, and keeps it.</summary>
    public void HoldOver(Vector2 goal)
    {
        Point(goal, isDown: true);
        game.Run(0.5f);
    }

    public void PutDown(Vector2 goal)
    {
        Point(goal, isDown: true);
        Point(goal, isDown: false);
        game.Run(2);
    }

    /// <summary>Drags the room from the shop, which waits somewhere on the ship, to where it is to stand.</summary>
    public void Build(Vector2 goal)
    {
        Carry(MiddleOf(game.Stage.Find<MainSceneController>()!.uiManager.selectionHighlight), goal);
        PutDown(goal);
    }

    /// <summary>Chooses a thing with a click and drags it a little.</summary>
    public void Take(GameEntity thing)
    {
        ClickAt(MiddleOf(Touchable(thing)));
        Vector2 start = HoldOf(Touchable(thing));
        Carry(start, start + new Vector2(30, 30));
    }

    public void Move(GameEntity thing, Vector2 goal)
    {
        Take(thing);
        PutDown(goal);
    }

    protected static SceneObject Touchable(GameEntity thing) => (thing as CharacterEntity)?.Figure?.container ?? thing.Object
        ?? throw new BenchException("That isn't to be seen any more.");

    /// <summary>Where it can be seen: whoever was walking when they were chosen may have stopped behind a heap of ore.</summary>
    private Vector2 HoldOf(SceneObject item)
    {
        Rect area = item.Box.Rect;
        foreach (Vector2 share in new Vector2[] { new(0.5f), new(0.5f, 0.85f), new(0.15f, 0.5f), new(0.85f, 0.5f) })
        {
            Vector2 pixel = Vector2.Transform(new Vector2(area.X, area.Y) + share * area.Size, item.Box.ToScreen);
            if (game.Stage.DrawList.Pick(pixel) == item) return pixel;
        }
        return MiddleOf(item);
    }

    /// <summary>A hand doesn't jump: on its way it comes over other things.</summary>
    private void Point(Vector2 pixel, bool isDown)
    {
        const int Steps = 8;
        Pointer pointer = game.Stage.Pointer;
        Vector2 start = pointer.Pixel;
        bool isHeld = isDown && pointer.IsDown();
        for (int i = 1; i < Steps && start != pixel; i++)
        {
            pointer.Set(Vector2.Lerp(start, pixel, i / (float)Steps), isHeld);
            game.Run(1 / 60f);
        }
        pointer.Set(pixel, isDown);
        game.Run(0.1f);
    }
}
