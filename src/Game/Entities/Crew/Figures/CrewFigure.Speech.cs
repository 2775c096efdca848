namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>What the member says, and what a touch tells about it.</summary>
public partial class CrewFigure
{
    public const string ROOM_IS_FULL = "Hmm… That room is full.";
    public const string SPACE = "Oops… That is space!";
    public const string SAME_ROOM = "I am here, Captain!";
    public const string NO_PATH = "Hmm... No path to get there.";
    public const string TORN_OPEN = "That room is torn open. I'll find something else.";

    private const float SpeechSeconds = 2.5f, HoldSeconds = 0.3f;

    private static readonly string[] validCommand = ["On my way, Captain!", "Roger that!", "Affirmative!"];

    private static readonly string[] happyResponse =
        ["I'm feeling stronger!", "Thanks Captain!", "Woooow!", "Yahooooo!"];

    /// <summary>The speech bubble; made when the member first speaks.</summary>
    public SceneObject? dialogPanel;

    /// <summary>The values of the member, while they are shown.</summary>
    public SceneObject? statsPanel;

    /// <summary>A touch may open the values.</summary>
    public bool showsStats = true;

    /// <summary>A press opens the whole profile instead.</summary>
    public bool showStatsViaProfile;

    /// <summary>A press will open the values unless it becomes a drag.</summary>
    protected bool showingStatsPanel;

    private Routine? holding;

    /// <summary>What a member says to a command.</summary>
    public static string GetValidCommandResponse() => validCommand[Random.Shared.Next(validCommand.Length)];

    /// <summary>What a member says to a gift.</summary>
    public static string GetHappyResponse() => happyResponse[Random.Shared.Next(happyResponse.Length)];

    /// <summary>Says it in the player's language.</summary>
    public void ShowDialogWithMessage(string message)
    {
        if (!Object.IsShown) return;
        if (!dialogPanel.Exists()) dialogPanel = CrewBuilder.AddSpeech(Object);
        dialogPanel.Get<DialogBehaviour>()!.ShowDialogWithDuration(message, SpeechSeconds);
    }

    /// <summary>Makes a sound of the member's own, if there is one.</summary>
    public void PlayVoice(int? soundFileId)
    {
        if (soundFileId is > 0 and var sound) SoundManager.Instance.PlaySoundAt(sound, Box.WorldPosition);
    }

    public void HideDialogPanel()
    {
        if (dialogPanel.Exists()) dialogPanel.Get<DialogBehaviour>()!.Hide();
    }

    /// <summary>What the pointer does on the figure: a press that lasts shows the values, a drag does not.</summary>
    public virtual void OnPointer(PointerMoment moment)
    {
        switch (moment)
        {
            case PointerMoment.Down when !showStatsViaProfile:
                showingStatsPanel = true;
                holding?.Stop();
                holding = Object.After(HoldSeconds, () =>
                {
                    if (showingStatsPanel) ShowStatsPanel();
                });
                break;
            case PointerMoment.Click when showStatsViaProfile:
                showingStatsPanel = false;
                ShowStatsPanel();
                break;
            case PointerMoment.DragStart: CloseStatsPanel(); break;
            default: break;
        }
    }

    public virtual void ShowStatsPanel()
    {
        // Whoever waits for a room is chosen by their values.
        if (!showsStats && Member is not { shipEntity: not null, CurrentRoom: null }) return;
        if (showStatsViaProfile) OpenCrewStatsProfileMenu();
        else if (statsPanel.Exists()) CloseStatsPanel();
        else
        {
            statsPanel = CrewBuilder.AddValues(Object);
            GameHooks.Current.FillCrewValues(statsPanel, Object);
        }
    }

    public void CloseStatsPanel()
    {
        showingStatsPanel = false;
        statsPanel?.Destroy();
        statsPanel = null;
    }

    public void OpenCrewStatsProfileMenu()
    {
        if (Record is { } record) GameHooks.Current.ShowProfile(record);
    }
}
