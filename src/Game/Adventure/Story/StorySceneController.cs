using System.Collections;
using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Scene;
using Orvane.Game.Startup.Files;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Adventure.Story;

/// <summary>
/// A mission told as a story with choices. The server opens it; the scene tells it until the player has come to the end of a way,
/// which is a fight elsewhere, a vote, or the end. There is always a button that leads on or home.
/// </summary>
public sealed partial class StorySceneController : CanvasSceneController<StorySceneController, ToldMission>
{
    private const float FadeSeconds = 0.5f;

    public Image storyBackground = null!;

    /// <summary>All that is read and chosen.</summary>
    public SceneObject storyPanel = null!;

    public Button cancelButton = null!, continueButton = null!;
    public Text cancelButtonText = null!, continueButtonText = null!, startTransitionOverlayBottomText = null!;

    /// <summary>Covers the scene until the mission is there.</summary>
    public SceneObject startTransitionOverlay = null!;

    private OvBattle? missionBattle;
    private OvMissionEvent? missionEvent;

    /// <summary>What is on the screen is the last of the mission.</summary>
    private bool endStory;

    protected override ToldMission Sample => new(Missions.GetMissionDesignById(MissionOffers.BootCamp)!);

    private static MissionManager Missions => MissionManager.Instance;

    private MissionDesign Mission => Subject.Design;

    public override void HandleEscapeButtonPress() => cancelButton.TryClick();

    protected override void Start()
    {
        SoundManager.Instance.PlayMusic("Story");
        startTransitionOverlayBottomText.Value = "Starting Mission...".Translate();
        new SceneGate(this, StartMission, StartAnew).Pass();
    }

    private void StartMission()
    {
        if (Subject.TestEventId is { } step)
        {
            startTransitionOverlay.Active = false;
            Missions.TestMission(this.WhileHere<MissionStep>(MissionEventSelected), Mission.MissionDesignId, step);
        }
        else Missions.CreateMission(this.WhileHere<MissionStep>(MissionCreated), Mission.MissionDesignId, Subject.MessageId);
    }

    private void MissionCreated(Outcome<MissionStep> ended)
    {
        if (!ended.Succeeded)
        {
            Refuse(ended.Error);
            return;
        }
        startTransitionOverlay.Fade(0, FadeSeconds).Then(() => startTransitionOverlay.Active = false);
        missionEvent = Missions.missionEventsList.Find(static step =>
            step.ParentMissionEventId == 0 && ExpressionHelper.EvaluateForPlayer(step.RequirementString));
        if (missionEvent == null || ended.Value.Battle == null)
        {
            OvsDebug.LogError("Mission Creation Error.");
            GiveUp();
            return;
        }
        BattleManager.Instance.currentBattle = missionBattle = ended.Value.Battle;
        TakeVotes(ended.Value);
        List<string> texts = [.. Mission.StoryTexts, .. missionEvent.StartDescriptionTexts];
        this.Fetch(FilesOf(Missions.missionEventsList), () => Run(Open(texts)));
    }

    private IEnumerator Open(List<string> texts)
    {
        if ((Subject.IsSurprise ? Mission.Metadata?.SurpriseBackgroundSprite : null) is { } surprise) storyBackground.SetPicture(surprise);
        else if (Mission.BackgroundSprite is { } usual) storyBackground.SetPicture(usual);
        // The scene before is still there for a moment.
        while (GameController.CurrentScene != GameSceneName.StoryScene) yield return null;
        StartMissionStory(texts);
    }

    /// <summary>The button that leads on: to what the player has come to, or home after the end.</summary>
    private void FinishMissionStory()
    {
        if (endStory) HomeScene.Return();
        else if (Mission.IsVotingMission) ShowVoteResults();
        else if (missionBattle is not { } battle || missionEvent is not { } step) GiveUp();
        else
        {
            continueButton.Interactable = cancelButton.Interactable = false;
            if (step.MissionEventType != MissionEventType.Story)
            {
                storyPanel.Fade(0, FadeSeconds);
                AlertController.ToggleTransitionScreen(true, "Preparing for Mission...".Translate());
            }
            Missions.SelectMissionEvent(this.WhileHere<MissionStep>(MissionEventSelected), battle.BattleId,
                step.MissionEventId, lastMissionCount);
        }
    }

    private void MissionEventSelected(Outcome<MissionStep> ended)
    {
        if (!ended.Succeeded)
        {
            AlertController.ToggleTransitionScreen(false);
            Refuse(ended.Error);
            return;
        }
        playerVote = ended.Value.PlayerVote;
        missionEvent = ended.Value.Event ?? missionEvent;
        if (missionEvent?.MissionEventType == MissionEventType.Votes)
        {
            missionBattle = ended.Value.Battle ?? missionBattle;
            AlertController.ToggleTransitionScreen(false);
            StartMissionStory(missionEvent.StartDescriptionTexts, keepsChoices: true);
        }
        else if (missionEvent == null || (missionBattle = ended.Value.Battle) == null)
        {
            AlertController.ToggleTransitionScreen(false);
            GiveUp();
        }
        else if (missionEvent.MissionEventType == MissionEventType.Story) EndMission(missionBattle, missionEvent);
        else BattleHandOver.Start(missionBattle, missionEvent);
    }

    /// <summary>Leads back to the choices, or home.</summary>
    private void Cancel()
    {
        if (endStory && Mission.IsVotingMission)
        {
            ReturnToChoices();
            return;
        }
        cancelButton.Interactable = false;
        if (TutorialManager.tutorialing)
        {
            TutorialManager.Instance.DropTutorialStep(TutorialStep.FirstBattleStart);
            TutorialManager.Instance.DropTutorialStep(TutorialStep.MidBreak);
        }
        GoHome();
    }

    private static void GoHome() => HomeScene.Return("Returning from mission...".Translate());

    private void StartAnew() => LoadNextScene(nameof(GameSceneName.LoadingScene), "Returning from mission...".Translate());

    /// <summary>Whoever is signed out, or plays elsewhere, has to sign in again.</summary>
    private void Refuse(OvServerMessage error) =>
        AlertController.ShowError(error.Message, error.ErrorCode == ErrorCode.CriticalError ? StartAnew : GoHome);

    private void GiveUp() => AlertController.ShowAlert("Error".Translate(),
        "{0} {1}".Translate("An error has occurred.".Translate(), "Please try again later.".Translate()), isError: true, GoHome);

    private static HashSet<int> FilesOf(IEnumerable<OvMissionEvent> steps)
    {
        HashSet<int> files = [];
        foreach (OvMissionEvent step in steps)
        {
            foreach (OvResourceGroup entry in step.CostItems.Concat(step.RewardItems)) AssetDownloadHelper.ExtractFileIds(files, entry);
            AssetDownloadHelper.ExtractFileIds(files, step.BackgroundSprite);
            foreach (string text in step.StartDescriptionTexts.Concat(step.EndDescriptionTexts))
                AssetDownloadHelper.ExtractFileIds(files, StoryLine.Parse(text, "").Picture);
        }
        return files;
    }
}
