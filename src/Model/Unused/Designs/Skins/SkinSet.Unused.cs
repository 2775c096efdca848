using System.Globalization;
using System.Text.Json;
using Orvane.Model.Shared.Json;

namespace Orvane.Model.Designs.Skins;

public sealed partial class SkinSet
{
    /// <summary>True for sets that a player has made.</summary>
    public bool IsUGCSkinSet() => GetMetadata("IsUGC") == "True";

    /// <summary>Null for a set of the game's own, and for one that doesn't tell.</summary>
    public int? GetUGCCreatedByUserId() =>
        IsUGCSkinSet() && int.TryParse(GetMetadata("CreatorUserId"), CultureInfo.InvariantCulture, out int id) ? id : null;

    /// <summary>One of the texts in <see cref="Metadata"/>.</summary>
    public string? GetMetadata(string key) => ReadMetadata()?.GetValueOrDefault(key);

    /// <summary>False when there is nothing to add to.</summary>
    public bool AddMetadata(string key, string value)
    {
        if (ReadMetadata() is not { } texts) return false;
        texts[key] = value;
        Metadata = JsonSerializer.Serialize(texts, GameJson.Options);
        return true;
    }

    private Dictionary<string, string>? ReadMetadata() =>
        string.IsNullOrEmpty(Metadata) ? null : JsonSerializer.Deserialize<Dictionary<string, string>>(Metadata, GameJson.Options);
}
