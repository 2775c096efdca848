namespace Orvane.Game.Regional.Channel;

/// <summary>
/// The channel through which the game came to the player: it may sign players in, take payments and hear what they do.
/// This one does nothing of it; a channel's own class says what it does.
/// </summary>
public class BaseChannelSDK : Component
{
}
