/*
 * Shows one mission beside its planet as a panel that is locked, closed or open, and starts the
 * mission when the player asks for it. StartWith binds the mission, and OnExplorationUpdated then
 * moves the panel between locked and closed. Clicks arrive at OnPanelClick, which explains a lock,
 * toggles the panel or, during the tutorial, starts the mission directly. Each change of state
 * goes through SetMissionState, which redraws frame, texts, buttons and position together.
 * Starting runs through ValidateStartMission, whose checks lead either to an alert or to Begin.
 */
using Orvane.Game.Adventure.Missions;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Galaxy.Encounters;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Galaxy.Missions;

/// <summary>The mission of a planet: its title, and when it is opened, what it is about and the way in.</summary>
public sealed class GSMissionLayerCanvas : Component
{
    public enum GSMISSION_PANEL_STATE
    {
        GSMISSION_PANEL_LOCK = 0,

        /// <summary>The panel is closed.</summary>
        GSMISSION_PANEL_UNLOCK = 1,

        /// <summary>The panel is open.</summary>
        GSMISSION_PANEL_EXTEND = 2,
    }

    public const int GSMISSION_DIRECTION_LEFT = -1, GSMISSION_DIRECTION_RIGHT = 1;

    private const float BesidePlanet = 19, AboveMiddle = 13, AttemptInterval = 0.5f;

    public Text title = null!, description = null!;
    public GSMissionProgressBar progressBar = null!;
    public Button buttonStart = null!, buttonClose = null!;
    public SceneObject taskLockedForeground = null!;

    private Image gsMissionImageComp = null!;
    private SceneObject learnedOut = null!;
    private MissionDesign? mission;
    /// <summary>
    /// True from the start of a story scene until its callback, and cleared when a mission is
    /// bound. ValidateStartMission ignores calls meanwhile.
    /// </summary>
    private bool validating;

    public GSMISSION_PANEL_STATE currentState { get; private set; }
    public bool IsOpen => currentState == GSMISSION_PANEL_STATE.GSMISSION_PANEL_EXTEND;
    public int CurrentDirection { get; private set; } = GSMISSION_DIRECTION_RIGHT;

    /// <summary>The frame of the closed and of the opened panel, and the button that closes it.</summary>
    private (string Closed, string Open, string Close) Looks =>
        mission is { IsForMembers: true } ? ("SpecialMissionFrame", "SpecialMissionFrameExtend", "CancelButton_special")
        : mission is { IsSinglePlay: true } ? ("pveMissionFrame", "pveMissionFrameExtend", "CancelButton_pve")
        : ("pvpMissionFrame", "pvpMissionFrameExtend", "CancelButton_pvp");

    private bool FitsShip => mission is { } wanted && MissionOffers.Fits(wanted, My.ShipLevel);

    /// <summary>Somebody may become a member while they look at it.</summary>
    private bool _meetMissionRequirement => mission is { } wanted && ExpressionHelper.EvaluateForPlayer(wanted.Condition);

    /// <summary>
    /// Names the first failing check only: ship level, then condition, then exploration. A mission
    /// that fails on level and exploration shows just the level text. It is empty when nothing
    /// fails or no mission is bound.
    /// </summary>
    private string curLockReason => mission is not { } wanted ? ""
        : !FitsShip ? "Requires ship level {0}-{1}.".Translate(wanted.MinShipLevel, wanted.MaxShipLevel)
        : !_meetMissionRequirement ? "Requirements Not Met".Translate()
        : !MissionOffers.IsExplored(wanted) ? "Requires exploration {0}%.".Translate(wanted.ExplorationPercentage) : "";

    public void StartWith(MissionDesign missionDesign, bool alignRight)
    {
        mission = missionDesign;
        validating = false;
        SharedManager.Instance.SetSpriteKey(buttonClose.Object, Looks.Close, nativeSize: false, ImageMode.Sliced);
        title.Value = missionDesign.MissionTitle;
        // Locking first resets a panel that was left open by an earlier mission.
        // OnExplorationUpdated leaves an open panel alone, so without this step the new mission
        // would start out opened.
        SetMissionState(GSMISSION_PANEL_STATE.GSMISSION_PANEL_LOCK);
        OnExplorationUpdated();
        // The constants name the opposite of where the panel ends up: alignRight gives LEFT, which
        // SetDirection places at X = 19, to the right of the planet.
        SetDirection(alignRight ? GSMISSION_DIRECTION_LEFT : GSMISSION_DIRECTION_RIGHT);
    }

    /// <summary>An opened panel stays open as long as the mission does.</summary>
    public void OnExplorationUpdated()
    {
        if (mission == null) return;
        if (mission.IsLocked) SetMissionState(GSMISSION_PANEL_STATE.GSMISSION_PANEL_LOCK);
        else if (currentState == GSMISSION_PANEL_STATE.GSMISSION_PANEL_LOCK) SetMissionState(GSMISSION_PANEL_STATE.GSMISSION_PANEL_UNLOCK);
    }

    /// <summary>Lies on the other side of its planet.</summary>
    public void Flip() => SetDirection(-CurrentDirection);

    /// <summary>
    /// Does nothing on a locked panel, as only the closed state can lead to the open one.
    /// </summary>
    public void Toggle()
    {
        if (IsOpen) OnButtonCloseClick();
        else if (currentState == GSMISSION_PANEL_STATE.GSMISSION_PANEL_UNLOCK)
        {
            SoundManager.Instance.PlaySound("menuOpen.ogg");
            // The others are closed before this one opens. In the reverse order, CloseMissions
            // could shut the panel that was just opened.
            Object.GetAbove<GSMissionControllerCanvas>()?.CloseMissions();
            SetMissionState(GSMISSION_PANEL_STATE.GSMISSION_PANEL_EXTEND);
        }
    }

    public void OnPanelClick()
    {
        if (currentState == GSMISSION_PANEL_STATE.GSMISSION_PANEL_LOCK)
        {
            SoundManager.Instance.PlaySound("locked.ogg");
            // The card has no room to say which.
            if (FitsShip && !_meetMissionRequirement) AlertController.ShowAlert(curLockReason,
                RequirementsHelper.GetUnsatisfiedRequirementsString(OvRequirementSet.ParseRequirementSets(mission!.Condition)));
        }
        else if (TutorialManager.tutorialing && mission != null) ValidateStartMission(mission);
        else Toggle();
    }

    public void OnButtonCloseClick()
    {
        if (!IsOpen) return;
        SoundManager.Instance.PlaySound("RoomSelection.ogg");
        Close();
    }

    /// <summary>
    /// Closes without a sound, for callers other than the close button. The check keeps a locked
    /// panel locked, because closing sets the unlocked state.
    /// </summary>
    public void Close()
    {
        if (IsOpen) SetMissionState(GSMISSION_PANEL_STATE.GSMISSION_PANEL_UNLOCK);
    }

    public void OnButtonStartClick()
    {
        if (mission != null) ValidateStartMission(mission);
    }

    /// <summary>Begins the mission, if the ship is there, fit, and the day has attempts left.</summary>
    public void ValidateStartMission(MissionDesign wanted)
    {
        // Only a running story scene blocks here. A refused attempt doesn't set the flag, so the
        // player can try again at once. The checks below stop at the first failure: exploration,
        // then the ship's place, then the day's attempts.
        if (validating) return;
        SoundManager.Click();
        if (!MissionOffers.IsExplored(wanted))
            Refuse("Insufficient Exploration", "You must explore more of this system before you can attempt this mission.");
        else if (!MissionOffers.IsThere(wanted, My.Ship))
            Refuse("You are too far away", "You must travel to this star system before you can attempt this mission.");
        else if (!wanted.HasValidAttempts())
            MissionOpening.TellOfDailyLimit();
        else if (wanted.RequireHPCheck) HullCheck.Then(() => Begin(wanted));
        else Begin(wanted);
    }

    /// <summary>Today's attempts, also when a new day begins meanwhile. A mission without a limit has none to show.</summary>
    protected override void Start() => Follow(() => (Most: mission?.MaxAttemptsPerDay ?? 0, Made: mission?.Attempts ?? 0), attempts =>
    {
        progressBar.Object.Active = attempts.Most > 0;
        progressBar.SetProgress(attempts.Most, attempts.Made);
    }, AttemptInterval);

    private static void Refuse(string reason, string message) =>
        AlertController.ShowAlert(reason.Translate(), message.Translate(), isError: true);

    private void Begin(MissionDesign wanted)
    {
        // An instant mission has its own panel, and the map's mission panel is refreshed when that
        // closes. If Open returns null, nothing is assigned.
        if (wanted.MissionType == MissionDesignType.Instant)
            InstantMissionPanel.Open(wanted)?.closeAction = static () => GalaxySceneView.Instance?.RefreshMissionPanel();
        else StartStoryScene(wanted);
    }

    private void StartStoryScene(MissionDesign wanted)
    {
        // Set before the call, so that a callback that runs at once still has the last word. Set
        // afterwards, the flag would stay true and block further starts.
        validating = true;
        GalaxySceneView.Instance?.ShowUIBlocker();
        MissionOpening.StartStorySceneForMission(wanted, () => validating = false);
    }

    /// <summary>
    /// The only writer of currentState. It draws everything from the bound mission and the new
    /// state, so calling it again with the same state refreshes the texts.
    /// </summary>
    private void SetMissionState(GSMISSION_PANEL_STATE state)
    {
        currentState = state;
        bool isOpen = state == GSMISSION_PANEL_STATE.GSMISSION_PANEL_EXTEND;
        bool isLocked = state == GSMISSION_PANEL_STATE.GSMISSION_PANEL_LOCK;
        string frame = isLocked ? "LockedMissionFrame" : isOpen ? Looks.Open : Looks.Closed;
        gsMissionImageComp.SetImageSprite(SpriteManager.GetSpriteByKey(frame), nativeSize: false, ImageMode.Sliced);
        // The title is masked only if neither level nor condition explains the lock. A mission
        // that waits for exploration shows "????" with the needed percentage below, while one with
        // an unfit level keeps its title.
        bool isHidden = isLocked && _meetMissionRequirement && FitsShip;
        title.Value = isHidden ? "????".Translate() : mission?.MissionTitle ?? "";
        description.Value = isLocked ? curLockReason : mission?.MissionDescription ?? "";
        // An open panel shows its description in any case, a locked one only if there is a reason
        // to read, and a closed one not at all.
        description.Object.Active = isOpen || isLocked && description.Value.Length > 1;
        taskLockedForeground.Active = isLocked;
        learnedOut.Active = buttonStart.Object.Active = buttonClose.Object.Active = isOpen;
        // Closed ones hang from their title: above the star, a reason of two lines would reach under the star's buttons.
        Box.Pivot = Box.Pivot with { Y = isOpen ? 0.5f : 1 };
        // Open, the panel is centred at height 0. Closed or locked, its upper edge is at 13 and
        // longer text grows downwards.
        Box.Position = Box.Position with { Y = isOpen ? 0 : AboveMiddle };
        // The one that is read lies above the others.
        if (isOpen) Object.Parent?.BringToFront();
    }

    private void SetDirection(int direction)
    {
        CurrentDirection = direction;
        bool isLeftOfPlanet = direction == GSMISSION_DIRECTION_RIGHT;
        // The pivot is the edge that faces the planet, so the gap of 19 stays the same whatever
        // the width of the panel.
        Box.Pivot = Box.Pivot with { X = isLeftOfPlanet ? 1 : 0 };
        Box.Position = new(isLeftOfPlanet ? -BesidePlanet : BesidePlanet, Box.Position.Y);
        progressBar.ResetColor();
    }
}
