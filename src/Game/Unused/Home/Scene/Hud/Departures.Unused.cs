/*
 * Tells whether GetAllMissions returns at least one mission.
 */
using Orvane.Game.Galaxy.Map;

namespace Orvane.Game.Home.Scene.Hud;

public partial class Departures
{
    public static bool HasSinglePlayMissionsAvailable() => OvSystemNode.GetAllMissions().Count > 0;
}
