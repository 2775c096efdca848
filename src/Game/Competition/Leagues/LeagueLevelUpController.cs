namespace Orvane.Game.Competition.Leagues;

/// <summary>Shows the player that they have reached another league.</summary>
public sealed class LeagueLevelUpController : Component
{
    /// <summary>The layer on which it is shown.</summary>
    public SceneObject? Container { get; set; }
}
