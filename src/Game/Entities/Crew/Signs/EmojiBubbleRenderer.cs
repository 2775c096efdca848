namespace Orvane.Game.Entities.Crew.Signs;

/// <summary>The bubble of a crew member in the world.</summary>
public sealed class EmojiBubbleRenderer : EmojiBubbleBase
{
    public override void StopAnimation() => icon.Get<AnimationObjectNew>()?.StopAnimation();
    public override void SetAnimation(OvAnimation animation) =>
        AnimationManager.Instance.AddAnimationToObjectNew(icon, animation).PlayAnimation(loop: true);
}
