/*
 * Fills the menu for one room in a single pass, then keeps its changing parts current. ShowMenu
 * writes the texts, bonuses and picture from Subject, the room entity that the menu is about, and
 * leaves stats, upgrade and skins to the methods it calls last. Start sets up two half-second
 * checks, for the charges bar and the collect button, so these don't depend on ShowMenu running
 * again.
 */
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene;
using Orvane.Game.Settings.Options;
using Orvane.Game.Tutorial.Guide;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>A room of the player's ship: its values, skins and upgrades.</summary>
public sealed partial class RoomMenuPanel : MenuPanel<RoomEntity>
{
    private const float RefreshSeconds = 0.5f;

    public SceneObject roomMenuSelectedRoomContainer = null!, roomMenuChargesPanel = null!;
    public Image roomMenuChargesBar = null!;
    public Text roomMenuChargesText = null!, roomMenuSelectedRoomNameText = null!, roomMenuSelectedRoomCategoryText = null!,
        roomMenuSelectedRoomDescriptionText = null!;
    public Text roomMenuSelectedRoomArmorBonusText = null!, roomMenuSelectedRoomCrewSupportBonusText = null!,
        roomMenuSelectedRoomBoosterBonusText = null!;
    public Button collectButton = null!;
    public SceneObject crewSupportBonusPanel = null!, boosterBonusPanel = null!;

    /// <summary>
    /// Takes the first laser room, else the ship's first room; it needs a loaded main scene and a
    /// ship with at least one room.
    /// </summary>
    protected override RoomEntity Sample =>
        MainSceneController.Instance!.playerShipEntity!.roomEntities.Find(static room => room.Room?.RoomType == RoomType.Laser)
        ?? MainSceneController.Instance.playerShipEntity.roomEntities[0];

    public override void ShowMenu()
    {
        // Without a room and its design nothing is shown, so the steps below can rely on both.
        if (Subject is not { Room: { RoomDesign: { } design } room } entity) return;
        roomMenuSelectedRoomNameText.Value = design.RoomName;
        roomMenuSelectedRoomCategoryText.Value = CategoryOf(design).Translate();
        roomMenuSelectedRoomDescriptionText.Value = design.RoomDescription;
        ShowDefence(entity, room);
        ShowBonus(crewSupportBonusPanel, roomMenuSelectedRoomCrewSupportBonusText, "Crew Support Bonus", entity.CharacterBonus);
        // A reload time under 1 counts as no boost: the zero hides the line, and BoostOf isn't
        // run.
        ShowBonus(boosterBonusPanel, roomMenuSelectedRoomBoosterBonusText, "Booster Bonus", design.ReloadTime < 1 ? 0 : BoostOf(entity));
        GuideToUpgrade(design);
        // The template is built under the RoomManager's own object, so it must be placed in the
        // menu's container.
        RoomManager.Instance.CreateRoomTemplate(design, My.Ship, ghostRoom: false, room.CurrentSkin, isUI: true)
            .PlaceIn(roomMenuSelectedRoomContainer);
        UpdateRoomStatsList();
        OfferUpgrade(design);
        ShowWithSkins(design);
    }

    protected override void Start()
    {
        // A room that isn't an OvMainRoom yields null, which makes ShowCharges hide the panel.
        Follow(() => Subject.Room is OvMainRoom own ? RoomCharges.Of(own) : null, ShowCharges, RefreshSeconds);
        // Each member of the fleet has a print of their own, which waits for them alone.
        Follow(() => Subject is RoomMainEntity { Room: { RoomDesign: { } design } room } entity && My.Place.Offers.HasUseOf(design)
                && (room.RoomType == RoomType.Printer ? entity.Pickup != null : Production.Waiting(room, My.Now) > 0),
            waits => collectButton.Object.Active = waits, RefreshSeconds);
    }

    public override void CloseMenu()
    {
        // Sets a flag on the skin page, so that pictures arriving after the menu has closed no
        // longer run their callback.
        skinPanel.InvalidateDownloadHandlers();
        base.CloseMenu();
        GuideController.Instance.EndGuide();
    }

    public void Collect() => (Subject as RoomMainEntity)?.CollectWhatWaits();

    public void CrewSupportBonusInfoClicked() => AlertController.Explain("Crew Support Bonus",
        "Crews inside the room will provide a reload speed bonus to the room in battle, based on the crew's stat value that matches the room's Support Stat.");

    public void BoosterBonusInfoClicked() =>
        AlertController.Explain("Booster Bonus", "Adjacent Booster type rooms will boost the reload speed of this room in battle.");

    public void ShowHelpPanel() => HelpMenuPanel.Open(HelpMenuType.RoomMenu);

    /// <summary>
    /// Gives the untranslated words; ShowMenu translates them.
    /// </summary>
    private static string CategoryOf(RoomDesign design) => design.CategoryType switch
    {
        CategoryType.Weapon => "Weapon Room",
        CategoryType.Defence => "Defense Room",
        CategoryType.Support => "Support Room",
        CategoryType.Resources => "Resource Room",
        CategoryType.Superweapon => "Superweapon Room",
        _ => "Unknown Room",
    };

    /// <summary>What walls and sprinklers do for a room that is high enough for a crew.</summary>
    private void ShowDefence(RoomEntity entity, OvRoom room)
    {
        // Sprinkler values are cut to whole numbers before they are summed: two of 2.7 add 4, not
        // 5. Modules without an item design drop out.
        entity.CountTotalArmorBuff(out int armor, out int fireResistance);
        fireResistance += entity.modules.Select(module => module.Item?.ItemDesign).OfType<ItemDesign>()
            .Where(module => module is { ModuleType: ModuleType.WaterSprinkler, IsDestroyed: false })
            .Sum(module => (int)module.EnhancementValue);
        // Armor and the room's own bonus are added as points before the conversion, because
        // percentages wouldn't add up: 50 points spare 33.3%, 100 spare 50%, 300 spare 75%.
        double reduction = Spared(armor + room.TotalDefenceBonus), firebreak = Spared(fireResistance);
        // One text holds defense and fire resistance, so this condition shows or hides both.
        roomMenuSelectedRoomArmorBonusText.Object.Active = room.RoomDesign!.Rows >= 2 && reduction > 0;
        roomMenuSelectedRoomArmorBonusText.Value = ("<color=yellow>{0}:</color> {1} + <color=lime>{2}</color> (<color=orange>{3:0.##}</color>%)\n"
            + "<color=yellow>{4}:</color> <color=lime>{5:0}%</color> ").Translate(
            "Total Defense".Translate(), room.TotalDefenceBonus, armor, reduction, "Total Fire Resistance".Translate(), firebreak);

        // Each point of defense spares less than the one before.
        static double Spared(double points) => (1 - 100 / (100 + points)) * 100;
    }

    private static double BoostOf(RoomEntity entity)
    {
        // Has to run before ReloadModifier is read. The modifier is a factor: 1.25 becomes 25
        // percent.
        entity.CalculateReloadModifier();
        return (entity.Room!.ReloadModifier - 1) * 100;
    }

    private static void ShowBonus(SceneObject line, Text text, string name, double percent)
    {
        // Zero and negative bonuses hide the line. The text is rounded to one decimal, so 12.34
        // reads 12.3%.
        line.Active = percent > 0;
        text.Value = "<color=yellow>{0}:</color> {1:0.#}%".Translate(name.Translate(), percent);
    }

    /// <summary>
    /// Null and a capacity of zero both hide the panel, but only null leaves bar and text
    /// untouched.
    /// </summary>
    private void ShowCharges(RoomCharges? charges)
    {
        // A printer at the starbase hands its gifts out instead of keeping them.
        roomMenuChargesPanel.Active = charges is { Capacity: > 0 };
        if (charges is { } held)
        {
            roomMenuChargesBar.FillAmount = held.Share;
            roomMenuChargesText.Value = held.ToString();
        }
    }
}
