using Orvane.Game.Home.Rooms;

namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>The list of the room's values, or of those of what it shoots or sends out.</summary>
public sealed partial class RoomMenuPanel
{
    public Button roomStatsHeaderTab = null!, ammoStatsHeaderTab = null!;
    public SceneObject statsContentList = null!;
    public Template roomStatsTemplate = null!;

    private bool showWeaponStats;

    public void ToggleRoomStatsClicked(bool showAmmoStats)
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        showWeaponStats = showAmmoStats;
        UpdateRoomStatsList();
    }

    public void UpdateRoomStatsList()
    {
        SharedManager.Instance.DestroyAllChildObjects(statsContentList);
        if (Subject.Room?.RoomDesign is not { } design) return;
        ammoStatsHeaderTab.Object.Active = design.MissileDesign != null || design.CraftDesign != null;
        roomStatsHeaderTab.Interactable = showWeaponStats;
        ammoStatsHeaderTab.Interactable = !showWeaponStats;

        RoomLine line = new(design, RoomManager.Instance.GetMaxLevelRoomDesignRecursively(design));
        foreach (RoomFact fact in !showWeaponStats ? RoomFacts.OfRoom : design.CraftDesign != null ? RoomFacts.OfCrafts : RoomFacts.OfMissiles)
            if (fact.IsToldOf(line)) CreateRoomStat(fact.NameFor(design), fact.TextOf(design), fact.HasBar, fact.HasBar ? fact.Share(line) : 0);
    }

    public void CreateRoomStat(string title, string value, bool showBar, float barValue) =>
        roomStatsTemplate.Create<RoomProfileStat>(statsContentList).SetStats(title, value, showBar, barValue);
}
