using System.Collections;
using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Scene;
using Orvane.Game.Startup.Files;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Adventure.Story;

/// <summary>
/// A mission told as a story with choices. The server opens it; the scene tells it until the player has come to the end of a way, which is a fight
/// elsewhere, a vote, or the end. There is always a button that leads on or home.
/// </summary>
public sealed partial class StorySceneController : CanvasSceneController<StorySceneController>
{
    private const float FadeSeconds = 0.5f;

    private static readonly PerRun<Request> next = new(() => new());

    public Image storyBackground = null!;

    /// <summary>All that is read and chosen.</summary>
    public SceneObject storyPanel = null!;

    public Button cancelButton = null!, continueButton = null!;
    public Text cancelButtonText = null!, continueButtonText = null!, startTransitionOverlayBottomText = null!;

    /// <summary>Until the mission is there.</summary>
    public SceneObject startTransitionOverlay = null!;

    private OvBattle? missionBattle;
    private OvMissionEvent? missionEvent;

    /// <summary>What the chosen ways cost. The server has booked it when it says what follows.</summary>
    private readonly List<OvResourceGroup> resourceGroupsToBeDeducted = [];

    /// <summary>What is on the screen is the last of the mission.</summary>
    private bool endStory;

    /// <summary>What the scene plays when it is loaded.</summary>
    public static MissionDesign? currentMission { get => next.Value.Mission; set => next.Value.Mission = value; }

    /// <summary>The message that brought the mission.</summary>
    public static int? currentMissionMessageId { get => next.Value.MessageId; set => next.Value.MessageId = value; }

    /// <summary>The mission came by surprise, and looks so.</summary>
    public static bool isSurpriseMission { get => next.Value.IsSurprise; set => next.Value.IsSurprise = value; }

    /// <summary>A developer plays a single event of any mission instead.</summary>
    public static bool testMission { get => next.Value.IsTest; set => next.Value.IsTest = value; }

    public static int testMissionDesignId { get => next.Value.TestDesignId; set => next.Value.TestDesignId = value; }
    public static int testMissionEventId { get => next.Value.TestEventId; set => next.Value.TestEventId = value; }

    private static MissionManager Missions => MissionManager.Instance;

    public override void LoadNextScene(string scene, string message, SceneLoad? operation = null)
    {
        testMission = false;
        base.LoadNextScene(scene, message, operation);
    }

    public override void HandleEscapeButtonPress()
    {
        if (cancelButton.Object.IsShown && cancelButton.Interactable) Cancel();
    }

    protected override void Start()
    {
        SoundManager.Instance.PlayMusic("Story");
        startTransitionOverlayBottomText.Value = "Starting Mission...".Translate();
        new SceneGate(Object, Ask, () => GoToScene(GameSceneName.LoadingScene)).Pass();
    }

    private void Ask()
    {
        if (testMission)
        {
            testMission = false;
            currentMission = Missions.GetMissionDesignById(testMissionDesignId);
            startTransitionOverlay.Active = false;
            Missions.TestMission(this.WhileHere<MissionStep>(MissionEventSelected), testMissionDesignId, testMissionEventId);
        }
        else if (currentMission is { } mission) Missions.CreateMission(this.WhileHere<MissionStep>(ended => MissionCreated(mission, ended)), mission.MissionDesignId, currentMissionMessageId);
        else GiveUp();
    }

    private void MissionCreated(MissionDesign mission, Outcome<MissionStep> ended)
    {
        currentMissionMessageId = null;
        if (!ended.Succeeded)
        {
            Refuse(ended.Error);
            return;
        }
        startTransitionOverlay.Fade(0, FadeSeconds).Then(() => startTransitionOverlay.Active = false);
        missionEvent = Missions.missionEventsList.Find(static step => step.ParentMissionEventId == 0 && ExpressionHelper.EvaluateForPlayer(step.RequirementString));
        if (missionEvent == null || ended.Value.Battle == null)
        {
            OvsDebug.LogError("Mission Creation Error.");
            GiveUp();
            return;
        }
        BattleManager.Instance.currentBattle = missionBattle = ended.Value.Battle;
        TakeVotes(ended.Value);
        List<string> texts = [.. mission.StoryTexts, .. missionEvent.StartDescriptionTexts];
        AlertController.StartAssetDownload(FilesOf(Missions.missionEventsList), endAction: _ =>
        {
            if (this.Exists()) Run(Open(mission, texts));
        });
    }

    private IEnumerator Open(MissionDesign mission, List<string> texts)
    {
        if ((isSurpriseMission ? mission.Metadata?.SurpriseBackgroundSprite : null) is { } surprise) storyBackground.SetPicture(surprise);
        else if (mission.BackgroundSprite is { } usual) storyBackground.SetPicture(usual);
        // The scene before is still there for a moment.
        while (GameController.CurrentScene != GameSceneName.StoryScene) yield return null;
        resourceGroupsToBeDeducted.Clear();
        StartMissionStory(texts);
    }

    /// <summary>The button that leads on: to what the player has come to, or home after the end.</summary>
    private void FinishMissionStory()
    {
        SoundManager.Click();
        if (endStory) GoHome();
        else if (currentMission is { IsVotingMission: true }) ShowVoteResults();
        else if (missionBattle is not { } battle || missionEvent is not { } step) GiveUp();
        else
        {
            continueButton.Interactable = cancelButton.Interactable = false;
            if (step.MissionEventType != MissionEventType.Story)
            {
                storyPanel.Fade(0, FadeSeconds);
                AlertController.ToggleTransitionScreen(true, "Preparing for Mission...".Translate());
            }
            Missions.SelectMissionEvent(this.WhileHere<MissionStep>(MissionEventSelected), battle.BattleId, step.MissionEventId, lastMissionCount);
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
        Pay();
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

    /// <summary>Each price once.</summary>
    private void Pay()
    {
        foreach (OvResourceGroup cost in resourceGroupsToBeDeducted) Store.Payments.PaymentHelper.Instance.MakeAPayment(cost);
        resourceGroupsToBeDeducted.Clear();
    }

    /// <summary>Back to what there was to choose, or home.</summary>
    private void Cancel()
    {
        SoundManager.Click();
        if (endStory && currentMission is { IsVotingMission: true })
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

    private void GoHome()
    {
        MainSceneController.noWarpAnimation = true;
        GoToScene(GameSceneName.MainScene);
    }

    private void Refuse(OvServerMessage error) => AlertController.ShowError(error.Message,
        error.ErrorCode == ErrorCode.CriticalError ? () => GoToScene(GameSceneName.LoadingScene) : GoHome);

    private void GiveUp() => AlertController.ShowAlert("Error".Translate(),
        "{0} {1}".Translate("An error has occurred.".Translate(), "Please try again later.".Translate()), true, GoHome);

    private static HashSet<int> FilesOf(IEnumerable<OvMissionEvent> steps)
    {
        HashSet<int> files = [];
        foreach (OvMissionEvent step in steps)
        {
            foreach (OvResourceGroup entry in step.CostItems.Concat(step.RewardItems)) AssetDownloadHelper.ExtractFileIds(files, entry);
            AssetDownloadHelper.ExtractFileIds(files, step.BackgroundSprite);
            foreach (string text in step.StartDescriptionTexts.Concat(step.EndDescriptionTexts)) AssetDownloadHelper.ExtractFileIds(files, StoryLine.Parse(text, "").Picture);
        }
        return files;
    }

    private sealed class Request
    {
        public MissionDesign? Mission;
        public int? MessageId;
        public bool IsSurprise, IsTest;
        public int TestDesignId, TestEventId;
    }
}
