using System.Text.Json;
using Orvane.Model.Shared.Json;

namespace Orvane.Model.Designs.Skins;

public sealed partial class SkinSet
{
    /// <summary>False when there is nothing to add to.</summary>
    public bool AddMetadata(string key, string value)
    {
        if (ReadMetadata() is not { } texts) return false;
        texts[key] = value;
        Metadata = JsonSerializer.Serialize(texts, GameJson.Options);
        return true;
    }
}
