using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Home.Crew.Equipment;
using Orvane.Game.Home.Scene;
using Orvane.Game.Regional.Novice.Crew;
using Orvane.Game.Settings.Options;
using Orvane.Game.Tutorial.Guide;

namespace Orvane.Game.Home.Crew.Profile;

/// <summary>The profile of one of the player's crew members. Only one is open at a time.</summary>
public sealed partial class CharacterMenuPanel : MenuPanel<CharacterEntity>
{
    public SceneObject spriteContainer = null!, rarityContainer = null!;
    public Image profileImage = null!;
    public CharacterMenuStatsPanelNew statsPanel = null!;
    public EquipmentPage equipmentPage = null!;
    public Template rarityBadgeTemplate = null!, tagTemplate = null!;

    /// <summary>The record as it was last shown.</summary>
    private OvCharacter? ovCharacter;

    private CharacterUIEntity? duplicatedCharacter;

    protected override CharacterEntity Sample => MainSceneController.Instance!.playerShipEntity!.characterEntities[0];

    public override void ShowMenu()
    {
        if (CharacterMenuPanel.Shown != null || Subject.Character is not { CharacterDesign: { } design } record)
        {
            Leave();
            return;
        }
        if (GuideController.Instance.GetCurrentGuideAchievementDesign(out AchievementDesign? guide) && guide.GuideArgument == record.CharacterDesignId)
            levelUpButton.Object.GetOrAdd<GuideObject>().GuideEvent = GuideEvent.ProfileUpgradeButtonClicked;
        duplicatedCharacter = CrewCards.Stand(spriteContainer, record);
        CrewCards.ShowRarity(rarityContainer, rarityBadgeTemplate, design.Rarity);
        profileImage.SetPicture(record.ProfileSprite);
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
        base.CloseMenu();
        GuideController.Instance.EndGuide();
    }

    /// <summary>Equipment was changed elsewhere.</summary>
    public static void StatsUpdated()
    {
        if (CharacterMenuPanel.Shown is not { } panel) return;
        panel.statsPanel.UpdateStats();
        panel.equipmentPage.RefreshUI();
    }

    /// <summary>The equipment with more room around it.</summary>
    public void ShowEquipMenu()
    {
        SoundManager.Click();
        CharacterInventoryMenuPanel.Open(Subject);
    }

    public void ShowHelpPanel()
    {
        SoundManager.Click();
        HelpMenuPanel.Open(HelpMenuType.CharacterMenu);
    }

    /// <summary>Chooses the member's roles.</summary>
    public void ShowCharacterTagSelectPanel()
    {
        if (Subject.Character is not { } record || ChinaCharacterTagSelectPanel.Open(record) is not { } editor) return;
        editor.CharacterTagSelectSuccessAction = flags =>
        {
            record.TagFlags = flags;
            if (this.Exists()) UpdateCharacterTag();
        };
    }
}
