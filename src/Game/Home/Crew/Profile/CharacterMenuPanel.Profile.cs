/*
 * Writes the member's name, level, experience, training, collection and abilities into the menu,
 * and handles the captain's portrait and the favourite flag. UpdateProfile rewrites all of it from
 * the record, and the watch set up in Start calls it when a watched value changes. The other two
 * methods therefore change data and leave the redrawing to that watch.
 */
using Orvane.Game.Net.Account;

namespace Orvane.Game.Home.Crew.Profile;

/// <summary>Who the member is, and what they have learned.</summary>
public sealed partial class CharacterMenuPanel
{
    public Text nameText = null!, descriptionText = null!, levelText = null!, xpText = null!, trainingText = null!;
    public Image xpBar = null!, trainingBar = null!, collectionBanner = null!, collectionIcon = null!;
    public SceneObject collectionPanel = null!, tagPanel = null!;
    public Text collectionText = null!;
    public SceneObject favouriteButton = null!, faceButton = null!;
    public Image favouriteIcon = null!;

    /// <summary>A pinned badge no longer stands for the captain.</summary>
    public void ShowOwnFace()
    {
        // IconSpriteId is among the values that Start watches, so this change also hides
        // faceButton through UpdateProfile. The member and their design must be there;
        // UpdateProfile offers the button just for an owned captain whose picture isn't in use
        // yet.
        My.User.IconSpriteId = Subject.Character!.CharacterDesign!.ProfileSpriteId;
        UserManager.Instance.UseAchievementIcon(0);
    }

    public void ToggleCharacterLock()
    {
        if (Subject.Character is not { } record) return;
        CharacterManager.Instance.SetCharacterFlags(record, AlertController.WaitForAnswer<OvMainCharacter>(static changed =>
            AlertController.ShowFailure(changed)));
    }

    public void UpdateProfile()
    {
        if (Subject.Character is not { CharacterDesign: { } design } record) return;
        favouriteButton.Active = record.IsOwnedByPlayer;
        faceButton.Active = record is { IsOwnedByPlayer: true, IsCaptain: true } && My.User.IconSpriteId != design.ProfileSpriteId;
        favouriteIcon.SetPicture(SpriteManager.GetSpriteByKey(record.IsFavourite ? "FavouriteLock_On" : "FavouriteLock_OFF"));
        nameText.Value = record.CharacterName;
        descriptionText.Value = design.CharacterDesignDescription;
        levelText.Value = $"{"Level".Translate()}: {record.Level}/{CharacterManager.MAX_CHARACTER_LEVEL}";
        CrewCards.ShowExperience(xpText, xpBar, record);
        PopulateAbilities(record);
        CrewCards.ShowCollection(collectionPanel, collectionBanner, collectionIcon, collectionText, design.CollectionDesign);
        CrewCards.ShowTraining(trainingText, trainingBar, record);
        ShowLevelUp(record);
    }
}
