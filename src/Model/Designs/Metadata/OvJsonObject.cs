using System.Text.Json;
using Orvane.Model.Shared.Json;

namespace Orvane.Model.Designs.Metadata;

/// <summary>The base of every record that is read from JSON inside a design.</summary>
public abstract class OvJsonObject
{
    /// <summary>An empty text gives the defaults, a text that can't be read none: a design does without its extras then.</summary>
    public static T? Create<T>(string json) where T : OvJsonObject, new()
    {
        if (string.IsNullOrWhiteSpace(json)) return new();
        try
        {
            return JsonSerializer.Deserialize<T>(json, GameJson.Options) ?? new();
        }
        catch (Exception error) when (error is JsonException or FormatException)
        {
            Lookups.Current.Warn($"{typeof(T).Name} can't be read from {json}: {error.Message}");
            return null;
        }
    }
}
