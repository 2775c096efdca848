namespace Orvane.Game.Battle.Simulation;

/// <summary>What a crew member is seen doing.</summary>
public enum CrewDeed
{
    Strike,
    Shoot,
    Repair,
    Extinguish,
    Heal,
    Dismantle,
}
