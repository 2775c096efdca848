namespace Orvane.Game.Battle.Scene.Results;

/// <summary>What the player has won.</summary>
public sealed class VictoryPanel : Component
{
    public SceneObject victoryImage = null!, victoryRewardsVIPJoinButton = null!, victoryRewardsVIPBlocker = null!;

    /// <summary>The crew that lives marches past.</summary>
    public void ShowVictory(IReadOnlyList<CharacterEntity> survivingCharacters, IReadOnlyList<CharacterEntity> deadCharacters) =>
        Pending.Note();

    /// <summary>Counts the gains up, from what the ship had before.</summary>
    public void AnimateVictoryRewards(int originalMinerals, int originalGas, int winMinerals, int winGas, int mineralLeagueBonus,
        int gasLeagueBonus, int xpGains, int xpVIPBonus, int trophies, OvBattle? thisBattle, OvMissionEvent? missionEvent) =>
        Pending.Note();

    /// <summary>The places of both sides after a battle for them. At some hours it brings honour.</summary>
    public void AnimateVictoryRank(ChinaLeaguePlayerRankResultStruct attacker, ChinaLeaguePlayerRankResultStruct defender,
        bool isTimeToGetHonor) => Pending.Note();

    public void ShowLeagueBrawlVictory(OvBattle thisBattle) => Pending.Note();
}
