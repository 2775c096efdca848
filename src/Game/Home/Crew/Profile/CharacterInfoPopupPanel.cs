using Orvane.Game.Entities.Crew;
using Orvane.Game.Home.Crew.Collections;
using Orvane.Game.Home.Scene;
using Orvane.Game.Startup.Files;
using Orvane.Game.Visuals.Widgets.Bars;

namespace Orvane.Game.Home.Crew.Profile;

/// <summary>The card of somebody whom the player may not own: of a member, or as somebody of a design begins.</summary>
public sealed class CharacterInfoPopupPanel : MenuPanel, IAbout<CharacterDesign>, IAbout<OvCharacter>
{
    private static readonly (Func<CharacterInfoPopupPanel, AttributeMenuItem> Row, CrewStat Stat)[] rows =
    [
        (static card => card.hpStat, CrewStat.Hp), (static card => card.attackStat, CrewStat.Attack),
        (static card => card.repairStat, CrewStat.Repair), (static card => card.abilityStat, CrewStat.Ability),
        (static card => card.staminaStat, CrewStat.Stamina), (static card => card.pilotStat, CrewStat.Pilot),
        (static card => card.engineStat, CrewStat.Engine), (static card => card.scienceStat, CrewStat.Science),
        (static card => card.weaponStat, CrewStat.Weapon), (static card => card.resistStat, CrewStat.Resist),
        (static card => card.walkSpeedStat, CrewStat.WalkSpeed), (static card => card.runSpeedStat, CrewStat.RunSpeed),
    ];

    public CharacterDesign? selectedCharacterDesign;
    public CharacterEntity? duplicatedCharacter;

    public SceneObject spriteContainer = null!, rarityContainer = null!, xpPanel = null!, tagPanel = null!, collectionPanel = null!,
        abilityListPanel = null!;
    public SceneObject abilityList = null!, abilityDivider = null!;
    public Image profileImage = null!, xpBar = null!, abilityIcon = null!, collectionBanner = null!, collectionIcon = null!;
    public Text nameText = null!, descriptionText = null!, levelText = null!, xpText = null!, abilityText = null!, collectionText = null!;
    public Template rarityBadgeTemplate = null!, tagTemplate = null!, abilityCellTemplate = null!;

    public AttributeMenuItem hpStat = null!, attackStat = null!, repairStat = null!, abilityStat = null!, staminaStat = null!,
        pilotStat = null!, engineStat = null!;
    public AttributeMenuItem scienceStat = null!, weaponStat = null!, resistStat = null!, walkSpeedStat = null!, runSpeedStat = null!,
        trainingStat = null!;

    private Action fill = static () => { };

    public void Take(CharacterDesign subject) => fill = () => UpdateCharacterInfo(subject, () => DisplayCharacterInfo(subject));
    public void Take(OvCharacter subject) => fill = () => UpdateCharacterInfo(subject.CharacterDesign, () => DisplayCharacterInfo(subject));

    public override void ShowMenu()
    {
        fill();
        base.ShowMenu();
    }

    public void DisplayCharacterInfo(CharacterDesign design)
    {
        Show(design, CrewCards.Beginner(design));
        xpPanel.Active = false;
        CrewCards.ShowRoles(tagPanel, tagTemplate, design.TagFlags);
    }

    public void DisplayCharacterInfo(OvCharacter character)
    {
        if (character.CharacterDesign is not { } design) return;
        Show(design, character);
        xpPanel.Active = true;
    }

    public void CharacterAbilityInfoButtonClicked()
    {
        if (selectedCharacterDesign is { } design) CrewCards.ExplainAbility(design, duplicatedCharacter?.Character, isLocked: true);
    }

    public void CharacterCollectionsInfoButtonClicked()
    {
        if (selectedCharacterDesign?.CollectionDesign is { } collection)
            AlertController.ShowAlert(new(collection.CollectionName, collection.CollectionDescription,
                Sprite: collection.IconSprite));
    }

    public void ShowCollectionDetailPanel() =>
        CrewCards.ShowCollection(selectedCharacterDesign?.CollectionDesign, includeUnlockedCount: true);

    protected internal override void TakeSample() => Take(My.Ship.OvMainCharacters[0]);

    /// <summary>Nothing is drawn before its pictures are there. What can't be fetched keeps nobody from reading the rest.</summary>
    private void UpdateCharacterInfo(CharacterDesign? design, Action show) => this.Fetch(AssetDownloadHelper.FilesOf(design), show);

    private void Show(CharacterDesign design, OvCharacter record)
    {
        selectedCharacterDesign = design;
        duplicatedCharacter = CrewCards.CreateFigure(spriteContainer, record, isTouched: true);
        profileImage.ShowAny(record.ProfileSprite);
        CrewCards.ShowRarity(rarityContainer, rarityBadgeTemplate, design.Rarity);

        nameText.Value = record.CharacterName;
        descriptionText.Value = design.CharacterDesignDescription;
        PopulateAbilities(design);
        CrewCards.ShowCollection(collectionPanel, collectionBanner, collectionIcon, collectionText, design.CollectionDesign);
        Follow(() => (record.Level, record.Xp, record.TrainingUsed, record.Outfit), _ => ShowLearned(record));
    }

    private void ShowLearned(OvCharacter record)
    {
        levelText.Value = $"{"Level".Translate()}:{record.Level}/{CharacterManager.MAX_CHARACTER_LEVEL}";
        CrewCards.ShowExperience(xpText, xpBar, record);
        trainingStat.Object.Active = record.TotalTrainingCapacity > 0;
        trainingStat.upgradeBar.FillAmount = 0;
        CrewCards.ShowTraining(trainingStat.barText, trainingStat.currentBar, record);
        foreach ((Func<CharacterInfoPopupPanel, AttributeMenuItem> getRow, CrewStat stat) in rows)
        {
            AttributeMenuItem row = getRow(this);
            stat.Show(row, record);
            row.upgradeText!.Value = stat.TellTraining(record);
            row.upgradeText.Color = ColorHelper.Yellow;
        }
    }

    private void PopulateAbilities(CharacterDesign design)
    {
        abilityText.Value = design.SpecialAbilityType.ToNameString();
        abilityIcon.SetPicture(design.AbilityPicture);
        ProcessedCharacterCollection? group = CollectionManager.Instance.GetCharacterCollection(design.CollectionDesignId, HomeScene.Name);
        abilityListPanel.Active = abilityDivider.Active = group?.IsComplete == true;
        // An incomplete collection takes its place, but not one that nobody aboard belongs to.
        abilityIcon.Object.Active = group?.IsComplete ?? design.CollectionDesignId != 0;
        if (group is not { IsComplete: true }) return;
        abilityCellTemplate.Fill(abilityList, [group],
            static (AbilityInfoPanelCell cell, ProcessedCharacterCollection collection) => cell.Fill(collection));
    }
}
