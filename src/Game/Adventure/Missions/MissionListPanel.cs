using Orvane.Game.Galaxy;

namespace Orvane.Game.Adventure.Missions;

/// <summary>The list beside the galaxy map: missions, encounters, traders and known systems, the nearest first.</summary>
public sealed class MissionListPanel : Component
{
    private const string FilterSetting = "LastMissionListFilter";
    private const float RowInterval = 0.5f;

    public SceneObject titlePanel = null!, selectionDropdownArrow = null!, scrollPanel = null!;
    public Text titleText = null!, missionListEmptyText = null!;
    public ScrollList scroller = null!;
    public MissionListFilterDropdownMenu selectionDropdownPanel = null!;

    private bool hidePanel = true;

    /// <summary>The one of which the list tells more.</summary>
    public GalaxyMapListData? Expanded { get; private set; }

    public MissionListType currentMissionListSelected { get; private set; }

    /// <summary>Folds the list up to its title, so that the map can be seen, or opens it again.</summary>
    public void ToggleDisplayAnimation()
    {
        // The second half of a double click would undo the first.
        Stage.Pointer.SpendClick();
        hidePanel = !hidePanel;
        ShowPanel();
    }

    public void ToggleDropdown()
    {
        if (selectionDropdownPanel.Object.Active) selectionDropdownPanel.HideControlPanel();
        else selectionDropdownPanel.OpenPanel(titlePanel.Box.WorldPosition, titlePanel.Box.Rect, (int)currentMissionListSelected,
            -titlePanel.Box.Size.Y / 2 - 2);
    }

    protected override void Awake()
    {
        int kept = Stage.Platform.Prefs.GetInt(FilterSetting);
        currentMissionListSelected = Enum.IsDefined((MissionListType)kept) ? (MissionListType)kept : MissionListType.All;
        ShowTitle();
        ShowPanel();
    }

    protected override void Start()
    {
        selectionDropdownPanel.cellClickedDelegate += MissionFilterTypeSelected;
        // What can be gone for changes with the place of the ship, with what is explored, and with the hours.
        scroller.Follow(() => Rows(currentMissionListSelected)
            .Select(static row => (Row: row, row.Place, row.TravelTime, row.IsKnown, row.Attempts)).ToArray(),
            told => ShowRows([.. told.Select(static entry => entry.Row)]), RowInterval);
    }

    private void ShowRows(GalaxyMapListData[] rows)
    {
        Expanded = rows.Contains(Expanded!) ? Expanded : null;
        missionListEmptyText.Object.Active = rows.Length == 0;
        missionListEmptyText.Value = currentMissionListSelected is MissionListType.Encounters or MissionListType.Traders
            && My.ShipLevel < GalaxyManager.LevelOfVisitors
            ? "They come to ships of level {0} and above.".Translate(GalaxyManager.LevelOfVisitors)
            : "Nothing to go for. Explore a little.".Translate();
        scroller.Show(rows, MissionSelected);
    }

    /// <summary>Unfolds a mission and shows it on the map, or folds it up when it is open.</summary>
    private void MissionSelected(GalaxyMapListData chosen)
    {
        SoundManager.Click();
        bool isOpening = Expanded != chosen;
        Expanded = isOpening ? chosen : null;
        if (isOpening) ShowOnMap(chosen);
        scroller.MeasureAll();
    }

    private static void ShowOnMap(GalaxyMapListData chosen)
    {
        if (GalaxySceneController.Instance is not { } map || GalaxySceneView.Instance is not { } view) return;
        if (chosen is GalaxyMapListMarkerData)
        {
            if (map.systemMarkerEntitiesDictionary.GetValueOrDefault(chosen.SystemMarkerId) is { } marker && marker.Exists())
                view.SystemMarkerClicked(marker);
            else AlertController.ShowAlert(chosen.Title, "This encounter does not exist!".Translate());
        }
        else if (map.systemNodeEntitiesDictionary.GetValueOrDefault(chosen.StarSystemId) is { } node && node.Exists())
            view.SystemNodeClicked(node);
        else AlertController.ShowAlert(chosen.Title, "This star system does not exist!".Translate());
    }

    private void MissionFilterTypeSelected(int index)
    {
        SoundManager.Click();
        currentMissionListSelected = (MissionListType)index;
        ShowTitle();
        selectionDropdownPanel.HideControlPanel();
        Stage.Platform.Prefs.Set(FilterSetting, index);
        PlayerPrefsHelper.Save();
        hidePanel = false;
        ShowPanel();
        ShowRows([.. Rows(currentMissionListSelected)]);
        scroller.JumpTo(0);
    }

    private void ShowTitle() => titleText.Value = currentMissionListSelected == MissionListType.All ? "All Events".Translate()
        : "Available {0}".Translate($"{currentMissionListSelected}".Translate());

    private void ShowPanel()
    {
        scrollPanel.Active = !hidePanel;
        selectionDropdownArrow.Box.Rotation = hidePanel ? 180 : 0;
        GalaxySceneView.Instance?.MakeRoom();
    }

    private static IEnumerable<GalaxyMapListData> Rows(MissionListType filter)
    {
        GalaxyManager galaxy = GalaxyManager.Instance;
        return filter switch
        {
            MissionListType.All =>
                Missions(static _ => true).Concat(Markers(static marker => marker.MarkerType != MarkerType.MissionObjective)),
            MissionListType.Missions =>
                Missions(static mission => mission.MissionType is MissionDesignType.Single or MissionDesignType.Hybrid),
            MissionListType.Operations => Missions(static mission => mission.MissionType == MissionDesignType.Instant),
            MissionListType.Encounters => Markers(static marker => marker.MarkerType == MarkerType.NPCShip),
            MissionListType.Traders => Markers(static marker => marker.MarkerType == MarkerType.MerchantShip),
            _ => galaxy.GetAllUserStarSystems().Select(static system => new GalaxyMapListStarSystemData(system)),
        };

        IEnumerable<GalaxyMapListData> Missions(Func<MissionDesign, bool> wanted) =>
            galaxy.GetAllValidMissionsSortedByDistance(0).Where(wanted).Select(static mission => new GalaxyMapListMissionData(mission));

        IEnumerable<GalaxyMapListData> Markers(Func<OvSystemMarker, bool> wanted) =>
            galaxy.GetAllValidMarkersSortedByDistance(0, includeInaccessible: false).Where(wanted)
                .Select(static marker => new GalaxyMapListMarkerData(marker));
    }
}
