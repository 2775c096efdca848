/*
 * Collects the mission designs that travel as MissionDesigns, with all behaviour inherited.
 */
namespace Orvane.Model.Designs.Missions;

[Wire("MissionDesigns")]
public sealed class MissionDesignContainer : DesignAbstractContainer<MissionDesignContainer, MissionDesign>;
