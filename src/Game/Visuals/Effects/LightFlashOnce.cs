namespace Orvane.Game.Visuals.Effects;

/// <summary>A light in a battle that flashes once.</summary>
public sealed class LightFlashOnce : Component, MemoryPoolObject
{
    public bool InUse { get; set; }
    public bool CanReuse => Pending.Noted(!InUse);

    public void StartFadeOut() => Pending.Note();
}
