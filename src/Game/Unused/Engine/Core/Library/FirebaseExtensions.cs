/*
 * Builds a new dictionary with the same keys and a copy of each value; a null map gives an empty
 * one.
 */
namespace Orvane.Game.Engine.Core.Library;

public static class FirebaseExtensions
{
    public static Dictionary<string, OAuthPlatformUserInfo> HideSensitive(this Dictionary<string, OAuthPlatformUserInfo>? map) =>
        map?.ToDictionary(static entry => entry.Key, static entry => entry.Value.HideSensitive()) ?? [];
}
