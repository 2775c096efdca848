using Orvane.Game.Home.Crew.Collections;

namespace Orvane.Game.Home.Crew.Profile;

/// <summary>What somebody's collection gives them.</summary>
public sealed class AbilityInfoPanelCell : Component
{
    public Image icon = null!;
    public Text text = null!;
    public ProcessedCharacterCollection? collection;
    public CollectionBonus collectionBonus = new();

    public string abilityName => collection?.collectionDesign.GetPassiveAbilityName() ?? "";
    public SpriteDesign? abilitySprite => collection?.collectionDesign.AbilityIconSprite;

    public void Fill(ProcessedCharacterCollection group)
    {
        collection = group;
        collectionBonus.InitializeCollection(group.collectionDesign, group.collectionCharactersDesigns.Count);
        UpdateUI();
    }

    public void UpdateUI()
    {
        text.Value = abilityName;
        icon.SetPicture(abilitySprite);
    }

    public void ShowInfo()
    {
        if (collection != null)
            AlertController.ShowAlert(new(abilityName, collection.collectionDesign.GetPassiveAbilityDescription(collectionBonus),
                Sprite: abilitySprite));
    }
}
