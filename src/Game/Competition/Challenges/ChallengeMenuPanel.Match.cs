/*
 * Carries a confirmed wish to fight to the next scene. MatchConfirmed asks the server for a battle
 * and Prepare starts a time limit; a ship challenge then goes straight to Begin, while an AI
 * challenge first loads the battle and reports its progress. Server answers come through InSearch,
 * which drops them once their search has ended. openChallenge and openBattle remember what
 * Withdraw must cancel on the server, with 0 for nothing.
 */
using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;

namespace Orvane.Game.Competition.Challenges;

/// <summary>From the wish to fight a challenge's next battle to the battle itself. It can be called off until an opponent is there.</summary>
public sealed partial class ChallengeMenuPanel
{
    private const int SecondsToLoad = 60, Loaded = 100;

    private SceneObject matchLoadingDialog = null!;
    private Text searchText = null!;
    private Button cancelButton = null!;

    /// <summary>Counts the searches that are over. A step goes on only in its own.</summary>
    private int endedSearches;

    /// <summary>
    /// Runs from Prepare until Close stops it; otherwise it calls Fail after SecondsToLoad.
    /// </summary>
    private Routine? limit;
    private int openChallenge, openBattle;

    protected override void OnDestroy() => Withdraw();

    private void MatchConfirmed()
    {
        if (Current.Challenge is not { ChallengeType: ChallengeType.AI or ChallengeType.ShipChallenge } challenge) return;
        matchLoadingDialog.Active = true;
        searchText.Value = "Searching for target...".Translate();
        cancelButton.Interactable = true;
        // Noted before the request goes out, so that calling off while the answer is still pending
        // also cancels the challenge on the server.
        openChallenge = challenge.ChallengeDesignId;
        ChallengeManager.Instance.CreateChallengeBattle(openChallenge, InSearch<Outcome>(ended =>
        {
            if (ended.Error is { } error) Fail(error.Message);
            else if (BattleManager.Instance.currentBattle is not { } battle) Fail("Failed to find a match.".Translate());
            else Prepare(challenge, battle);
        }));
    }

    private void Prepare(ChallengeDesign challenge, OvBattle battle)
    {
        SoundManager.Instance.PlaySound("found.ogg");
        openBattle = battle.BattleId;
        cancelButton.Interactable = false;
        searchText.Value = "Preparing for Battle...".Translate();
        limit = Run(SharedManager.Instance.DelayActionRoutine(() => Fail($"{"Session timed out.".Translate()} {"Please try again.".Translate()}"), SecondsToLoad));
        if (challenge.ChallengeType == ChallengeType.ShipChallenge)
        {
            // A ship challenge needs neither loading nor a progress report here, as the player
            // inspects the ship first.
            Begin(battle, nameof(GameSceneName.InspectScene));
            return;
        }
        BattleLoading.Load(battle, InSearch<bool>(hasAll =>
        {
            if (!hasAll) Fail("An error has occurred.".Translate());
            else ChallengeManager.Instance.UpdateChallengeLoading(battle.BattleId, Loaded, InSearch<Outcome>(ended =>
            {
                if (ended.Error is { } error) Fail(error.Message);
                else Begin(battle, nameof(GameSceneName.BattleScene));
            }));
        }));
    }

    /// <summary>From here on the battle belongs to the next scene.</summary>
    private void Begin(OvBattle battle, string scene)
    {
        // Both ids are cleared before the scene changes. Otherwise OnDestroy would reach Withdraw
        // with them still set, cancel the battle that is about to begin and empty currentBattle.
        openChallenge = openBattle = 0;
        Close();
        BattleManager.ClearBattleStaticData();
        MatchmakingController.ClearStaticMatchmakingData();
        BattleManager.Instance.currentBattle = battle;
        BattleSceneController.battleType = BattleType.Mission;
        GameController.CurrentSceneController?.LoadNextScene(scene, "Preparing for Battle...".Translate());
    }

    private void CancelChallengeClicked()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        Withdraw();
        matchLoadingDialog.Active = false;
    }

    private void Fail(string message)
    {
        Withdraw();
        matchLoadingDialog.Active = false;
        AlertController.ShowAlert("Oops".Translate(), message, true);
    }

    /// <summary>Leaves no offer open on the server, whenever the player goes.</summary>
    private void Withdraw()
    {
        Close();
        if (openBattle != 0) ChallengeManager.Instance.CancelChallengeLoading(openBattle, null);
        if (openChallenge != 0)
        {
            ChallengeManager.Instance.CancelChallenge(openChallenge, null);
            BattleManager.Instance.currentBattle = null;
        }
        // Makes a second Withdraw harmless: when the panel is destroyed after a Fail, no further
        // cancellation is sent.
        openChallenge = openBattle = 0;
    }

    private void Close()
    {
        endedSearches++;
        limit?.Stop();
    }

    private Action<T> InSearch<T>(Action<T> step)
    {
        // Taken when the step is wrapped, not when the answer comes. A step wrapped at 2 is
        // dropped if Close has since raised endedSearches to 3, so a late answer can't start a
        // battle that was called off.
        int search = endedSearches;
        return result =>
        {
            if (this.Exists() && search == endedSearches) step(result);
        };
    }
}
