/*
 * Holds the missile table's records, read under the wire name "MissileDesigns".
 */
namespace Orvane.Model.Designs.Rooms;

[Wire("MissileDesigns")]
public sealed class MissileDesignContainer : DesignAbstractContainer<MissileDesignContainer, MissileDesign>
{
    public List<MissileDesign> missileDesigns => Records;
}
