/*
 * Switches between a row of boxes that counts the player's brawls and the score that replaces it.
 * Start gives Follow a function that reads the count, the required number and the score from the
 * manager, and Show draws them.
 */
namespace Orvane.Game.Regional.League.Brawl;

/// <summary>How many brawls are missing before the player is ranked, and afterwards their points.</summary>
public sealed class LeagueBrawlBattleCountPanel : Component
{
    private readonly List<SceneObject> boxes = [];
    private SceneObject countPanel = null!, scorePanel = null!, kuangContainer = null!;
    private Template kuangTemplate = null!;
    private Text progressText = null!, scoreText = null!;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

    protected override void Start() => Follow(static () =>
    {
        ChinaLeagueBrawlUserInfoDesign? own = League.ChinaLeagueBrawlUserInfo?.UserInfo;
        return (own?.AttackCount ?? 0, League.ChinaLeagueMainData?.BrawlSetting?.MinInRankAttackTimes ?? 0, own?.BrawlScore ?? 0);
    }, now => Show(now.Item1, now.Item2, now.Item3));

    private void Show(int fought, int needed, int score)
    {
        // Missing data counts as 0, and 0 of 0 already counts as ranked, so the score panel shows
        // then.
        countPanel.Active = fought < needed;
        scorePanel.Active = fought >= needed;
        scoreText.Value = "当前积分： <color=yellow>{0}</color>".Translate(score);
        if (fought >= needed) return;
        progressText.Value = "完成对局 {0}/{1} 即可解锁上榜".Translate(fought, needed);
        while (boxes.Count < needed) boxes.Add(kuangTemplate.Create(kuangContainer));
        for (int i = 0; i < boxes.Count; i++)
        {
            // Boxes are kept and reused: if the required number falls from 5 to 3, the last two
            // are only hidden.
            boxes[i].Active = i < needed;
            boxes[i].Children[0].Active = i < fought;
        }
    }
}
