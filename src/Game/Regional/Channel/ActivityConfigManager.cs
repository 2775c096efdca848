namespace Orvane.Game.Regional.Channel;

/// <summary>What the regional server switches on and off while the game runs.</summary>
public sealed class ActivityConfigManager : SingletonManager<ActivityConfigManager>
{
}
