/*
 * Ties "Leagues" to OvLeague records, which the base class holds.
 */
namespace Orvane.Model.Records.Social;

[Wire("Leagues")]
public sealed class LeagueContainer : DesignAbstractContainer<LeagueContainer, OvLeague>
{
    public List<OvLeague> leagues => Records;
}
