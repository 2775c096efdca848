using Orvane.Game.Visuals.Widgets.Bars;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Adventure.Missions;

/// <summary>A goal on the map: where it is, how far that is, and more when it is chosen.</summary>
public sealed class MissionListSelection : ListRow<GalaxyMapListData>
{
    private static readonly Color special = ColorHelper.Yellow, usual = ColorHelper.Cyan;

    public Image icon = null!, divider = null!;
    public Text nameText = null!, descriptionText = null!, travelTimeText = null!;
    public MissionProgressBar missionAttemptContainer = null!;

    protected override void Fill(GalaxyMapListData record)
    {
        int attempts = 0;
        switch (record)
        {
            case GalaxyMapListStarSystemData { userStarSystem: { } system }:
                Show(record.Title, system.StarSystemDesign?.StarSystemDescription ?? "",
                    !record.IsKnown, system.StarSystemDesign?.IconSprite);
                break;
            case GalaxyMapListMarkerData { systemMarker: { } marker }:
                Show($"{record.Place} - {record.Title}", DescriptionOf(marker), marker.IsGlobalMarker,
                    SpriteManager.GetSpriteByKey(marker.MarkerType switch
                    {
                        MarkerType.Mining => "MineProbeReadyMarker",
                        MarkerType.Casino => "CasinoMarker",
                        MarkerType.MerchantShip => "TraderMarker",
                        MarkerType.CombatObjective or MarkerType.NPCShip => "CombatObjectiveMarker",
                        _ => "MainObjectiveMarker",
                    }));
                break;
            case GalaxyMapListMissionData { missionDesign: { } mission }:
                bool isKnown = record.IsKnown;
                Show(isKnown ? $"{record.Place} - {record.Title}" : "Unexplored System".Translate(),
                    isKnown ? mission.MissionDescription : "????", mission.IsSinglePlay,
                    SpriteManager.GetSpriteByKey(mission.IsSinglePlay ? "StoryMarker" : "MainObjectiveMarker"));
                attempts = mission.MaxAttemptsPerDay;
                missionAttemptContainer.SetProgress(attempts, record.Attempts);
                break;
        }
        missionAttemptContainer.Object.Active = attempts > 0;
        travelTimeText.Value = record.TravelTime is > 0 and var seconds
            ? SharedManager.Instance.ConvertTimeToString((int)seconds, TimeFormat.Single) : "";
        travelTimeText.Object.Active = travelTimeText.Value.Length > 0;
        descriptionText.Object.Active = Object.GetAbove<MissionListPanel>()?.Expanded == record;
    }

    /// <summary>The words for a ship, or for several, of which nobody has told anything.</summary>
    public static string DescriptionOf(OvSystemMarker marker)
    {
        if (marker.MarkerType == MarkerType.MissionObjective && marker.Description.Length > 0)
            return MissionManager.Instance.GetMissionDesignById(marker.MissionDesignId)?.MissionDescription ?? "";
        if (!string.IsNullOrWhiteSpace(marker.Description)) return marker.Description;
        return marker.ShipIds.Count > 0 || marker is { CompletionValueType: CompletionValueType.Wins, CompletionValueRemaining: > 1 }
            ? "An unknown fleet has been detected." : "An unknown ship has been detected.";
    }

    private void Show(string name, string description, bool isSpecial, SpriteDesign? picture)
    {
        nameText.Value = name;
        descriptionText.Value = description.Translate();
        nameText.Color = travelTimeText.Color = isSpecial ? special : usual;
        divider.SetPicture(SpriteManager.GetSpriteByKey(isSpecial ? "GxyMissionListLine_Yellow" : "GxyMissionListLine_Blue"));
        icon.SetPicture(picture);
    }
}
