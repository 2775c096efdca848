namespace Orvane.Game.Battle.Service;

/// <summary>The challenges and what the player does in them.</summary>
public sealed partial class ChallengeManager : DesignManager<ChallengeManager>
{
    private readonly DesignTable<ChallengeDesign> designs;

    public ChallengeManager() => designs = Table("ChallengeDesigns", ChallengeDesignContainer.LoadFromText,
        all => all.ChallengeDesignContainer, design => design.ChallengeDesignId);

    /// <summary>The last challenge that has not ended.</summary>
    public ChallengeDesign? CurrentChallenge =>
        designs.Rows.FindLast(static design => design.EndDate > My.Now);

    public bool HasActiveGalaxyMapChallenge() => CurrentChallenge?.ChallengeType == ChallengeType.GalaxyMap;
    public List<ChallengeDesign> GetChallengeDesigns() => [.. designs.Rows];
    public ChallengeDesign? GetChallengeDesignById(int challengeDesignId) => designs.Find(challengeDesignId);

    /// <summary>When a challenge has ended, the next one may have begun since the tables were fetched.</summary>
    public void AskForNext()
    {
        if (CurrentChallenge == null) DownloadChallengeDesigns(null);
    }

    public void DownloadChallengeDesigns(Action<Outcome>? handler) => designs.Download(handler);

    /// <summary>Takes part, for a fee.</summary>
    public void JoinChallenge(int challengeDesignId, Action<Outcome>? endAction) =>
        Send(Request.Post("/ChallengeService/JoinChallenge2").With("challengeDesignId", challengeDesignId).Signed(knowsNewScheme: true),
            endAction);

    /// <summary>
    /// The battle is the current one when both ships are there; with none yet, the server is still looking for an opponent. One that comes
    /// after the search was called off isn't taken: the server has withdrawn it.
    /// </summary>
    public void CreateChallengeBattle(int challengeDesignId, Action<Outcome>? endAction)
    {
        int begun = BattleManager.Instance.Creations;
        Send(Request.Post("/ChallengeService/CreateChallengeBattle").With("challengeDesignId", challengeDesignId)
            .Signed(knowsNewScheme: true), endAction, reply =>
            {
                OvBattle? battle = reply.Find<OvBattle>();
                if (begun != BattleManager.Instance.Creations)
                {
                    // The server may have heard of the search after its end.
                    if (battle != null) CancelChallengeLoading(battle.BattleId, null);
                    return;
                }
                if (battle != null) BattleManager.SetTimeLimit(battle);
                BattleManager.Instance.currentBattle = battle is { AttackingOvShip: not null, DefendingOvShip: not null } ? battle : null;
            });
    }

    public void CancelChallenge(int challengeDesignId, Action<Outcome>? endAction)
    {
        BattleManager.Instance.ForgetCreations();
        Send(Request.Post("/ChallengeService/CancelChallengeBattle").With("challengeDesignId", challengeDesignId)
            .Signed(knowsNewScheme: true), endAction);
    }

    /// <summary>Tells the opponent how far the battle is loaded, in percent.</summary>
    public void UpdateChallengeLoading(int battleId, int loadingPercentage, Action<Outcome>? endAction) =>
        Send(Request.Post("/ChallengeService/UpdateLoadingPercentage").With("battleId", battleId)
            .With("loadingPercentage", loadingPercentage).Signed(knowsNewScheme: true), endAction);

    /// <summary>Called when the player doesn't want to wait any longer.</summary>
    public void CancelChallengeLoading(int battleId, Action<Outcome>? endAction) =>
        Send(Request.Post("/ChallengeService/UpdateLoadingPercentage").With("battleId", battleId).Signed(knowsNewScheme: true), endAction);

    public void CollectChallengeReward(int challengeDesignId, Action<Outcome<List<OvResourceGroup>>>? endAction) =>
        Send(Request.Post("/ChallengeService/CollectReward").With("challengeDesignId", challengeDesignId)
            .Signed(knowsNewScheme: true), endAction, static reply => OvResourceGroup.ParseRewardStrings(reply["rewards"]).ToList());
}
