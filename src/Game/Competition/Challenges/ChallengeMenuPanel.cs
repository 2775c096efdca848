/*
 * Shows the challenge that concerns the player and offers the one thing to do with it: join, fight
 * or collect. Current derives challenge and state from the running challenge, the joined one and
 * the user's record, and Start follows these values so that Show redraws the panel when they
 * change. The click handlers read Current again instead of keeping a challenge of their own. An AI
 * fight goes through ChallengeSearch, a ship fight straight to the inspection scene, and
 * collecting leads to the reward scene.
 */
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Social;
using Orvane.Game.Store;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Competition.Challenges;

/// <summary>The running challenge: to be joined, fought, and at the end collected.</summary>
public sealed class ChallengeMenuPanel : MenuPanel
{
    /// <summary>
    /// Show turns the state into one visible control: join panel, match button or collect button,
    /// and none of them for Empty. Match needs a joined challenge that is still running, has
    /// started, is the user's last one, isn't on the galaxy map and isn't through yet.
    /// </summary>
    private enum State { Empty, Join, Match, Collect }

    private Text subtitleText = null!, descriptionText = null!, achievementText = null!, winParameterText = null!,
        loseParameterText = null!;
    private Text joinButtonText = null!, joinInfoText = null!, joinTimerText = null!;
    private Image challengeImage = null!, rewardIcon = null!, joinCostIcon = null!;
    private ChallengeSearch search = null!;
    private SceneObject mainMenuFrame = null!, noChallengeText = null!, shipChallengeProgressPanel = null!, achievementPanel = null!,
        eventParametersPanel = null!, joinPanel = null!;
    private Button joinButton = null!, matchButton = null!, collectButton = null!;
    private ScrollList shipChallengeProgressContainer = null!;

    private static ChallengeDesign? Running => ChallengeManager.Instance.CurrentChallenge;
    /// <summary>
    /// May differ from Running. If the player is still in A while B already runs, Current gives A
    /// with Collect, and B can be joined only after A is no longer the joined one.
    /// </summary>
    private static ChallengeDesign? Joined => ChallengeManager.Instance.GetChallengeDesignById(My.User.ChallengeDesignId);

    /// <summary>The challenge that the player is in comes first, until they have fetched what it brought.</summary>
    private static (ChallengeDesign? Challenge, State State) Current => (Running, Joined) switch
    {
        (null, null) => (null, State.Empty),
        (null, { } own) => (own, State.Collect),
        ({ } open, null) => (open, State.Join),
        ({ } open, { ChallengeType: ChallengeType.GalaxyMap } own) when own == open && !My.User.IsThrough(open) => (open, State.Join),
        ({ } open, { } own) when own != open || My.User.IsThrough(open) => (own, State.Collect),
        ({ } open, _) =>
            (open, open.StartDate < My.Now && My.User.LastChallengeDesignId == open.ChallengeDesignId ? State.Match : State.Join),
    };

    /// <summary>Above the missions it is there at once.</summary>
    public override void ShowMenu()
    {
        if (MenuPanelController.IsChildMenuPanel(this)) animationMode = AnimationMode.Instant;
        base.ShowMenu();
    }

    public override void HandleClose()
    {
        // Closing does nothing once the opponent's loading is ready.
        if (search.MayLeave) base.HandleClose();
    }

    protected override void Start()
    {
        // MatchConfirmed hides the frame when a search begins. Without this, a search that was
        // cancelled or failed would leave the player without the menu.
        search.CalledOff = () => mainMenuFrame.Active = true;
        Follow(static () => Running == null, static _ => ChallengeManager.Instance.AskForNext());
        // Show takes nothing from this tuple but reads the state anew; the values only tell when
        // to redraw. The start date goes in as a comparison, which flips once when the start
        // passes, whereas the time itself would differ at each look.
        Follow(static () => (Current.Challenge, Current.State, Current.Challenge?.StartDate <= My.Now, My.User.ChallengeWins,
            My.User.ChallengeLosses, Joined), _ => Show());
        // Kept out of the tuple above, so that a running countdown sets one label and doesn't
        // redraw the whole panel.
        Follow(static () => Current.Challenge?.TimeText ?? "", text => joinTimerText.Value = text);
    }

    private void Show()
    {
        (ChallengeDesign? challenge, State state) = Current;
        titleText!.Value = (challenge?.ChallengeType switch
        {
            ChallengeType.AI => "Live AI Challenge",
            ChallengeType.ShipChallenge => "Galactic Hunters Guild",
            _ => "Special Event",
        }).Translate();
        subtitleText.Value = challenge?.Name ?? "";
        descriptionText.Value = challenge == null ? "" : Describe(challenge);
        challengeImage.Object.Active = challenge != null;
        shipChallengeProgressPanel.Active = challenge?.ChallengeType == ChallengeType.ShipChallenge;
        eventParametersPanel.Active = challenge is null or { ChallengeType: ChallengeType.AI };
        noChallengeText.Active = challenge == null;
        challengeImage.SetPicture(challenge?.PosterSprite);
        // With a joined challenge, Current always has a challenge too, which is what makes the "!"
        // hold here. Three wins with a scoring argument of 5 read "3/5"; before joining both texts
        // read "0/0".
        winParameterText.Value = Joined == null ? "0/0" : $"{My.User.ChallengeWins}/{challenge!.ChallengeScoringArgument}";
        loseParameterText.Value = Joined == null ? "0/0" : $"{My.User.ChallengeLosses}/{challenge!.Lives}";
        ShowAchievement(challenge);
        // Relies on the panel having been switched above: it is active only for a ship challenge,
        // so the challenge can't be null here.
        if (shipChallengeProgressPanel.Active) UpdateShipChallengeProgress(challenge!);
        joinPanel.Active = state == State.Join;
        matchButton.Object.Active = state == State.Match;
        collectButton.Object.Active = state == State.Collect;
        if (state == State.Join) ShowPrice(challenge!);
    }

    /// <summary>Where no prize stands beside a ship, the words name them.</summary>
    private static string Describe(ChallengeDesign challenge) => challenge.ChallengeType == ChallengeType.ShipChallenge
        ? challenge.Description
        : $"{challenge.Description}\n{"Prizes: {0}".Translate(string.Join(", ", challenge.Rewards.Select(static prize => prize.GetCountedName())))}";

    private void ShowAchievement(ChallengeDesign? challenge)
    {
        // No challenge, no achievement id and an id of 0 all mean that there is no goal, and the
        // panel is hidden. Otherwise the first of the lowest achievements with the same root is
        // shown.
        AchievementDesign? goal = challenge?.RootAchievementDesignId is not (null or 0)
            ? AchievementManager.Instance.GetLowestAchievementDesigns()
            .Find(design => design.RootAchievementDesignId == challenge.RootAchievementDesignId) : null;
        achievementPanel.Active = goal != null;
        achievementText.Value = goal?.AchievementTitle ?? "";
        rewardIcon.SetPicture(goal?.Sprite);
    }

    /// <summary>Each prize with the ship that stands before it, as far as the player knows it.</summary>
    private void UpdateShipChallengeProgress(ChallengeDesign challenge)
    {
        // Those of another challenge are no steps of this one.
        int wins = Joined != null || My.User.HasJoined(challenge) ? My.User.ChallengeWins : 0;
        (int Ship, OvResourceGroup Reward)[] steps = [.. challenge.ShipDesignIdsList.Zip(challenge.Rewards)];
        // Zip pairs ships and prizes by place and stops at the shorter list. With 4 steps and 2
        // wins, places 0 and 1 are claimed, place 2 is revealed as the next ship, and place 3
        // stays unknown. Without wins, the first ship is already revealed.
        shipChallengeProgressContainer.Show(steps.Select((step, place) => new ShipChallengeStep(
            ShipManager.Instance.GetShipDesignById(step.Ship), step.Reward, IsRevealed: wins >= place, IsClaimed: place < wins,
            IsLast: place == steps.Length - 1)));
    }

    private void ShowPrice(ChallengeDesign challenge)
    {
        bool isCompleted = My.User.HasCompleted(challenge);
        int fee = My.User.EntryFee(challenge);
        bool isFree = fee == 0;
        bool isOnMap = challenge.ChallengeType == ChallengeType.GalaxyMap;
        // A completed challenge loses its button, except on the galaxy map, where the button is
        // also the way in.
        joinButton.Object.Active = isOnMap || !isCompleted;
        bool isReady = challenge.IsFor(ExpressionHelper.EvaluateForPlayer);
        joinButton.Interactable = isReady && challenge.IsOpen(My.Now);
        joinCostIcon.Object.Active = !isFree;
        joinButtonText.Value = isOnMap ? "Enter".Translate() : isFree ? "FREE".Translate() : $"{fee}";
        // The first reason that applies wins: completion, then unmet requirements, then the fee.
        // On the galaxy map the fee line stays empty.
        joinInfoText.Value = isCompleted && !isOnMap ? "You have completed this challenge!".Translate()
            : !isReady ? RequirementsHelper.GetUnsatisfiedRequirementsString(challenge.RequirementSets)
            : isOnMap ? ""
            : (isFree ? "First entry free" : "Entry fee").Translate();
    }

    private void JoinButtonClicked()
    {
        if (Current.Challenge is not { } challenge) return;
        if (My.User.HasCompleted(challenge))
        {
            AlertController.ShowAlert("Challenge Completed".Translate(),
                "You have already completed this challenge. You can no longer participate again.".Translate());
            return;
        }
        // Whoever has already joined a galaxy challenge just travels there; going through Join
        // again would ask for the entry fee once more.
        if (Joined == challenge && challenge.ChallengeType == ChallengeType.GalaxyMap) GalaxyTransitionController.GoToGalaxyScene();
        else Join(challenge);
    }

    private void Join(ChallengeDesign challenge)
    {
        if (!RidudivExchange.CanPay(My.User.EntryFee(challenge))) return;
        // Locked while the request is under way, so that a second click can't send a second join.
        joinButton.Interactable = false;
        ChallengeManager.Instance.JoinChallenge(challenge.ChallengeDesignId, AlertController.WaitForAnswer(ended =>
        {
            // Unlocked before the error is looked at, so that the player can try again after a
            // failure. The panel may be gone when the answer comes; the error is shown even then,
            // but the journey to the galaxy is dropped.
            if (this.Exists()) joinButton.Interactable = true;
            if (ended.Error is { } error)
            {
                AlertController.ShowError(error.Message);
                return;
            }
            if (this.Exists() && challenge.ChallengeType == ChallengeType.GalaxyMap) GalaxyTransitionController.GoToGalaxyScene();
        }));
    }

    private void MatchButtonClicked() => HullCheck.Then(MatchConfirmed);

    private void MatchConfirmed()
    {
        // Other challenge types, and no challenge at all, fall through without doing anything.
        switch (Current.Challenge)
        {
            case { ChallengeType: ChallengeType.AI } challenge:
                // The search brings its own panel; CalledOff shows this frame again.
                mainMenuFrame.Active = false;
                search.Search(challenge);
                break;
            // The next ship is known, so nobody is looked for.
            case { ChallengeType: ChallengeType.ShipChallenge } challenge:
                ChallengeManager.Instance.CreateChallengeBattle(challenge.ChallengeDesignId, this.WaitThen(static () =>
                {
                    if (BattleManager.Instance.currentBattle is { } battle)
                        ChallengeSearch.LeaveFor(battle, GameSceneName.InspectScene, "Preparing for Battle...".Translate());
                }));
                break;
        }
    }

    private void CollectButtonClicked()
    {
        if (Current.Challenge is not { } challenge) return;
        MessageManager.Instance.BlockInboxAlertMessages = true;
        RewardCollectionSceneController.Enter(challenge);
    }
}
