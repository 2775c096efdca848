/*
 * Switches features by bits, so several can be on in one number; 0 means none.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum FeatureFlag
{
    FeatureFlagNone,
    FeatureFlagGalaxy = 1 << 0,
    FeatureFlagRoomRearm = 1 << 1,
    FeatureFlagShopTopbar = 1 << 2,
    FeatureFlagAppsflyer = 1 << 3,
    FeatureFlagBranch = 1 << 4,
}
