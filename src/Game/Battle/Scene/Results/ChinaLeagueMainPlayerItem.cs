using System.Globalization;
using Orvane.Game.Regional.League;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>One side of a battle for a place in the ranks, on the screen of its end.</summary>
public sealed class ChinaLeagueMainPlayerItem : Component
{
    public Text rankText = null!, nameText = null!, victoryText = null!;
    public SceneObject winImg = null!, loseImg = null!;

    /// <summary>The winner reads whether the place brings honor.</summary>
    public void SetData(ChinaLeaguePlayerRankResultStruct result, bool honor)
    {
        winImg.Active = victoryText.Object.Active = result.playerWon;
        loseImg.Active = !result.playerWon;
        victoryText.Value = honor ? "获得天龙{0}擂台荣耀凭证1个".Translate(result.defenderRanking) : "休息时间，不会获取荣耀凭证".Translate();
        rankText.Value = result.rankNumber.ToString(CultureInfo.InvariantCulture);
        nameText.Value = result.playerName;
    }
}
