using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Home.Crew.Training;

/// <summary>Ends a training, or looks at one that goes on, and shows what somebody has learned. It may be known already.</summary>
public sealed partial class TrainingResultsMenuPanel : MenuPanel<TrainingEnd>
{
    private const float BeforeSeconds = 0.5f, LeastToCancel = 5;
    private const int Countdown = 3;

    /// <summary>Shown while the server is asked.</summary>
    public SceneObject loadingPanel = null!;

    public SceneObject cancelButton = null!;

    /// <summary>The panel with the time that the training still takes.</summary>
    public SceneObject trainingTimePanel = null!;

    public Text trainingTimeText = null!;

    /// <summary>Whoever has learned stays in the gym, many of them through every fight.</summary>
    public Text placeText = null!;

    /// <summary>The server must answer first.</summary>
    private bool preventClose;

    /// <summary>Results that are known already follow a moment later, so that the player sees what changes.</summary>
    private (OvCharacter Before, OvCharacter After)? awaited;

    protected override TrainingEnd Sample
    {
        get
        {
            OvCharacter member = My.Ship.OvMainCharacters[0].DeepCopy();
            OvCharacter trained = member.DeepCopy();
            trained.HpImprovement += 3;
            trained.StaminaImprovement++;
            return new(member, TrainingManager.Instance.GetTrainingDesignById(1), TrainingEndKind.Boosted) { Known = (member, trained) };
        }
    }

    private OvCharacter Record => Subject.Member;

    /// <summary>What the panel tells of. Whoever was taught by an item may be in a lesson, too, that ends meanwhile.</summary>
    private TrainingDesign? lesson;

    private bool TeachesXp => lesson is null or { XpChance: > 0 };

    public override void ShowMenu()
    {
        base.ShowMenu();
        cancelButton.Active = loadingPanel.Active = false;
        closeButton?.Active = false;
        awaited = Subject.Known;
        lesson = Subject.Training;
        InitializeTrainingResults(awaited?.Before ?? Record, Subject.Kind switch
        {
            TrainingEndKind.Canceled => "Training Canceled",
            TrainingEndKind.Taught => "Crew Improvements",
            TrainingEndKind.Finished when Record.TrainingTimeRemaining > 0 => "Training In Progress",
            _ => "Training Complete",
        });
    }

    public void CancelTrainingClicked()
    {
        if (Record.TrainingDesign is not { } lesson) return;
        AlertController.Ask(() => CrewTolls.StopTraining(lesson), () => Record.TrainingTimeRemaining, "Cancel Training".Translate(),
            ("Are you sure you want to cancel the {0} training of this crew? All stats and fatigue gained thus "
                + "far will still be retained but only half of the training costs will be refunded.")
                .Translate($"<color=lime>{lesson.TrainingName}</color>"),
            CancelCrewTraining, countdown: Countdown);
    }

    public void CancelCrewTraining()
    {
        if (!this.Exists()) return;
        EndLesson("Training Canceled");
        TrainingManager.Instance.CancelTraining(Record.CharacterId, Await(mustEnd: true));
    }

    /// <summary>The first press only hurries what the player is about to see.</summary>
    public override void CloseMenu()
    {
        if (preventClose) return;
        if (awaited != null)
        {
            SoundManager.Click();
            ShowAwaited();
            return;
        }
        base.CloseMenu();
    }

    /// <summary>All menus are being closed, so there is nothing left to hurry.</summary>
    public override void RemovedFromHierarchy()
    {
        awaited = null;
        base.RemovedFromHierarchy();
    }

    protected override void Start()
    {
        Follow(() => Record is { TrainingDesignId: not 0 } record ? (int)record.TrainingTimeRemaining : 0, left =>
        {
            trainingTimePanel.Active = left > 0;
            trainingTimeText.Value = SharedManager.Instance.ConvertTimeToString(left);
            if (left <= 0 && cancelButton.Active && Record.TrainingDesignId != 0) Finish();
        });
        if (Subject.Known == null) RequestResult();
        else if (Subject.Kind == TrainingEndKind.Boosted) ShowAwaited();
        else Object.After(BeforeSeconds, ShowAwaited);
    }

    /// <summary>The lesson has ended while the player looked on.</summary>
    private void Finish()
    {
        EndLesson("Training Complete");
        TrainingManager.Instance.FinishTraining(Record.CharacterId, Await(mustEnd: true));
    }

    private void EndLesson(string title)
    {
        cancelButton.Active = false;
        lesson = Record.TrainingDesign;
        InitializeTrainingResults(Record, title);
    }

    /// <summary>Asks for whatever fits the way in which the training ends, or for its progress.</summary>
    private void RequestResult()
    {
        int member = Record.CharacterId;
        TrainingManager trainings = TrainingManager.Instance;
        switch (Subject.Kind)
        {
            case TrainingEndKind.Canceled: trainings.CancelTraining(member, Await(mustEnd: true)); break;
            case TrainingEndKind.Rushed: trainings.RushTraining(member, $"{My.Now:s}", Await(mustEnd: true)); break;
            case TrainingEndKind.Finished when Record.TrainingTimeRemaining > 0:
                trainings.GetTrainingUpdate(member, Await(mustEnd: false));
                break;
            default: trainings.FinishTraining(member, Await(mustEnd: true)); break;
        }
    }

    private Action<Outcome<OvCharacter>> Await(bool mustEnd)
    {
        loadingPanel.Active = true;
        preventClose = mustEnd;
        OvCharacter before = Record.DeepCopy();
        return ended =>
        {
            if (!this.Exists()) return;
            loadingPanel.Active = preventClose = false;
            if (!ended.Succeeded)
            {
                SimpleManager.ReloadAfter(ended);
                return;
            }
            UpdateTrainingResults(before, TrainingEnd.Trained(before, ended.Value));
        };
    }

    private void ShowAwaited()
    {
        if (awaited is not var (before, trained)) return;
        awaited = null;
        UpdateTrainingResults(before, trained);
    }

    private void UpdateTrainingResults(OvCharacter before, OvCharacter trained)
    {
        ShowGains(before, trained);
        placeText.Value = Record.TrainingDesignId == 0 && My.Ship.GetRoomByRoomId(Record.RoomId)?.RoomType == RoomType.Training
            ? Jobs.TellPlace(Record) : "";
        cancelButton.Active = Record.TrainingTimeRemaining > LeastToCancel && Record.TrainingDesignId != 0;
        closeButton?.Active = true;
        SoundManager.Instance.PlaySound("newCharacter.ogg");
    }
}
