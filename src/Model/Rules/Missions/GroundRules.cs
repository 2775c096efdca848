namespace Orvane.Model.Rules.Missions;

/// <summary>Fights of missions in which crew meet on foot and take turns.</summary>
public static class GroundRules
{
    /// <summary>How many fight on each side.</summary>
    public const int Places = 3;

    /// <summary>Most effects last so long.</summary>
    public const int EffectTurns = 3;

    /// <summary>From one turn to the next, for whoever has speed 1.</summary>
    public const double FramesPerTurn = 80;
}
