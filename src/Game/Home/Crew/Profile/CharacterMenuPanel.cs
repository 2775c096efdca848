/*
 * Opens the profile of the member in Subject and keeps it up to date. ShowMenu leaves at once when
 * a profile is already shown or the member has no design; otherwise it builds the figures, the
 * badges and the equipment, then opens the first page. What can change later is left to the
 * watches in Start, which compare a few values of the member, the ship and the user and redraw the
 * part that depends on them.
 */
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

    private CharacterUIEntity? duplicatedCharacter;

    protected override CharacterEntity Sample => MainSceneController.Instance!.playerShipEntity!.characterEntities[0];

    public override void ShowMenu()
    {
        if (CharacterMenuPanel.Shown != null || Subject.Character is not { CharacterDesign: { } design } record)
        {
            Leave();
            return;
        }
        if (GuideController.Instance.IsAbout(record.CharacterDesignId))
            levelUpButton.Object.GetOrAdd<GuideObject>().GuideEvent = GuideEvent.ProfileUpgradeButtonClicked;
        duplicatedCharacter = CrewCards.CreateFigure(spriteContainer, record);
        CrewCards.ShowRarity(rarityContainer, rarityBadgeTemplate, design.Rarity);
        profileImage.SetPicture(record.ProfileSprite);
        equipmentPage.Show(Subject);
        mergeTab.Object.Active = CanMerge && record.CanBeEnhanced;
        // The merge page gets a new character with the same design and name instead of the record,
        // so the member's other values aren't passed on to the figure that PlayMergeAnimation
        // turns.
        mergeCharacter = CrewCards.CreateFigure(mergeSpriteContainer, new(design) { CharacterName = record.CharacterName });
        ShowPage(detailsPage, infoBottomPanel, detailsTab);
        // Gives _lastBoostLevel its first value, against which later calls tell a rise.
        UpdateMergePanel();
        base.ShowMenu();
    }

    public override void CloseMenu()
    {
        base.CloseMenu();
        GuideController.Instance.EndGuide();
    }

    /// <summary>The equipment with more room around it.</summary>
    public void ShowEquipMenu() => CharacterInventoryMenuPanel.Open(Subject);

    public void ShowHelpPanel() => HelpMenuPanel.Open(HelpMenuType.CharacterMenu);

    /// <summary>Chooses the member's roles.</summary>
    public void ShowCharacterTagSelectPanel()
    {
        if (Subject.Character is { } record) ChinaCharacterTagSelectPanel.Open(record);
    }

    protected override void Start()
    {
        // UpdateProfile runs when one of these values differs, so anything newly shown there must
        // be added here or it would go stale. Without a member the values are default, and
        // UpdateProfile returns early.
        Follow(() => Subject.Character is { } member
            ? (member.Level, member.Xp, member.TrainingUsed, member.BoostLevel, member.Flags, My.Ship.TotalGas, My.Ship.ShipDesignId,
                My.User.IconSpriteId, IsRising(member)) : default,
            _ => UpdateProfile());
        Follow(() => Subject.Character is { } member ? (member.Level, member.BoostLevel, member.Outfit, CanRise: CanRise(member)) : default,
            now => ShowNextLevel(now.CanRise));
        Follow(() => Subject.Character?.TagFlags ?? 0, flags => CrewCards.ShowRoles(tagPanel, tagTemplate, flags));
    }
}
