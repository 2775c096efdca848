using System.Globalization;
using Orvane.Game.Battle.Service;
using Orvane.Game.Social;

namespace Orvane.Game.Competition.Challenges;

/// <summary>From the wish to fight a challenge's next battle to the opponent. It can be called off until they are there.</summary>
public sealed class ChallengeSearch : Component
{
    private const float SecondsBetweenQuestions = 4;

    private SceneObject searchPanel = null!;
    private ChallengeLoading loading = null!;

    /// <summary>Counts the searches that are over. A step goes on only in its own.</summary>
    private int endedSearches;

    private int openChallenge, openBattle;

    /// <summary>Nobody leaves a battle that is about to begin.</summary>
    public bool MayLeave => !loading.isReady;

    /// <summary>The player is back at the challenge, without a battle.</summary>
    public Action? CalledOff { get; set; }

    /// <summary>The player fights, and comes back to the challenge.</summary>
    public static void LeaveFor(OvBattle battle, GameSceneName scene, string message = "")
    {
        BattleManager.Plan = new() { battleType = BattleType.Mission, WayBack = static () => ChallengeMenuPanel.Open() };
        BattleManager.Instance.currentBattle = battle;
        GameController.LeaveFor($"{scene}", message);
    }

    public void Search(ChallengeDesign challenge)
    {
        Object.Active = searchPanel.Active = true;
        loading.Object.Active = false;
        openChallenge = challenge.ChallengeDesignId;
        MessageManager.Instance.SafeRegisterNewMessageDelegate(HandleMessage);
        Ask(endedSearches);
    }

    /// <summary>Leaves no offer open on the server, whenever the player goes.</summary>
    protected override void OnDestroy() => Withdraw();

    /// <summary>
    /// Without a battle the server is still looking, and pushes a message when it has found somebody. That can get lost, and nobody is left
    /// waiting for a captain who doesn't ask any more.
    /// </summary>
    private void Ask(int search)
    {
        if (search != endedSearches || openBattle != 0) return;
        ChallengeManager.Instance.CreateChallengeBattle(openChallenge, InSearch<Outcome>(ended =>
        {
            if (openBattle != 0) return;
            if (ended.Error is { } error) Fail(error.Message);
            else if (BattleManager.Instance.currentBattle is { } battle) MeetOpponent(battle);
            else Object.After(SecondsBetweenQuestions, () => Ask(search));
        }));
    }

    private void HandleMessage(OvMessage message, bool isPusher)
    {
        if (!isPusher) return;
        if (message.ActivityType == ActivityType.BattleLoadProgress && openBattle != 0)
            loading.MatchProgressUpdate(message.ActivityArgument);
        if (message.ActivityType == ActivityType.BattleMatched && openBattle == 0
            && int.TryParse(message.ActivityArgument, CultureInfo.InvariantCulture, out int battle))
            Fetch(battle);
    }

    private void Fetch(int battle)
    {
        openBattle = battle;
        searchPanel.Active = false;
        BattleManager.Instance.GetBattle(battle, InSearch<Outcome>(ended =>
        {
            if (ended.Error is { } error) Fail(error.Message);
            else MeetOpponent(BattleManager.Instance.currentBattle!);
        }), getLiveAI: true);
    }

    private void MeetOpponent(OvBattle battle)
    {
        openBattle = battle.BattleId;
        searchPanel.Active = false;
        loading.InitializeMatch(battle, () => Begin(battle), GiveUp, Fail);
    }

    /// <summary>The battle belongs to the next scene from here on.</summary>
    private void Begin(OvBattle battle)
    {
        Close();
        openChallenge = openBattle = 0;
        LeaveFor(battle, GameSceneName.BattleScene);
    }

    private void CancelChallengeClicked() => CallOff();

    private void Fail(string message)
    {
        CallOff();
        AlertController.ShowError(message);
    }

    /// <summary>The other side never got ready, and the player has waited long enough.</summary>
    private void GiveUp(string message)
    {
        Withdraw();
        AlertController.ShowError(message, () =>
        {
            if (this.Exists()) Object.GetAbove<ChallengeMenuPanel>()!.HandleClose();
        });
    }

    private void CallOff()
    {
        Withdraw();
        Object.Active = false;
        CalledOff?.Invoke();
    }

    private void Withdraw()
    {
        Close();
        if (openBattle != 0) ChallengeManager.Instance.CancelChallengeLoading(openBattle, null);
        if (openChallenge != 0)
        {
            ChallengeManager.Instance.CancelChallenge(openChallenge, null);
            BattleManager.Instance.currentBattle = null;
        }
        openChallenge = openBattle = 0;
    }

    private void Close()
    {
        endedSearches++;
        MessageManager.newMessageDelegate -= HandleMessage;
        loading.Close();
    }

    private Action<T> InSearch<T>(Action<T> step)
    {
        int search = endedSearches;
        return result =>
        {
            if (this.Exists() && search == endedSearches) step(result);
        };
    }
}
