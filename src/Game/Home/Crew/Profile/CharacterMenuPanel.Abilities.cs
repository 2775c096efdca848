using Orvane.Game.Home.Crew.Collections;
using Orvane.Game.Home.Scene;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Crew.Profile;

/// <summary>What the member can do that others can't, alone and together with their collection.</summary>
public sealed partial class CharacterMenuPanel
{
    private static readonly Color locked = new(0.5f, 0.5f, 0.5f);

    public Text abilityText = null!, perkText = null!;
    public Image abilityIcon = null!, perkIcon = null!;
    public SceneObject perkPanel = null!;

    private ProcessedCharacterCollection? collection;
    private CollectionBonus? collectionBonus;

    public void PopulateAbilities(OvCharacter record)
    {
        if (record.CharacterDesign is not { } design) return;
        abilityText.Value = design.SpecialAbilityType.ToNameString();
        abilityText.Color = record.Level < CrewLevels.FirstAbility ? locked : Color.White;
        abilityIcon.SetPicture(design.AbilityPicture);

        collection = CollectionManager.Instance.GetCharacterCollection(design.CollectionDesignId, HomeScene.Name);
        perkPanel.Active = collection?.IsComplete == true;
        if (collection is not { IsComplete: true } group) return;
        collectionBonus = record.collectionBonus;
        collectionBonus.InitializeCollection(group.collectionDesign, group.collectionCharactersDesigns.Count);
        perkIcon.SetPicture(group.collectionDesign.AbilityIconSprite);
        perkText.Value = group.collectionDesign.GetPassiveAbilityName();
    }

    public void CharacterAbilityInfoButtonClicked()
    {
        if (Subject.Character is { CharacterDesign: { } design } record)
            CrewCards.ExplainAbility(design, record, record.Level < CrewLevels.FirstAbility);
    }

    public void ShowPerkInfo()
    {
        if (collection is { collectionDesign: { } design } && collectionBonus != null)
            AlertController.ShowAlert(new(design.GetPassiveAbilityName(), design.GetPassiveAbilityDescription(collectionBonus),
                Sprite: design.AbilityIconSprite));
    }

    public void CharacterCollectionsInfoButtonClicked() =>
        CrewCards.ShowCollection(Subject.Character?.CharacterDesign?.CollectionDesign, includeUnlockedCount: false);
}
