/*
 * Packs a player's many yes-or-no marks into one int: deeds done, bans, mutes, settings and
 * purchases. They are independent, so test single bits instead of comparing the whole value.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum UserStatus
{
    /// <summary>
    /// No member stands for 0, which means that none of these marks is set.
    /// </summary>
    LikedFacebook = 1 << 0,
    FollowedTwitter = 1 << 1,
    ChangedUsername = 1 << 2,
    ManuallyBannedFromChat = 1 << 3,
    MutePublicChat = 1 << 4,
    MuteDonation = 1 << 5,
    DisableAds = 1 << 6,
    ActivateFirstScratchy = 1 << 7,
    DrawFirstCharacterWithRidudiv = 1 << 8,
    DrawFirstCharacterInTutorial = 1 << 9,
    PurchasedTournamentBoxSmall = 1 << 10,
    PurchasedTournamentBoxMedium = 1 << 11,
    PurchasedTournamentBoxLarge = 1 << 12,
    BTest = 1 << 13,
    UnsubscribedFromMailingList = 1 << 14,
    BannedFromMarket = 1 << 15,
    PEvent = 1 << 16,
    PEventSentToFirebase = 1 << 17,
    DisableGalaxyMap = 1 << 18,
    SubscriptionInGracePeriod = 1 << 19,
    SubscriptionAccountOnHold = 1 << 20,
    SubscribeToFirebase = 1 << 21,
    AllowPublicTokenGeneration = 1 << 22,
    JoinDiscord = 1 << 23,
    UseQQChatFilter = 1 << 24,
    ChangedCaptain = 1 << 25,
    SkippedTutorial = 1 << 26,
    SkippedTips = 1 << 27,
}
