/*
 * Sets a galaxy path for a ship or a marker; both end in SetPath, and a missing ship is replaced
 * by the player's.
 */
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Ship;

namespace Orvane.Model.Rules.Galaxy;

public sealed partial class GalaxyPath
{
    /// <summary>Without a ship it is the player's way.</summary>
    public void SetPathForShip(List<AStarNode2D> destList, OvShip? ship) => SetPath(destList, ship ?? Lookups.Current.PlayerShip!);

    public void SetPathForMarker(List<AStarNode2D> destList, OvSystemMarker marker) => SetPath(destList, marker);
}
