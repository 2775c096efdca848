namespace Orvane.Game.Settings;

/// <summary>Links from outside that open a screen of the game.</summary>
public sealed class DeepLinkManager : SingletonManager<DeepLinkManager>
{
    /// <summary>The last link.</summary>
    public string deeplinkURL = "[none]";

    /// <summary>The link came while the game started: the home scene follows it when it is ready.</summary>
    public bool checkDeepLink;

    public void OnDeepLinkActivated(string url) => Pending.Note();
}
