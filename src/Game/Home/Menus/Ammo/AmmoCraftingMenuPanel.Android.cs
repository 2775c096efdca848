/*
 * Shows the details of an item picked in the crafting list. In a room of type Android they are a
 * page of this panel: ShowAndroid builds a crew member from the item's character design, keeps it
 * in android and swaps mainView for androidView, until ShowAmmoCraftingMainMenu swaps them back.
 * For other rooms the item goes to AmmoInfoPanel. The ability button reads the android that the
 * last ShowAndroid left behind, so it does nothing before one was shown.
 */
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Menus.Repairs;
using Orvane.Game.Visuals.Widgets.Bars;

namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>
/// What there is to know of something that the room makes: a card of its own, or for an android the crew member that it becomes.
/// </summary>
public sealed partial class AmmoCraftingMenuPanel
{
    /// <summary>
    /// Each row is reached through a function of the panel, since this table is static and the rows
    /// belong to one instance. Reload is missing here because it comes from the item design and not
    /// from the crew member.
    /// </summary>
    private static readonly (Func<AmmoCraftingMenuPanel, AttributeMenuItem> Row, CrewStat Stat)[] androidRows =
    [
        (static menu => menu.androidHp, CrewStat.Hp), (static menu => menu.androidAttack, CrewStat.Attack),
        (static menu => menu.androidRepair, CrewStat.Repair), (static menu => menu.androidAbility, CrewStat.Ability),
        (static menu => menu.androidStamina, CrewStat.Stamina), (static menu => menu.androidPilot, CrewStat.Pilot),
        (static menu => menu.androidEngine, CrewStat.Engine), (static menu => menu.androidScience, CrewStat.Science),
        (static menu => menu.androidWeapon, CrewStat.Weapon),
    ];

    /// <summary>The pages of the panel, of which one is shown.</summary>
    public SceneObject mainView = null!, androidView = null!;

    public SceneObject androidContainer = null!, androidBadges = null!;
    public Template androidBadgeTemplate = null!;
    public Image androidProfileImage = null!, androidAbilityIcon = null!;
    public Text androidNameText = null!, androidDescriptionText = null!, androidLevelText = null!, androidAbilityText = null!;
    public AttributeMenuItem androidReload = null!, androidHp = null!, androidAttack = null!, androidRepair = null!, androidAbility = null!,
        androidStamina = null!;
    public AttributeMenuItem androidPilot = null!, androidEngine = null!, androidScience = null!, androidWeapon = null!;

    /// <summary>
    /// Null until the first ShowAndroid. Going back to the main page doesn't clear it.
    /// </summary>
    private OvCharacter? android;

    public void ShowAmmoCraftingSelectionInfoPanel(OvItem item)
    {
        SoundManager.Click();
        if (Design.RoomType == RoomType.Android) ShowAndroid(item.ItemDesign!);
        else AmmoInfoPanel.Open(item);
    }

    public void DeleteItem(OvItem item)
    {
        // The cast throws for an item that isn't an OvMainItem. Open may give null, and then there
        // is no panel to hand the room to.
        if (AmmoEjectionMenuPanel.Open((OvMainItem)item) is { } ejection) ejection.SelectedRoomEntity = Subject;
    }

    /// <summary>Back from an android.</summary>
    public void ShowAmmoCraftingMainMenu()
    {
        androidView.Active = false;
        mainView.Active = true;
    }

    public void CharacterAbilityInfoButtonClicked()
    {
        if (android?.CharacterDesign is { } design) CrewCards.ExplainAbility(design, null, isLocked: false);
    }

    /// <summary>The android's values would cover the panel above.</summary>
    public override void OnMenuPanelFocus(bool isFocused)
    {
        // There is no figure below the container until ShowAndroid has made one, hence the null
        // check.
        if (!isFocused) androidContainer.GetBelow<CrewFigure>()?.CloseStatsPanel();
    }

    /// <summary>Shows the android at its highest level.</summary>
    private void ShowAndroid(ItemDesign item)
    {
        // Without a character design neither page changes.
        if (item.CharacterDesign is not { } design) return;
        android = new(design) { Level = design.MaxCharacterLevel };
        android.InitializeCharacter();
        androidView.Active = true;
        mainView.Active = false;
        CrewCards.CreateFigure(androidContainer, android, isTouched: true).Figure!.showsStats = true;
        CrewCards.ShowRarity(androidBadges, androidBadgeTemplate, design.Rarity);
        androidProfileImage.SetPicture(android.ProfileSprite);
        androidNameText.Value = design.CharacterDesignName;
        androidDescriptionText.Value = design.CharacterDesignDescription;
        // The first number is the design's own maximum, the second the shared constant, so the two
        // differ for a design that ends at a lower level.
        androidLevelText.Value = $"{"Level".Translate()}: {android.Level}/{CharacterManager.MAX_CHARACTER_LEVEL}";
        androidAbilityText.Value = design.SpecialAbilityType.ToNameString();
        androidAbilityIcon.Object.Active = design.SpecialAbilityType != SpecialAbilityType.None;
        androidAbilityIcon.SetPicture(design.AbilityPicture);
        foreach ((Func<AmmoCraftingMenuPanel, AttributeMenuItem> row, CrewStat stat) in androidRows)
            stat.Show(row(this), android);
        // It doesn't grow, so that there is never more of it to come.
        androidStamina.currentBar.FillAmount = 1;
        // The text sets this item's reload against that of the top level with the same root. If no
        // top is found the item stands in for it, and both numbers are equal.
        ItemDesign top = ItemManager.Instance.GetTopLevelItemDesign(item.RootItemDesignId) ?? item;
        androidReload.barText.Value = $"{ItemStats.WriteReload(item.ReloadModifier)}/{ItemStats.WriteReload(top.ReloadModifier)}";
    }
}
