namespace Orvane.Game.Battle.Simulation;

/// <summary>The challenges and what the player does in them.</summary>
public sealed class ChallengeManager : DesignManager<ChallengeManager>
{
    /// <summary>The last one that has not ended.</summary>
    public ChallengeDesign? CurrentChallenge => Pending.Noted<ChallengeDesign?>(null);

    public bool HasActiveGalaxyMapChallenge() => CurrentChallenge?.ChallengeType == ChallengeType.GalaxyMap;
    public List<ChallengeDesign> GetChallengeDesigns() => Pending.Noted<List<ChallengeDesign>>([]);
    public ChallengeDesign? GetChallengeDesignById(int challengeDesignId) => Pending.Noted<ChallengeDesign?>(null);

    /// <summary>The player has won often enough for the achievement.</summary>
    public bool AchievementSync(int achievementId) => Pending.Noted(false);

    public void LoadChallengeDesigns(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public void DownloadChallengeDesigns(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
    public override void OnParsingDesignFromUnionContainer(AllDesignsUnionContainer container) => Pending.Note();

    public void JoinChallenge(int challengeDesignId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);
    public void CreateChallengeBattle(int challengeDesignId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);
    public void CancelChallenge(int challengeDesignId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    /// <summary>Tells the opponent how far the battle is loaded, in percent.</summary>
    public void UpdateChallengeLoading(int battleId, int loadingPercentage, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    public void CancelChallengeLoading(int battleId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    public void CollectChallengeReward(int challengeDesignId, Action<OvServerMessage?, List<OvResourceGroup>?>? endAction) =>
        Pending.Fail(endAction);
}
