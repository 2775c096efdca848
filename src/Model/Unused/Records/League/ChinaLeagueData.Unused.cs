/*
 * Turns the three reward texts of a league into resource groups, handing OvResourceGroup.ParseAll
 * to each field's Get.
 */
using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Records.League;

public sealed partial class ChinaLeagueData
{
    public OvResourceGroup[] Rewards1 => first.Get(OvResourceGroup.ParseAll);
    public OvResourceGroup[] Rewards2 => second.Get(OvResourceGroup.ParseAll);
    public OvResourceGroup[] Rewards3 => third.Get(OvResourceGroup.ParseAll);
}
