/*
 * Places a cell in the world by adding the ship's position, if there is a ship.
 */
namespace Orvane.Game.Entities.Ship;

public sealed partial class Grid
{
    public Vector2Double WorldPosition => shipEntity == null ? LocalPosition : shipEntity.Position + LocalPosition;
}
