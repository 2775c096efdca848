/*
 * Checks that the last two digits of a user's id, together with the creation date, decide who gets
 * the tried feature, and that the others get the feature of the other mask.
 */
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Rules;

public sealed class FeatureTests
{
    [Theory]
    [InlineData(1_234_567, 2, false)] // 67 of 100, and 50 take part
    [InlineData(1_234_549, 2, true)]
    [InlineData(1_234_549, -2, false)] // was there before
    public void Some_of_the_new_players_try_a_feature(int userId, int daysAfterStart, bool hasMap)
    {
        DateTime start = new(2029, 1, 1);
        // Built for its effect alone: ShouldEnableFeature is given no user or settings.
        _ = new TestWorld
        {
            User = new() { Id = userId, CreationDate = start.AddDays(daysAfterStart) },
            Settings = new() { ABTestingStartDate = start, ABTestingRollout = 50, AFeatureMask = 4, BFeatureMask = 1 },
        };
        Assert.Equal(hasMap, FeatureHelper.ShouldEnableFeature(FeatureFlag.FeatureFlagGalaxy));
        Assert.Equal(!hasMap, FeatureHelper.ShouldEnableFeature(FeatureFlag.FeatureFlagShopTopbar));
    }
}
