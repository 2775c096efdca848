/*
 * Compares the ship's path finding with a plain breadth-first search over the same floor cells.
 * For 300 pairs of start and goal the way must have as many cells as the search counts, and each
 * step in it must be allowed by CanStep.
 */
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Entities;
using Orvane.Game.Tests.Home.Rooms;

namespace Orvane.Game.Tests.Entities.Ship;

public sealed class WayTests
{
    [Fact]
    public void Crew_take_the_shortest_way_and_change_floors_in_lifts_alone()
    {
        HomeShip home = new(Player.Aboard(102));
        home.Do(() =>
        {
            ShipMainEntity ship = home.Entity;
            Grid[] floors = [.. ship.gridMap!.grid.Cast<Grid>().Where(ship.gridMap.IsFloor)];
            for (int i = 0; i < 300; i++)
            {
                // The two factors spread the pairs over the floor and repeat identically on each
                // run. At i = 0 start and goal are one cell, and the way has length 1.
                Grid start = floors[i * 7 % floors.Length];
                Grid goal = floors[i * 13 % floors.Length];
                Grid[] way = [.. ship.gridMap.FindPathFromStart(start, goal)];
                Assert.Equal(Steps(ship, start, goal), way.Length);
                Assert.All(way.Zip(way.Skip(1)), step => Assert.True(CanStep(step.First, step.Second)));
            }
        });
    }

    private static bool CanStep(Grid from, Grid to) =>
        Math.Abs(from.column - to.column) + Math.Abs(from.row - to.row) == 1 && (from.row == to.row || (IsLift(from) && IsLift(to)));

    private static bool IsLift(Grid cell) => cell.RoomEntity?.Room?.RoomType == RoomType.Lift;

    /// <summary>How many cells the shortest way has, by a search in all directions at once.</summary>
    private static int Steps(ShipMainEntity ship, Grid start, Grid goal)
    {
        HashSet<Grid> seen = [start];
        for ((List<Grid> edge, int steps) = ([start], 1); edge.Count > 0; steps++)
        {
            if (edge.Contains(goal)) return steps;
            // seen.Add comes last, so a cell is marked only once it can really be reached, and it
            // enters the edge once.
            edge = [.. edge.SelectMany(cell =>
                ship.gridMap!.grid.Cast<Grid>().Where(next => ship.gridMap.IsFloor(next) && CanStep(cell, next) && seen.Add(next)))];
        }
        return 0;
    }
}
