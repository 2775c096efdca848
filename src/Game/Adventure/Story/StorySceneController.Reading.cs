using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Adventure.Story;

/// <summary>After each part of the story the player chooses how it goes on, or luck does.</summary>
public sealed partial class StorySceneController
{
    public StoryTeller teller = null!;

    /// <summary>Holds the choices.</summary>
    public SceneObject storySelectionPanel = null!;

    public Template storySelectionTemplate = null!;

    /// <summary>How often luck has decided, and how often it had before the last time.</summary>
    private int missionCount, lastMissionCount;

    /// <summary>The event whose choices are shown.</summary>
    private int displayMissionEventId;

    private bool hasChoices;

    /// <summary>The player has made a choice. It may be paid for when the server agrees.</summary>
    public void SelectStoryEvent(OvMissionEvent selectedEvent)
    {
        SoundManager.Click();
        missionEvent = selectedEvent;
        if (selectedEvent.MissionEventType == MissionEventType.Votes) CastVote(selectedEvent);
        else StartMissionStory(selectedEvent.StartDescriptionTexts, fades: selectedEvent.MissionEventType == MissionEventType.Story);
    }

    /// <summary>Shows the texts, and then what there is to choose.</summary>
    /// <param name="keepsChoices">The player can come back to what they have chosen from.</param>
    private void StartMissionStory(IEnumerable<string> texts, bool waits = false, bool keepsChoices = false, bool fades = true)
    {
        storySelectionPanel.Active = false;
        if (!waits && !keepsChoices) FillChoices([]);
        displayMissionEventId = 0;
        // The results take the place of what was said to the vote.
        teller.waitsAtEnd = keepsChoices;
        if (fades)
        {
            storyPanel.Alpha = 0;
            storyPanel.Fade(1, FadeSeconds);
        }
        cancelButton.Object.Active = cancelButton.Interactable = !endStory;
        continueButton.Object.Active = false;
        teller.Tell(texts, UpdateStorySelections, waits);
    }

    private void ContinueMissionStory() => teller.Tap();

    private void UpdateStorySelections()
    {
        if (endStory)
        {
            ShowContinue("Continue");
            return;
        }
        List<int> done = My.User.CompletedMissionEventIds;
        List<OvMissionEvent> ways = missionEvent == null
            ? [] : Missions.GetChildMissionEvents(missionEvent.MissionEventId)
                .FindAll(step => !(step.IsSinglePlay && done.Contains(step.MissionEventId)));
        bool isVote = Mission.IsVotingMission;
        if (ways.Count > 0 && string.IsNullOrWhiteSpace(ways[0].Title) && SelectRandomMissionEvent(ways) is { } drawn)
        {
            missionEvent = drawn;
            StartMissionStory(drawn.StartDescriptionTexts, waits: true, fades: false);
        }
        else if (ways.Count > 0 && !string.IsNullOrWhiteSpace(ways[0].Title))
            ShowWays(isVote ? ways.FindAll(static step => step.MissionEventType == MissionEventType.Votes) : ways, isVote);
        else if (isVote) ShowVoteResults();
        else ShowContinue("Continue");
    }

    private void ShowWays(List<OvMissionEvent> ways, bool isVote)
    {
        if (isVote) ShowContinue("View Results");
        if (displayMissionEventId == missionEvent!.MissionEventId) return;
        displayMissionEventId = missionEvent.MissionEventId;
        FillChoices(ways);
        EnableStorySelectionPanel();
    }

    private void FillChoices(List<OvMissionEvent> ways)
    {
        hasChoices = ways.Count > 0;
        storySelectionTemplate.Fill(storySelectionPanel, ways,
            (StorySelection choice, OvMissionEvent way) => choice.ShowChoice(way, SelectStoryEvent));
    }

    /// <summary>The choices take no clicks before they can be read.</summary>
    private void EnableStorySelectionPanel()
    {
        storySelectionPanel.Active = true;
        storySelectionPanel.Alpha = 0;
        storySelectionPanel.Interactable = false;
        storySelectionPanel.Fade(1, FadeSeconds).Then(() => storySelectionPanel.Interactable = true);
    }

    /// <summary>Draws a way where nobody chooses. Null when no way has a weight.</summary>
    private OvMissionEvent? SelectRandomMissionEvent(List<OvMissionEvent> ways)
    {
        lastMissionCount = missionCount++;
        int place = MissionDraw.Pick([.. ways.Select(static way => way.PercentWeight)], missionBattle?.BattleId ?? 0,
            missionBattle?.RandomSeed ?? 0, lastMissionCount);
        if (place < 0) return null;
        OvsDebug.Log($"Mission Event Selected: {ways[place].MissionEventId}");
        return ways[place];
    }

    private void ShowContinue(string caption)
    {
        continueButtonText.Value = caption.Translate();
        continueButton.Object.Active = continueButton.Interactable = true;
    }
}
