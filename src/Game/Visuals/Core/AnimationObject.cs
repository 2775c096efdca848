namespace Orvane.Game.Visuals.Core;

/// <summary>Plays a designed animation on a picture of a menu.</summary>
public sealed class AnimationObject : Component, MemoryPoolObject
{
    public void PlayAnimation(bool loop = false, bool destroy = false, Action? endAction = null) => Pending.Note();
}
