/*
 * Holds three texts about a friend, which stay null until they are set.
 */
namespace Orvane.Game.Engine.Core.Library;

/// <summary>A friend on another platform who plays as well.</summary>
public sealed class OAuthFriendUserInfo : Jsonable
{
    public string? platformUserName, signInProvider, gameUserId;

    /// <summary>
    /// With several public constructors, System.Text.Json picks the one without parameters.
    /// </summary>
    public OAuthFriendUserInfo() { }

    public OAuthFriendUserInfo(string platformUserName, string signInProvider, string gameUserId)
    {
        this.platformUserName = platformUserName;
        this.signInProvider = signInProvider;
        this.gameUserId = gameUserId;
    }
}
