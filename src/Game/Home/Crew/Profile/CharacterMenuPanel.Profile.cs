using Orvane.Game.Entities.Crew;

namespace Orvane.Game.Home.Crew.Profile;

/// <summary>Who the member is, and what they have learned.</summary>
public sealed partial class CharacterMenuPanel
{
    public Text nameText = null!, descriptionText = null!, levelText = null!, xpText = null!, trainingText = null!;
    public Image xpBar = null!, trainingBar = null!, collectionBanner = null!, collectionIcon = null!;
    public SceneObject collectionPanel = null!, tagPanel = null!;
    public Text collectionText = null!;
    public SceneObject favouriteButton = null!;
    public Image favouriteIcon = null!;

    /// <summary>Shows the member as they are now, after each change.</summary>
    public void UpdateProfile()
    {
        if (Subject.Character is not { CharacterDesign: { } design } record) return;
        ovCharacter = record;
        ShowFavourite(record);
        nameText.Value = record.CharacterName;
        descriptionText.Value = design.CharacterDesignDescription;
        levelText.Value = $"{"Level".Translate()}: {record.Level}/{CharacterManager.MAX_CHARACTER_LEVEL}";
        CrewCards.ShowExperience(xpText, xpBar, record);
        PopulateAbilities(record);
        CrewCards.ShowCollection(collectionPanel, collectionBanner, collectionIcon, collectionText, design.CollectionDesign);
        CrewCards.ShowTraining(trainingText, trainingBar, record);
        ShowLevelUp(record);
        statsPanel.UpdateStats();
        equipmentPage.Show(Subject);
    }

    public void UpdateCharacterTag()
    {
        if (Subject.Character is { } record) CrewCards.ShowRoles(tagPanel, tagTemplate, record.TagFlags);
    }

    public void ToggleCharacterLock()
    {
        if (Subject is not { Character: { } record } crew) return;
        AlertController.ShowWaitPanel();
        CharacterManager.Instance.SetCharacterFlags(record, changed => CharacterLockChanged(crew, changed));
    }

    private void CharacterLockChanged(CharacterEntity crew, Outcome<OvMainCharacter> changed)
    {
        AlertController.HideWaitPanel();
        if (!changed.Succeeded) AlertController.ShowError(changed.Message);
        else CharacterManager.Instance.UpdateCharacter(crew, changed.Value);
        if (this.Exists()) ShowFavourite(crew.Character!);
    }

    private void ShowFavourite(OvCharacter record)
    {
        favouriteButton.Active = record.IsOwnedByPlayer;
        favouriteIcon.SetPicture(SpriteManager.GetSpriteByKey(record.IsFavourite ? "FavouriteLock_On" : "FavouriteLock_OFF"));
    }
}
