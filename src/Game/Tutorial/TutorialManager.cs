using Orvane.Game.Home.Entities;

namespace Orvane.Game.Tutorial;

/// <summary>
/// Leads new players through their first hours, step by step, and gives one-time tips. Nobody is ever kept: what can't be shown
/// is passed over, whoever taps beside it goes their own way, and whoever stands around at home is picked up where their ship
/// says that they are.
/// </summary>
public sealed partial class TutorialManager : SingletonManager<TutorialManager>
{
    private const TutorialStep BasicsOver = TutorialStep.EndPhase, OrdersOver = TutorialStep.EndAITutorial;
    private const int LevelOfBasics = 3, LastTaughtLevel = 9;

    private static readonly PerRun<Flags> flags = new(static () => new());

    private TutorialStep currentStep;

    public static bool tutorialing { get => flags.Value.IsRunning; set => flags.Value.IsRunning = value; }

    /// <summary>A tip is on the screen.</summary>
    public static bool showingTip { get => flags.Value.IsTipShown; set => flags.Value.IsTipShown = value; }

    /// <summary>The player doesn't want to be led, or has played for long.</summary>
    public static bool tutorialSkipped { get => flags.Value.IsSkipped; set => flags.Value.IsSkipped = value; }

    public static bool tipsSkipped { get => flags.Value.AreTipsSkipped; set => flags.Value.AreTipsSkipped = value; }

    /// <summary>Nothing is left to learn, or the player did not want to.</summary>
    public static bool TutorialCompleted
    {
        get
        {
            if (tutorialSkipped || IsVisit) return true;
            TutorialManager own = Instance;
            TutorialStep reached = (TutorialStep)Math.Max(My.User.TutorialStatus, (int)own.CurrentStep);
            if (My.ShipLevel <= LevelOfBasics) return reached >= BasicsOver;
            return FeatureManager.showAITutorial && !own.CanRunAITutorial || reached >= own.LastTutorialStep;
        }
    }

    public TutorialStep CurrentStep
    {
        get => currentStep;
        set
        {
            currentStep = value;
            OvsDebug.Log($"Current Tutorial Step set to: {value}({(int)value})");
        }
    }

    public TutorialStep LastTutorialStep => FeatureManager.showAITutorial ? OrdersOver : BasicsOver;

    /// <summary>
    /// The ship can follow orders and somebody could take one more, but the player hasn't learned yet how to write them.
    /// </summary>
    public bool CanRunAITutorial =>
        CurrentStep is >= BasicsOver and < OrdersOver && My.ShipLevel > LevelOfBasics
        && (CurrentStep > TutorialStep.TapAICrew || HasPupil) && My.Ship.Rooms.Any(static room =>
            room is { RoomStatus: RoomStatus.Normal or RoomStatus.Upgrading, RoomDesign.RootRoomDesignId: RoomMainEntity.CommandCenter });

    private static bool HasPupil => Array.Exists(My.Ship.Characters, ShipMainEntity.CanBeGivenOrder);

    /// <summary>The scene takes no input: the tutorial shows where to tap.</summary>
    public bool ScreenLock => tutorialing && TutorialBlocker.blockersAreUp && !TutorialCompleted;

    /// <summary>Somebody speaks, or is about to go on.</summary>
    public bool IsTeaching => tutorialing && (TutorialBlocker.blockersAreUp || isStepOver && !IsLeftAlone);

    /// <summary>The player is in the middle of the first lessons, also while none is on the screen.</summary>
    public bool ShortcutsDisabled => !IsVisit && (CurrentStep is > TutorialStep.MidBreak and < TutorialStep.ExpGoodLuck
        || !tutorialSkipped && GameController.CurrentScene != GameSceneName.IntroScene && CurrentStep < TutorialStep.MidBreak);

    private static bool IsVisit => !My.Place.Standing.Learns || Configuration.Instance.IsBattleVerificationUser;

    /// <summary>Forgets everything, for another account.</summary>
    public void ResetStates()
    {
        HideTutorialElements();
        flags.Value = new();
        isStepOver = false;
        CurrentStep = TutorialStep.None;
    }

    private sealed class Flags
    {
        public bool IsRunning, IsTipShown, IsSkipped, AreTipsSkipped;

        /// <summary>The steps that were explained in this game. Of a step that comes again, only what is to be done is told.</summary>
        public readonly HashSet<TutorialStep> Told = [];
    }
}
