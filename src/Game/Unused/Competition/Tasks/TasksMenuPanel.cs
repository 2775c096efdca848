namespace Orvane.Game.Competition.Tasks;

/// <summary>A place for the tasks of a day, those of a week and bounties.</summary>
public sealed class TasksMenuPanel : MenuPanel
{
    private const float SecondsToShow = 0.1f;

    public Button[] tabButtons = [];
    private SceneObject mainPanel = null!;

    public void ShowAllTasks()
    {
        foreach (Button tab in tabButtons) tab.Interactable = true;
    }

    public void FadeMainPanel() => Object.After(SecondsToShow, () => mainPanel.Alpha = 1);

    private void TabClicked(int tabIndex) => SoundManager.Instance.PlaySound("RoomSelection.ogg");
}
