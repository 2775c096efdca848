/*
 * Gathers the player's standing, both kinds of achievements and the lucky reward in one reply; the
 * three nested parts may be null.
 */
using System.Text.Json.Serialization;
using Orvane.Model.Records.League.Achievements;
using Orvane.Model.Records.Regional;
using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Records.League;

/// <summary>All that a season has brought the player.</summary>
public sealed class ChinaLeagueUserInfo : RegionalReply
{
    /// <summary>
    /// Backs both properties below: setting the text here decides what LuckyRewardS parses. It
    /// begins with empty text, not null.
    /// </summary>
    private Parsed<OvResourceGroup[]> lucky = new("");

    public ChinaLeagueMainInfo? leagueAllInfo { get; set; }
    public ChinaLeagueWinAchievementInfo? winAchievementInfo { get; set; }
    public ChinaLeagueBattleAchievementInfo? battleAchievementInfo { get; set; }
    public string? LuckyRewardString { get => lucky.Text; set => lucky.Text = value; }

    [JsonIgnore] public OvResourceGroup[] LuckyRewardS => lucky.Get(OvResourceGroup.ParseAll);
}
