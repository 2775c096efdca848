namespace Orvane.Game.Entities.Crew.Signs;

/// <summary>The bubble of a crew member in a menu.</summary>
public sealed class EmojiBubbleUI : EmojiBubbleBase
{
    public override void StopAnimation() => icon.Get<AnimationObject>()?.StopAnimation();
    public override void SetAnimation(OvAnimation animation) =>
        AnimationManager.Instance.AddAnimationToObject(icon, animation).PlayAnimation(loop: true);
}
