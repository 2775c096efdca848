using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules;

/// <summary>What is tried out with some players only. Newer ones may belong to the second group, which has features of its own.</summary>
public static class FeatureHelper
{
    public static ABTestGroup UserTestGroup =>
        Lookups.Current is { CurrentUser: { } user, Setting: { } setting } && user.CreationDate > setting.ABTestingStartDate
        && user.Id % 100 < setting.ABTestingRollout
            ? ABTestGroup.BGroup : ABTestGroup.AGroup;

    public static bool ShouldEnableFeature(FeatureFlag flag)
    {
        Setting? setting = Lookups.Current.Setting;
        return ((int)flag & (UserTestGroup == ABTestGroup.BGroup ? setting?.BFeatureMask : setting?.AFeatureMask) ?? 0) != 0;
    }
}
