using Orvane.Game.Adventure;
using Orvane.Game.Adventure.Story;
using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Battle.Service;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Galaxy.Encounters;

/// <summary>A short mission that is told over the galaxy map. It ends in a fight elsewhere, or with what luck brings.</summary>
public sealed class InstantMissionPanel : MenuPanel<MissionDesign>
{
    private Image storyBackground = null!;
    private StoryTeller teller = null!;
    private SceneObject buttonsPanel = null!;
    private Button finishButton = null!;
    private Template storySelectionTemplate = null!;

    private OvMissionEvent? missionEvent;
    private OvBattle? missionBattle;
    private int missionCount, lastMissionCount;
    private bool endStory, isUnderWay, missionFinalized;

    /// <summary>There are choices, and the player can take none of them.</summary>
    private bool isStuck;

    /// <summary>What the mission has brought or taken, as the player reads it at the end.</summary>
    private string gains = "";

    /// <summary>The server is booking the outcome while the last words are read.</summary>
    private bool isBooking;

    /// <summary>Runs when the panel closes.</summary>
    public Action? closeAction { get; set; }

    protected override MissionDesign Sample =>
        MissionManager.Instance.GetAllMissionDesigns().First(static mission => mission.MissionType == MissionDesignType.Instant);

    public override void ShowMenu()
    {
        titleText!.Value = Subject.MissionTitle;
        finishButton.Object.Active = false;
        storyBackground.SetPicture(Subject.BackgroundSprite);
        base.ShowMenu();
        SelectRandomMissionEvent(Subject.GetChildMissionEvents(true));
        teller.Tell([.. Subject.StoryTexts, .. missionEvent?.StartDescriptionTexts ?? []], UpdateStorySelections);
    }

    /// <summary>
    /// It leads on as long as there is something to read. Whoever sees the choices makes one, unless they can't have any.
    /// </summary>
    public override void HandleClose()
    {
        if (isUnderWay || isBooking && missionFinalized) return;
        if (finishButton.Object.Active) FinishMissionStory();
        else if (missionFinalized || isStuck) base.HandleClose();
        else teller.Tap();
    }

    public override void CloseMenu(Action? endAction = null)
    {
        if (closeAction is { } action) GameRun.Current.MainThread.Post(action);
        closeAction = null;
        base.CloseMenu(endAction);
    }

    private void ContinueMissionStory() => teller.Tap();

    /// <summary>Shows what the player can do now, or what luck has decided.</summary>
    private void UpdateStorySelections()
    {
        if (endStory || missionEvent is not { } step)
        {
            OfferEnd();
            return;
        }
        if (!string.IsNullOrWhiteSpace(step.Title) && missionBattle == null)
        {
            Send(step);
            return;
        }
        List<OvMissionEvent> ways = Subject.GetChildMissionEventsOfMissionEvent(step.MissionEventId, checkRequirements: true)
            .FindAll(static way => !(way.IsSinglePlay && My.User.CompletedMissionEventIds.Contains(way.MissionEventId)));
        if (ways.Count == 0) OfferEnd();
        else if (!string.IsNullOrWhiteSpace(ways[0].Title)) ShowWays(ways);
        else SelectStoryEvent(SelectRandomMissionEvent(ways)!);
    }

    private void ShowWays(List<OvMissionEvent> ways)
    {
        List<StorySelection> choices = storySelectionTemplate.Fill(buttonsPanel, ways,
            (StorySelection choice, OvMissionEvent way) => choice.ShowChoice(way, SelectStoryEvent));
        isStuck = choices.Count > 0 && !choices.Exists(static choice => choice.IsWithinReach);
        closeButton?.Active = choices.Count == 0 || isStuck;
        // Whoever taps the words on can't have read them yet.
        if (choices.Count > 0) Stage.IgnoreInput(AlertController.UnheardSeconds);
    }

    private void SelectStoryEvent(OvMissionEvent selectedEvent)
    {
        missionEvent = selectedEvent;
        ShowWays([]);
        // What nobody chose waits for a tap: until then the words before it can be read.
        teller.Tell(selectedEvent.StartDescriptionTexts, UpdateStorySelections, waits: string.IsNullOrWhiteSpace(selectedEvent.Title));
    }

    /// <summary>Until the next attempt or login, the mission comes to the same event.</summary>
    private OvMissionEvent? SelectRandomMissionEvent(List<OvMissionEvent> ways)
    {
        lastMissionCount = missionCount++;
        int attempts = My.User.DailyMissionsAttempted.Values.Sum();
        int place = MissionDraw.Pick([.. ways.Select(static way => way.PercentWeight)], missionBattle?.BattleId ?? attempts,
            attempts + My.User.LastLoginDate.Second, lastMissionCount);
        // Where nothing has a weight, the first is as good as any.
        missionEvent = ways.ElementAtOrDefault(Math.Max(0, place));
        return missionEvent;
    }

    private void Send(OvMissionEvent step)
    {
        isUnderWay = true;
        // Whoever has just read something sees that the game has heard them.
        Action<Outcome<MissionStep>> answered = step.StartDescriptionTexts.Count > 0
            ? this.WhileHere<MissionStep>(MissionEventSelected) : this.WaitForAnswer<MissionStep>(MissionEventSelected);
        MissionManager.Instance.SelectInstantMission(answered, Subject.MissionDesignId, step.MissionEventId, lastMissionCount, 0);
    }

    private void MissionEventSelected(Outcome<MissionStep> ended)
    {
        isUnderWay = false;
        if (!ended.Succeeded)
        {
            missionFinalized = true;
            AlertController.ShowError(ended.Message, () => CloseMenu());
            return;
        }
        bool hasAnswered = missionEvent!.StartDescriptionTexts.Count > 0;
        missionBattle = ended.Value.Battle;
        missionEvent = ended.Value.Event ?? missionEvent;
        if (missionBattle is { } decided && !LeadsElsewhere(missionEvent)) Book(decided, missionEvent);
        if (ended.Value.Event is { } outcome)
        {
            teller.Tell(outcome.StartDescriptionTexts, UpdateStorySelections, waits: hasAnswered);
            return;
        }
        endStory = true;
        teller.Tell(missionEvent.EndDescriptionTexts, OfferEnd, waits: hasAnswered);
    }

    private void OfferEnd()
    {
        endStory = finishButton.Interactable = true;
        finishButton.Object.Active = true;
    }

    private void FinishMissionStory()
    {
        finishButton.Object.Active = false;
        missionFinalized = missionEvent == null || missionBattle == null;
        if (missionEvent is not { } step)
            AlertController.ShowError($"{"An error has occurred.".Translate()} {"Please try again later.".Translate()}", () => CloseMenu());
        else if (missionBattle is not { } battle) CloseMenu();
        else if (LeadsElsewhere(step)) BattleHandOver.Start(battle, step);
        else
        {
            missionFinalized = true;
            if (!isBooking) ShowGains(battle);
        }
    }

    private static bool LeadsElsewhere(OvMissionEvent step) =>
        step.MissionEventType is MissionEventType.Battle or MissionEventType.Adventure;

    /// <summary>
    /// Luck has decided, so whoever closes the window now has it all the same. An event can also take something away: then the mission
    /// counts as lost.
    /// </summary>
    private void Book(OvBattle battle, OvMissionEvent step)
    {
        isBooking = true;
        MissionManager.Instance.CompleteMissionEvent(step);
        battle.OutcomeType = step.RewardItems is [{ quantity: < 0 }, ..] ? OutcomeType.DefenderWon : OutcomeType.AttackerWon;
        gains = string.Join('\n', GainsOf(battle));
        BattleManager.Instance.FinaliseMission(battle, BattleCommands.None, "", _ =>
        {
            My.Ship.InitializeShip();
            isBooking = false;
            if (missionFinalized && this.Exists()) ShowGains(battle);
        });
    }

    private void ShowGains(OvBattle battle)
    {
        if (gains.Length == 0) CloseMenu();
        else AlertController.ShowAlert((battle.OutcomeType == OutcomeType.AttackerWon ? "You Gained:" : "You Lost:").Translate(), gains,
            closeAction: () => CloseMenu());
    }

    /// <summary>As the server will book it: afterwards the stores are fuller.</summary>
    private static IEnumerable<string> GainsOf(OvBattle battle)
    {
        bool isMember = BattleSpoils.IsForMember(My.User, battle);
        Spoil[] spoils = [.. BattleSpoils.WonBy(My.User, battle, battle.OutcomeType).Where(static won => won.Type != CurrencyType.XP)];
        string? missed = WaitingReward.TextForMissed(spoils.Select(won => won.Missed(My.Ship, isMember)));
        return
        [
            .. spoils.Select(won => won.Aboard(My.Ship).Whole(isMember)).Where(static won => won.quantity > 0)
                .Select(static won => $"+{Describe(won)}"),
            .. BattleSpoils.LostBy(My.Ship, battle, battle.OutcomeType)
                .Select(static lost => $"-{Describe(lost)}"),
            .. missed == null ? Array.Empty<string>() : [missed],
        ];

        static string Describe(OvResourceGroup entry) => $"<color=yellow>{entry.quantity.ToWholeString()}</color> {entry.GetRewardName()}";
    }
}
