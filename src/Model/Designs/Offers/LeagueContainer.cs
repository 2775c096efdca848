/*
 * Holds the leagues under their wire name, with leagues reading the inherited Records.
 */
namespace Orvane.Model.Designs.Offers;

[Wire("Leagues")]
public sealed class LeagueContainer : DesignAbstractContainer<LeagueContainer, OvLeague>
{
    public List<OvLeague> leagues => Records;
}
