namespace Orvane.Game.Adventure.Missions;

/// <summary>What the galaxy map's list can be narrowed to. The names are shown to the player.</summary>
public enum MissionListType
{
    All = 0,
    Missions = 1,
    Operations = 2,
    Encounters = 3,
    Traders = 4,
    StarSystems = 5,
}
