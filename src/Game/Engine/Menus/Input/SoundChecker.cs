namespace Orvane.Game.Engine.Menus.Input;

/// <summary>Lets go of a sound that has ended.</summary>
public sealed class SoundChecker : Component
{
    public AudioSource audioSource = null!;

    protected override void Update()
    {
        if (!audioSource.IsPlaying && audioSource.Clip != null) audioSource.Clip = null;
    }
}
