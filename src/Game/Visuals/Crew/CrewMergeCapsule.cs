namespace Orvane.Game.Visuals.Crew;

/// <summary>The capsule in which two crew members become one. Its animation tells when.</summary>
public sealed class CrewMergeCapsule : Component
{
    public event Action? showCrewDelegate;
    public event Action? animationEndedDelegate;

    public void ShowCrew() => showCrewDelegate?.Invoke();
    public void AnimationEnded() => animationEndedDelegate?.Invoke();
}
