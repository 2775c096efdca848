using Orvane.Game.Social.Chat;

namespace Orvane.Game.Social.Friends;

/// <summary>Friends, requests, and the talk with one of them.</summary>
public sealed class FriendsChatTab : ChatTab;
