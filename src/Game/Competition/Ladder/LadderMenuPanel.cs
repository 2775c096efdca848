using System.Globalization;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Net.Transport;
using Orvane.Game.Social.News;

namespace Orvane.Game.Competition.Ladder;

/// <summary>Battles, rankings, tasks, achievements and collections of the player. It opens on one of its tabs.</summary>
public sealed partial class LadderMenuPanel : MenuPanel<LadderMenuTab>
{
    private const float CountInterval = 0.5f;

    /// <summary>Long lists are gathered anew for each look at them.</summary>
    private const float ListInterval = 0.1f;

    private enum Page { Starlog, Boards, Tasks, Achievements, Collection }

    private static readonly PerRun<LadderMenuTab> lastTab = new();

    public Button[] pageButtons = [];
    public SceneObject[] pages = [];

    private SceneObject starlogCount = null!, tasksCount = null!, achievementsCount = null!;
    private Text starlogCountText = null!, tasksCountText = null!, achievementsCountText = null!;

    /// <summary>The page on which the panel opens by itself: the one of last time.</summary>
    public static LadderMenuTab defaultTab { get => lastTab.Value; set => lastTab.Value = value; }

    /// <summary>How much waits on its pages, as the buttons that lead there tell.</summary>
    public static int Waiting => AchievementManager.Instance.GetNumberOfCollectableAchievements()
        + BattleManager.Instance.CountUnseenStarlogBattles() + TaskManager.Instance.CountObjectiveTasks();

    /// <summary>The page that is shown.</summary>
    public LadderMenuTab currentTab { get; private set; }

    /// <summary>Leads to the list that is open now, and to the same place in it, when the panel has gone meanwhile.</summary>
    internal static Action? WayBack
    {
        get
        {
            if (LadderMenuPanel.Shown is not { currentTab: var tab } shown) return null;
            bool isMissionLog = shown.missionLogPanel.Active;
            int first = shown.CurrentList?.First ?? 0;
            return () =>
            {
                LadderMenuTab usual = defaultTab;
                if (LadderMenuPanel.Open(tab) is not { } again) return;
                // Only a button chooses where it opens the next time.
                defaultTab = usual;
                again.ShowLog(isMissionLog);
                again.CurrentList?.JumpTo(first);
            };
        }
    }

    private ScrollList? CurrentList => PageOf(currentTab) switch
    {
        Page.Starlog => missionLogPanel.Active ? missionLogList : pvpLogList,
        Page.Boards => captainsPanel.Active ? captainsList : fleetsList,
        _ => null,
    };

    protected override LadderMenuTab Usual => defaultTab;

    public override void ShowMenu()
    {
        defaultTab = Subject;
        base.ShowMenu();
        pageButtons[(int)Page.Achievements].Object.Active = pageButtons[(int)Page.Collection].Object.Active = My.Place.Standing.HasCareer;
        pageButtons[(int)Page.Tasks].Object.Active = SettingsManager.Instance.settings.TaskDesignVersion >= 1;
        DownloadTasks();
        OpenTab(defaultTab);
    }

    public void OpenTab(LadderMenuTab tab)
    {
        currentTab = tab;
        Page page = PageOf(tab);
        ShowPage(page);
        switch (page)
        {
            case Page.Starlog: ShowStarlog(); break;
            case Page.Boards: ShowBoard(); break;
            case Page.Tasks: ShowTasks(); break;
            case Page.Achievements: ShowAchievements(); break;
            case Page.Collection: ShowCategory(); break;
        }
    }

    public void TabClicked(LadderMenuTab tab)
    {
        SoundManager.Instance.PlaySound("RoomSelection.ogg");
        if (PageOf(tab) == Page.Collection) ShowCrewCollectionsPanel();
        else OpenTab(tab);
    }

    /// <summary>A click on a tab within a page.</summary>
    public void SubTabClicked(LadderMenuTab tab) => OpenTab(tab);

    /// <summary>What was new on arriving can be read again.</summary>
    public void OpenNewsMenu() => AnnouncementsMenuPanel.Open();

    protected override void Start()
    {
        Follow(static () => BattleManager.Instance.CountUnseenStarlogBattles(),
            count => starlogCount.ShowCount(starlogCountText, count), CountInterval);
        Follow(static () => TaskManager.Instance.CountObjectiveTasks(),
            count => tasksCount.ShowCount(tasksCountText, count), CountInterval);
        Follow(static () => AchievementManager.Instance.GetNumberOfCollectableAchievements(),
            count => achievementsCount.ShowCount(achievementsCountText, count), CountInterval);
        FollowStarlog();
        FollowBoards();
        FollowAchievements();
    }

    private void ShowPage(Page page)
    {
        for (int i = 0; i < pages.Length; i++)
        {
            pages[i].Active = i == (int)page;
            pageButtons[i].Interactable = i != (int)page;
        }
    }

    private static Page PageOf(LadderMenuTab tab) => tab switch
    {
        LadderMenuTab.Starlog => Page.Starlog,
        LadderMenuTab.Tasks => Page.Tasks,
        LadderMenuTab.Achievements => Page.Achievements,
        LadderMenuTab.TopCaptains or LadderMenuTab.TopAlliances or LadderMenuTab.TopCaptainsSeasonal
            or LadderMenuTab.TopAlliancesSeasonal => Page.Boards,
        _ => Page.Collection,
    };

    private void MarkTasksAsSeen()
    {
        Stage.Platform.Prefs.Set("tasksLastSeenDate", My.Now.ToString(CultureInfo.InvariantCulture));
        PlayerPrefsHelper.Save();
    }

    /// <summary>Asks again after a failure, but not so often that it would burden a server that has trouble.</summary>
    private void AskAgain(Action ask)
    {
        const float Pause = 5;
        Object.After(Pause, ask);
    }
}
