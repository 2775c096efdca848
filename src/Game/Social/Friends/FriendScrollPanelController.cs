namespace Orvane.Game.Social.Friends;

/// <summary>The list of friends, which can be searched.</summary>
public sealed class FriendScrollPanelController : EnhancedScrollPanelController<OvFriend>;
