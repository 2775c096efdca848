using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Regional.Channel.Switches;

public sealed partial class ActivityConfigManager
{
    /// <summary>The activities of a kind, in the order in which they are shown; null for a kind that has none.</summary>
    public IReadOnlyList<ActivityID>? GetAcIdListByAcType(ChinaActivityType type) =>
        chinaActivityTypeContainers.FirstOrDefault(kind => kind.Type == type).Activities;
    public bool GetIsQQ() => Switches.isQQ != SwitchCodes.Community;
    public bool GetIsProduction() => Switches.isProduction != SwitchCodes.Production;
}
