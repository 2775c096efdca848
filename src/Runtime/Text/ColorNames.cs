using System.Collections.Frozen;

namespace Orvane.Runtime;

/// <summary>The colors that texts and templates can call by name, in the tones of the art.</summary>
internal static class ColorNames
{
    public static readonly FrozenDictionary<string, string> Codes = new Dictionary<string, string>
    {
        ["white"] = "#f2f8f3", ["silver"] = "#bfcfd6", ["grey"] = "#8b9fb3", ["gray"] = "#8b9fb3", ["black"] = "#0a0c17",
        ["red"] = "#f0604f", ["maroon"] = "#9f2740", ["orange"] = "#f58a3a", ["brown"] = "#9c6045", ["yellow"] = "#fdc751",
        ["lime"] = "#a4db6f", ["green"] = "#44a560", ["olive"] = "#d2985f", ["aqua"] = "#74dbe6", ["cyan"] = "#74dbe6",
        ["teal"] = "#1d6b57", ["lightblue"] = "#cbf8ee", ["blue"] = "#2f9bd2", ["darkblue"] = "#2059a0", ["navy"] = "#172c5c",
        ["purple"] = "#b45dbd", ["magenta"] = "#f2a0cd", ["fuchsia"] = "#f2a0cd",
    }.ToFrozenDictionary();
}
