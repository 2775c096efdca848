/*
 * Fills the card for one star or for the journey under way. Star and IsJourneyTold decide what is
 * told, and nearly everything else hangs on watchers set up in Start, which compare values and
 * redraw the part concerned when they change. The marker rows are refilled when the subject
 * changes and when the told markers or their completion do. Outside code reports a newly explored
 * star through NewlyKnown, which the card sets back to 0 once it has shown the news.
 */
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Galaxy.Panels;

namespace Orvane.Game.Galaxy.Display;

/// <summary>Tells of the chosen star; of the journey, or of where the ship is, when none is chosen.</summary>
public sealed partial class StarCard : MapPart
{
    private const float Interval = 0.5f, NewsSeconds = 4;

    /// <summary>The part that opens above the title.</summary>
    public SceneObject galaxyMapSystemInfoPanel = null!;

    public SceneObject galaxyMapInfoPanelMarkersContainer = null!, galaxyMapInfoButtonPanel = null!,
        galaxyMapExplorationInfoAnimation = null!;
    public Text galaxyMapInfoNameText = null!, galaxyMapInfoDescriptionText = null!, galaxyMapInfoExploredText = null!,
        galaxyMapInfoFullExploredTextAnimation = null!;
    public Image galaxyExploreBar = null!;
    public Button galaxyMapInfoOriginButton = null!, galaxyMapInfoDestinationButton = null!, galaxyMapRushExplorationButton = null!;
    public Template infoMarkerRow = null!;

    /// <summary>The star that has become known last, until the card has told so.</summary>
    public int NewlyKnown { get; set; }

    /// <summary>
    /// With no star chosen this is the ship's destination: the goal while it travels, and the star
    /// it has reached when it rests.
    /// </summary>
    private static int Star => View.ChosenStar?.systemNode.Id ?? My.Ship.DestinationStarSystemId;
    private static Dictionary<int, OvSystemMarker>.ValueCollection Markers => GalaxyManager.Instance.galaxyMap.Markers;
    /// <summary>
    /// A chosen star goes before the journey, so tapping a star under way turns the card to that
    /// star.
    /// </summary>
    private static bool IsJourneyTold => View.ChosenStar == null && Map.playerShipEntity is { IsTravelling: true };

    /// <summary>How well the star is known, in percent.</summary>
    private static double Explored => GalaxyManager.Instance.GetStarSystemExploredPercentage(Star);

    protected override void Start()
    {
        Follow(static () => (View.ChosenStar, IsJourneyTold, My.Ship.OriginStarSystemId, My.Ship.DestinationStarSystemId), now =>
        {
            galaxyMapInfoButtonPanel.Active = now.IsJourneyTold;
            if (now.IsJourneyTold) TellJourney(now.OriginStarSystemId, now.DestinationStarSystemId);
            else TellStar();
            UpdateSystemInfoPanelMarkerList();
        });
        // Beside the open list, it would cover missions of the chosen star.
        Follow(static () => (View.ChosenStar, IsJourneyTold, View.IsListOpen),
            now => SetSystemInfoDropdownPanelState(now.IsJourneyTold || now.ChosenStar != null && !now.IsListOpen));
        // Work that has ended offers something else than before.
        Follow(static () =>
        {
            // Folds the told markers and their completion into one number, so that a marker that
            // comes, goes or is completed shows as a change. Looked at every half second, since
            // this goes through all markers of the map.
            HashCode all = new();
            foreach (OvSystemMarker marker in Markers)
                if (IsTold(marker)) all.Add((marker, marker.IsCompleted));
            return all.ToHashCode();
        }, _ => UpdateSystemInfoPanelMarkerList(), Interval);
        // Rounded up and kept within 0 to 100: 41.2 reads as 42%, and 0.3 as 1%. The bar below
        // takes the value unrounded.
        Follow(static () => (int)Math.Clamp(Math.Ceiling(Explored), 0, 100),
            percent => galaxyMapInfoExploredText.Value = $"{"Explored".Translate()}: {percent.Percent()}");
        Follow(static () => Explored, percent => galaxyExploreBar.FillAmount = Ratio.Of(percent, 100));
        // The news belongs to the star shown before, so it goes when the card turns to another.
        Follow(static () => Star, _ => galaxyMapExplorationInfoAnimation.Active = false);
        // If another star is on the card, the news is kept until the player comes to the one that
        // has become known.
        Follow(() => Star == NewlyKnown, isNews =>
        {
            if (isNews) TellExplored();
        });
        // Hurrying is offered just for the star where the ship lies, and while something is left
        // to explore there.
        Follow(static () => Star == My.Ship.Berth && Explored < 100,
            canHurry => galaxyMapRushExplorationButton.Object.Active = canHurry);
        Follow(static () => View.IsExplorationRushed, isRushed => galaxyMapRushExplorationButton.Interactable = !isRushed);
    }

    private void SystemInfoPanelDropdownToggle() => SetSystemInfoDropdownPanelState(!galaxyMapSystemInfoPanel.Active);

    private void SetSystemInfoDropdownPanelState(bool isOpen)
    {
        galaxyMapSystemInfoPanel.Active = isOpen;
        if (isOpen) View.resourcePanel.ResourceSubMenuCloseButtonClicked();
    }

    private void TellExplored()
    {
        // Setting this back makes the comparison in Start false again, so the same news isn't told
        // twice and a later one is noticed.
        NewlyKnown = 0;
        galaxyMapInfoFullExploredTextAnimation.Value = $"{"Explored".Translate()}: {100.Percent()}";
        galaxyMapExplorationInfoAnimation.Active = true;
        galaxyMapExplorationInfoAnimation.After(NewsSeconds, () => galaxyMapExplorationInfoAnimation.Active = false);
    }

    private void TellStar()
    {
        StarSystemDesign? star = GalaxyManager.Instance.GetStarSystemDesignById(Star);
        galaxyMapInfoNameText.Value = star?.StarSystemTitle ?? "";
        galaxyMapInfoDescriptionText.Value = star?.StarSystemDescription ?? "";
    }

    private void TellJourney(int from, int to)
    {
        string start = $"<color=yellow>{GalaxyManager.TitleOf(from)}</color>", goal = $"<color=yellow>{GalaxyManager.TitleOf(to)}</color>";
        // A journey may have the same star as origin and goal. From 3 to 8 both are named and each
        // has its button; from 8 to 8 just the goal is named, and one button remains.
        bool hasStart = from != to;
        galaxyMapInfoNameText.Value = "Traveling...".Translate();
        galaxyMapInfoDescriptionText.Value = hasStart
            ? "Currently travelling from {0} to {1}.".Translate(start, goal) : "Currently travelling to {0}.".Translate(goal);
        galaxyMapInfoDestinationButton.Object.Active = hasStart;
        // Without a start, the first link in the text is the goal, so the origin button has to
        // lead there.
        galaxyMapInfoOriginButton.Click = () => View.SystemTextLinkClicked(hasStart ? from : to);
        galaxyMapInfoDestinationButton.Click = () => View.SystemTextLinkClicked(to);
    }

    /// <summary>The card tells of the marker, since that stands at its star.</summary>
    private static bool IsTold(OvSystemMarker marker)
    {
        if (IsJourneyTold || !GalaxyManager.BelongsTo(marker, Star)) return false;
        // A marker on a longer way belongs to the star it heads for next, or to its origin while
        // it still waits there. Take a way from 4 through 6 to 9: the card of star 6 tells of it,
        // that of star 4 while the marker waits for its cooldown, and that of star 9 not before 9
        // is also the next star.
        bool isElsewhere = marker.DestinationStarSystemId != marker.NextStarSystemId && marker.NextStarSystemId != Star
            && !(marker.IsWaitingForTravelCooldown && marker.OriginStarSystemId == Star);
        // A marker that stands for a ship also needs its ship on the map, since a tap on the row
        // leads there.
        return marker.ShowOnSystemInfo && marker.IsOnMap() && !isElsewhere
            && (!marker.IsGalaxyShipMarker || Map.markerShipEntitiesDictionary.ContainsKey(marker.StarSystemMarkerId));
    }

    private void UpdateSystemInfoPanelMarkerList() =>
        infoMarkerRow.Fill(galaxyMapInfoPanelMarkersContainer, Markers.Where(IsTold),
            static (GalaxyMapInfoMarkerPanel row, OvSystemMarker marker) =>
            {
                (string text, Action<OvSystemMarker, Action?>? action) = marker switch
                {
                    { MarkerType: MarkerType.Mining or MarkerType.NPCShip or MarkerType.MerchantShip, IsCompleted: true } =>
                        ("Collect", View.CollectMarker),
                    { MarkerType: MarkerType.Mining } => ("Rush", View.RushMarker),
                    { IsGalaxyShipMarker: true } => ("Inspect", View.InspectMarker),
                    _ => ("", (Action<OvSystemMarker, Action?>?)null),
                };
                // The first fitting case counts, so completed mining offers to collect, not to
                // rush. Markers without a case get an empty text and no action. The row's
                // ReenableButton goes along so that the action can free the button again.
                row.InitializeMarkerPanel(marker, text.Length > 0 ? text.Translate() : "",
                    action == null ? null : () => action(marker, row.ReenableButton));
            });
}
