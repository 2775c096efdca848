namespace Orvane.Game.Social.Friends;

/// <summary>One friend of the list.</summary>
public class FriendCell : EnhancedScrollCellController<OvFriend>;
