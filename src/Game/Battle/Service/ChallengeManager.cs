namespace Orvane.Game.Battle.Service;

/// <summary>The challenges and what the player does in them.</summary>
public sealed class ChallengeManager : DesignManager<ChallengeManager>
{
    private readonly DesignTable<ChallengeDesign> designs;

    public ChallengeManager() => designs = Table("ChallengeDesigns", ChallengeDesignContainer.LoadFromText,
        all => all.ChallengeDesignContainer, design => design.ChallengeDesignId);

    /// <summary>The last one that has not ended.</summary>
    public ChallengeDesign? CurrentChallenge => designs.Rows.FindLast(static design => design.EndDate > SharedManager.Instance.CurrentTime());

    public bool HasActiveGalaxyMapChallenge() => CurrentChallenge?.ChallengeType == ChallengeType.GalaxyMap;
    public List<ChallengeDesign> GetChallengeDesigns() => [.. designs.Rows];
    public ChallengeDesign? GetChallengeDesignById(int challengeDesignId) => designs.Find(challengeDesignId);

    /// <summary>The player has won often enough for the achievement.</summary>
    public bool AchievementSync(int achievementId) => Pending.Noted(false);

    public void LoadChallengeDesigns(OvsDownloadCompletionHandler? handler) => designs.Load(handler);
    public void DownloadChallengeDesigns(OvsDownloadCompletionHandler? handler) => designs.Download(handler);

    public void JoinChallenge(int challengeDesignId, Action<Outcome>? endAction) => Pending.Fail(endAction);
    public void CreateChallengeBattle(int challengeDesignId, Action<Outcome>? endAction) => Pending.Fail(endAction);
    public void CancelChallenge(int challengeDesignId, Action<Outcome>? endAction) => Pending.Fail(endAction);

    /// <summary>Tells the opponent how far the battle is loaded, in percent.</summary>
    public void UpdateChallengeLoading(int battleId, int loadingPercentage, Action<Outcome>? endAction) => Pending.Fail(endAction);

    public void CancelChallengeLoading(int battleId, Action<Outcome>? endAction) => Pending.Fail(endAction);

    public void CollectChallengeReward(int challengeDesignId, Action<Outcome<List<OvResourceGroup>>>? endAction) =>
        Pending.Fail(endAction);
}
