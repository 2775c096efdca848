/*
 * Names the kinds of activity that are reported to players and clients, and travels in JSON by
 * member name instead of by number.
 */
using System.Text.Json.Serialization;
using Orvane.Model.Shared.Json;

namespace Orvane.Model.Shared.Enums;

/// <summary>
/// Renaming a member changes the JSON text, and a name that isn't known here is read as None.
/// </summary>
[JsonConverter(typeof(EnumNameConverter<ActivityType>))]
public enum ActivityType
{
    None,
    Replay,
    Application,
    Joined,
    MembershipChanged,
    Invited,
    Donated,
    Reward,
    RewardCollected,
    DeviceLogin,
    MarketListed,
    MarketSold,
    MarketExpired,
    RewardPending,
    Unfriended,
    BattleMatched,
    BattleLoadProgress,
    AllianceSettingsUpdated,
    AllianceQualified,
    Actioned,
    ModelUpdate,
    FriendRequestDecline,
    FriendRequestAccept,
    AllianceAnnouncement,
    ReloadUserData,
    FriendRequestCancel,
    Gift,
    MessageOnHold,
    UpdateSyncData,
}
