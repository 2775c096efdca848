namespace Orvane.Game.Regional.League.Panels;

/// <summary>One side of a battle for a place in the ranks, on the screen of its end.</summary>
public sealed class ChinaLeagueMainPlayerItem : Component
{
    /// <summary>The winner reads whether the place brings honour.</summary>
    public void SetData(ChinaLeaguePlayerRankResultStruct result, bool honor) => Pending.Note();
}
