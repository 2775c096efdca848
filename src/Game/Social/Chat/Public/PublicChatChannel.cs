namespace Orvane.Game.Social.Chat.Public;

/// <summary>Where everybody can talk.</summary>
public enum PublicChatChannel
{
    /// <summary>The channel of the player's language.</summary>
    Default = 0,

    Global = 1,
}
