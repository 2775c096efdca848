/*
 * Parses the text of EndJoinTime into a date on each read.
 */
using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League;

public abstract partial class ChinaLeagueDataBase
{
    public DateTime EndJoinTimeDate => ActivityDate.Parse(EndJoinTime);
}
