namespace Orvane.Game.Visuals.Effects;

/// <summary>Sparks and debris of a room that was hit.</summary>
public sealed class RoomDamageEffectController : Component, MemoryPoolObject
{
    public bool InUse { get; set; }
    public bool CanReuse => Pending.Noted(!InUse);

    /// <summary>Plays the effect for some seconds and gives it back.</summary>
    public void ResetEffect(float duration) => Pending.Note();
}
