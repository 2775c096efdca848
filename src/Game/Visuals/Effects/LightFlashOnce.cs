using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Visuals.Effects;

/// <summary>A light in a battle that flashes once. Lights are bright discs, the more opaque the stronger.</summary>
public sealed class LightFlashOnce : Component, MemoryPoolObject
{
    private const float Seconds = 1;

    public float startIntensity = 1;

    private PoolUse use;

    public bool InUse { get => use.InUse; set => use.InUse = value; }
    public bool CanReuse => use.CanReuse;

    public void StartFadeOut()
    {
        Shine(startIntensity);
        Stage.Tweens.Change(Object, Seconds, share => Shine(startIntensity * (1 - share))).Then(Release);
    }

    private void Shine(float intensity) => SpriteRendererOverride.SetAlpha(Object, intensity);

    private void Release()
    {
        use.Release();
        Object.Active = false;
    }
}
