namespace Orvane.Game.Entities.Crew.Signs;

/// <summary>In menus, which are built anew when they open.</summary>
public sealed class CharacterNotificationUI : CharacterNotificationBase
{
    protected override bool CountsOnWhenStopped => true;

    protected override void OnDisable() => Pause();
}
