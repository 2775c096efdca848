namespace Orvane.Game.Visuals.Effects;

/// <summary>Lets a picture flash.</summary>
public sealed class SpriteRenderFlashEffect : Component
{
    public void StartSlowFlashAnimation() => Pending.Note();

    /// <summary>After the flashes the object is gone.</summary>
    public void FlashAndFade(int flashes)
    {
        Pending.Note();
        Object.Destroy();
    }

    public void StopFlashAnimations() => Pending.Note();
}
