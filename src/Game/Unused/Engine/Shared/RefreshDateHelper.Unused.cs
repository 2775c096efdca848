/*
 * Answers whether a key is among the stored moments.
 */
namespace Orvane.Game.Engine.Shared;

public static partial class RefreshDateHelper
{
    public static bool IsExists(string key) => moments.Value.ContainsKey(key);
}
