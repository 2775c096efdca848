namespace Orvane.Game.Entities.Crew.Signs;

/// <summary>In the world: it goes on when its crew member is shown again.</summary>
public sealed class CharacterNotificationRenderer : CharacterNotificationBase
{
    protected override void OnEnable()
    {
        if (TimerRunning && LastEndDate > SharedManager.Instance.CurrentTime()) Resume();
    }

    protected override void OnDisable() => Pause();
}
