namespace Orvane.Game.Home.Crew.Profile;

/// <summary>The profile of one of the player's crew members, who is set before the menu is shown. Only one is open at a time.</summary>
public sealed partial class CharacterMenuPanel : MenuPanel
{
    private static readonly PerRun<CharacterMenuPanel?> open = new();

    public CharacterEntity? selectedCrew;

    public SceneObject spriteContainer = null!, rarityContainer = null!;
    public Image profileImage = null!;
    public CharacterMenuStatsPanelNew statsPanel = null!;
    public EquipmentPage equipmentPage = null!;
    public Template rarityBadgeTemplate = null!, tagTemplate = null!;

    /// <summary>The record as it was last shown.</summary>
    private OvCharacter? ovCharacter;

    private CharacterUIEntity? duplicatedCharacter;

    private static CharacterMenuPanel? Singleton => open.Value is { } panel && panel.Exists() ? panel : null;

    public static void Open(CharacterEntity crew)
    {
        if (MenuPanelController.CreateMenuPanel("CharacterMenuPanel", GameController.CurrentSceneController?.GetMenuPanel())?.Get<CharacterMenuPanel>() is not { } panel) return;
        panel.Object.Active = true;
        panel.selectedCrew = crew;
        panel.ShowMenu();
    }

    public override void ShowMenu()
    {
        if (Singleton != this || selectedCrew?.Character is not { CharacterDesign: { } design } record)
        {
            Object.Destroy();
            return;
        }
        if (GuideController.Instance.GetCurrentGuideAchievementDesign(out AchievementDesign? guide) && guide.GuideArgument == record.CharacterDesignId)
            levelUpButton.Object.GetOrAdd<GuideObject>().GuideEvent = GuideEvent.ProfileUpgradeButtonClicked;
        duplicatedCharacter = CrewCards.Stand(spriteContainer, record);
        CrewCards.ShowRarity(rarityContainer, rarityBadgeTemplate, design.Rarity);
        profileImage.SetImageSprite(record.ProfileSprite, nativeSize: false);
        equipmentPage.Changed = UpdateProfile;
        mergeTab.Object.Active = CanMerge && record.CanBeEnhanced;
        mergeCharacter = CrewCards.Stand(mergeSpriteContainer, new(design) { CharacterName = record.CharacterName });
        ShowPage(detailsPage, infoBottomPanel, detailsTab);
        UpdateProfile();
        UpdateMergePanel();
        UpdateCharacterTag();
        base.ShowMenu();
    }

    public override void CloseMenu()
    {
        // The next one may open while this one still leaves.
        if (open.Value == this) open.Value = null;
        base.CloseMenu();
        GuideController.Instance.EndGuide();
    }

    /// <summary>Equipment was changed elsewhere.</summary>
    public static void StatsUpdated()
    {
        if (Singleton is not { } panel) return;
        panel.statsPanel.UpdateStats();
        panel.duplicatedCharacter?.ShowGears();
    }

    /// <summary>The equipment with more room around it.</summary>
    public void ShowEquipMenu()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        CharacterInventoryMenuPanel.selectedCrew = selectedCrew;
        GameController.CurrentUIManager?.OpenMenuPanel("CharacterInventoryMenuPanel");
    }

    public void ShowHelpPanel()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        if (CreateAbove<HelpMenuPanel>("HelpMenuPanel") is not { } help) return;
        help.ToggleBackButton(true);
        help.ShowMenu();
        help.DisplayHelp(HelpMenuType.CharacterMenu);
    }

    /// <summary>Chooses the member's roles.</summary>
    public void ShowCharacterTagSelectPanel() =>
        MenuPanelController.OpenChinaMenuPanel("ChinaCharacterTagSelectPanel", GameController.CurrentSceneController?.GetMenuPanel(), item =>
        {
            AlertController.HideWaitPanel();
            if (item?.Get<ChinaCharacterTagSelectPanel>() is not { } editor || selectedCrew?.Character is not { } record) return;
            editor.SelectTag(record.CharacterId, record.TagFlags);
            editor.CharacterTagSelectSuccessAction = flags =>
            {
                record.TagFlags = flags;
                if (this.Exists()) UpdateCharacterTag();
            };
        });

    protected override void Awake()
    {
        if (Singleton != null) return;
        open.Value = this;
        base.Awake();
    }
}
