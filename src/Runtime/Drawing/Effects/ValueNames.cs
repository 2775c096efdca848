using System.Collections.Concurrent;

namespace Orvane.Runtime;

/// <summary>The material values that the sprite effect reads, in the order of their numbers.</summary>
internal enum EffectValue
{
    Tint, MainTexture, PixelOutlineColor, PixelOutlineWidth, OuterOutlineColor, OuterOutlineWidth, OuterOutlineFade,
    InnerOutlineFade, MetalFade, SineGlowFade, PingPongGlowFade, PingPongGlowTo, Hue, Saturation, Brightness, RainbowFade,
    RainbowBrightness, FullDistortionFade,
}

/// <summary>Numbers for the names of material values. They say nothing about a game, so all games of a process share them.</summary>
public static class ValueNames
{
    private static readonly string[] ofEffect =
    [
        "_Color", "_MainTex", "_PixelOutlineColor", "_PixelOutlineWidth", "_OuterOutlineColor", "_OuterOutlineWidth",
        "_OuterOutlineFade", "_InnerOutlineFade", "_MetalFade", "_SineGlowFade", "_PingPongGlowFade", "_PingPongGlowTo",
        "_Hue", "_Saturation", "_Brightness", "_RainbowFade", "_RainbowBrightness", "_FullDistortionFade",
    ];

    private static readonly ConcurrentDictionary<string, int> ids = new(ofEffect.Select((name, id) => KeyValuePair.Create(name, id)));

    /// <summary>Equal names have equal numbers for as long as the process runs.</summary>
    public static int IdOf(string name)
    {
        if (ids.TryGetValue(name, out int id)) return id;
        lock (ids) return ids.GetOrAdd(name, static _ => ids.Count);
    }
}
