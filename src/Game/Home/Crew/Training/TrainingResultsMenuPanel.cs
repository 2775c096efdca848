using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Home.Crew.Training;

/// <summary>Ends a training, or looks at one that goes on, and shows what somebody has learned. Others bring results of their own.</summary>
public sealed partial class TrainingResultsMenuPanel : MenuPanel<TrainingEnd>
{
    private const float BeforeSeconds = 0.5f, LeastToCancel = 5;
    private const int Countdown = 3;

    /// <summary>Shown while the server is asked.</summary>
    public SceneObject loadingPanel = null!;

    public SceneObject cancelButton = null!;

    /// <summary>How long it still takes.</summary>
    public SceneObject trainingTimePanel = null!;

    public Text trainingTimeText = null!;

    /// <summary>The server must answer first.</summary>
    private bool preventClose;

    /// <summary>What was brought along is shown a moment later, so that the player sees what changes.</summary>
    private Action? updateAction;

    private bool hasResults;

    protected override TrainingEnd Sample
    {
        get
        {
            OvCharacter member = ShipManager.Instance.PlayerShip.OvMainCharacters[0], trained = member.ShallowCopy();
            trained.HpImprovement += 3;
            trained.StaminaImprovement++;
            return new(member, TrainingManager.Instance.GetTrainingDesignById(1), TrainingEndKind.Boosted) { Trained = trained };
        }
    }

    private OvCharacter Record => Subject.Member;

    public override void ShowMenu()
    {
        base.ShowMenu();
        cancelButton.Active = false;
        if (closeButton != null) closeButton.Active = false;
        loadingPanel.Active = false;
        InitializeTrainingResults("Training Complete", xpOverride: false);
    }

    /// <summary>Shows improvements that came from elsewhere, such as an item. The handler hears when the player has seen them.</summary>
    public void OpenMenuWithResults(OvCharacter newOvCharacterData, bool xpOverride, CompletionHandler? endAction)
    {
        hasResults = true;
        InitializeTrainingResults("Crew Improvements", xpOverride);
        updateAction = () => UpdateTrainingResults(newOvCharacterData, xpOverride, endAction, null);
        SharedManager.Instance.DelayAction(TellNow, BeforeSeconds);
    }

    /// <summary>Takes over what somebody has become, and shows the way there.</summary>
    public void UpdateTrainingResults(OvCharacter? trainedOvCharacter, bool xpOverride, CompletionHandler? endAction, OvServerMessage? error)
    {
        loadingPanel.Active = preventClose = false;
        if (trainedOvCharacter == null || error != null)
        {
            if (error != null) SimpleManager.ReloadAfter(error);
            else CloseMenu();
            return;
        }
        ShowGains(Record, trainedOvCharacter, xpOverride);
        Record.MapTrainingData(trainedOvCharacter);
        TellStats(Record);
        cancelButton.Active = Record.TrainingTimeRemaining > LeastToCancel && Record.TrainingDesignId != 0;
        if (closeButton != null) closeButton.Active = true;
        SoundManager.Instance.PlaySound("newCharacter.ogg");
        endAction?.Invoke();
    }

    public void CancelTrainingClicked()
    {
        SoundManager.Click();
        AlertController.ShowOptionPanel("Cancel Training".Translate(), ("Are you sure you want to cancel the {0} training of this crew? All stats and fatigue gained thus "
            + "far will still be retained but only half of the training costs will be refunded.").Translate($"<color=lime>{Subject.Training?.TrainingName}</color>"),
            CancelCrewTraining, countdownTime: Countdown);
    }

    public void CancelCrewTraining()
    {
        if (!this.Exists()) return;
        cancelButton.Active = false;
        InitializeTrainingResults("Training Canceled", xpOverride: false);
        TrainingManager.Instance.CancelTraining(Record.CharacterId, Await(mustEnd: true));
    }

    /// <summary>The player's first press only hurries what they are about to see.</summary>
    public override void CloseMenu()
    {
        if (preventClose) return;
        if (updateAction != null)
        {
            SoundManager.Click();
            TellNow();
            return;
        }
        base.CloseMenu();
    }

    /// <summary>Everything is being closed: there is nobody left to hurry.</summary>
    public override void RemovedFromHierarchy()
    {
        TellNow();
        base.RemovedFromHierarchy();
    }

    protected override void Start()
    {
        Follow(() => Record is { TrainingDesignId: not 0 } record ? (int)record.TrainingTimeRemaining : 0, left =>
        {
            trainingTimePanel.Active = left > 0;
            trainingTimeText.Value = SharedManager.Instance.ConvertTimeToString(left);
        });
        if (!hasResults) Ask();
    }

    /// <summary>Asks for whatever fits the way in which the training ends, or for its progress.</summary>
    private void Ask()
    {
        int member = Record.CharacterId;
        TrainingManager trainings = TrainingManager.Instance;
        switch (Subject.Kind)
        {
            case TrainingEndKind.Boosted:
                UpdateTrainingResults(Subject.Trained, false, null, Subject.Error);
                break;
            case TrainingEndKind.Canceled:
                titleText!.Value = "Training Canceled".Translate();
                trainings.CancelTraining(member, Await(mustEnd: true));
                break;
            case TrainingEndKind.Rushed:
                trainings.RushTraining(member, $"{SharedManager.Instance.CurrentTime():s}", Await(mustEnd: true));
                break;
            case TrainingEndKind.Finished when Record.TrainingTimeRemaining > 0:
                titleText!.Value = "Training In Progress".Translate();
                trainings.GetTrainingUpdate(member, Await(mustEnd: false));
                break;
            default:
                trainings.FinishTraining(member, Await(mustEnd: true));
                break;
        }
    }

    private TrainingResultsCompletionHandler Await(bool mustEnd)
    {
        loadingPanel.Active = true;
        preventClose = mustEnd;
        return new(Object, UpdateTrainingResults);
    }

    private void TellNow()
    {
        Action? update = updateAction;
        updateAction = null;
        if (this.Exists()) update?.Invoke();
    }
}
