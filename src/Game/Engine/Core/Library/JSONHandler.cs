/*
 * Reads JSON text into objects with the shared GameJson options; malformed text throws.
 */
using System.Text.Json;
using Orvane.Model.Shared.Json;

namespace Orvane.Game.Engine.Core.Library;

public static class JSONHandler
{
    public static T? DeserializeJSON<T>(string jsonText) => JsonSerializer.Deserialize<T>(jsonText, GameJson.Options);
}
