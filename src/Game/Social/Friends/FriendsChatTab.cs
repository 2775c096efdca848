using Orvane.Game.Social.Chat;

namespace Orvane.Game.Social.Friends;

/// <summary>Friends, requests, and the talk with one of them.</summary>
public sealed class FriendsChatTab : ChatTab
{
    private static readonly PerRun<Action?> updated = new();

    /// <summary>Told when the number of unread messages has changed.</summary>
    public static Action? friendChatTabUpdate { get => updated.Value; set => updated.Value = value; }
}
