/*
 * Holds what is known of a sign-in, and can copy itself field by field into a separate object of
 * the same class.
 */
namespace Orvane.Game.Engine.Core.Library;

/// <summary>Who signed in through another platform.</summary>
public sealed class OAuthPlatformUserInfo : Jsonable
{
    public string? email, firebaseUserId, platformUserName, platformUserId, signInProvider, pictureUrl;
    public bool emailVerified;
    public int authTime;

    public OAuthPlatformUserInfo HideSensitive() => (OAuthPlatformUserInfo)MemberwiseClone();
}
