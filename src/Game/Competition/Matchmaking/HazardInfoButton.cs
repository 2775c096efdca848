namespace Orvane.Game.Competition.Matchmaking;

/// <summary>Tells what is dangerous about the place of a battle.</summary>
public sealed class HazardInfoButton : Component
{
    public void SetHazardBackground(OvBackground newBackground) => Pending.Note();
}
