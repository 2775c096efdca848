using Orvane.Game.Home.Scene;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Home.Crew.Collections;

/// <summary>All members of a collection and what it gives.</summary>
public sealed class CollectionDetailPanel : MenuPanel<ShownCollection>
{
    public ProcessedCharacterCollection? processedCollection;
    public CollectionBonus? collectionBonus;

    public Image collectionIcon = null!, bannerImage = null!, collectionAbilityIcon = null!;
    public Text collectionNameText = null!, collectionAbilityText = null!, collectionDetailText = null!;
    public ScrollList characterContainer = null!;

    protected override ShownCollection Sample => new(CollectionManager.Instance.GetCollectionDesignList()[0], IncludesUnlocked: true);

    public override void ShowMenu()
    {
        base.ShowMenu();
        UpdateUI();
    }

    public void UpdateUI()
    {
        (CollectionDesign design, bool includeUnlockedCount) = Subject;
        mainBackground?.Get<Image>()?.Color = new(design.Color.R, design.Color.G, design.Color.B, design.Color.A);
        processedCollection = CollectionManager.Instance.GetCharacterCollection(design.CollectionDesignId, HomeScene.Name);
        int aboard = processedCollection?.collectionCharactersDesigns.Count ?? 0;
        // Nobody reads of a chance of 0: what is to be gained counts.
        collectionBonus = new();
        collectionBonus.InitializeCollection(design, aboard);

        List<CharacterDesign> members = CharacterManager.Instance.ListCharacterDesignsInCollection(design.CollectionDesignId);
        HashSet<int> known = My.User.UnlockedCharacterLines;
        int count = includeUnlockedCount ? members.Count(member => known.Contains(member.RootCharacterDesignId)) : aboard;
        collectionNameText.Value = $"{design.CollectionName} ({count}/{members.Count})";
        // Only who is aboard helps.
        string next = aboard < design.MinCombo ? "+{0} crew to unlock".Translate(design.MinCombo - aboard)
            : (aboard < design.MaxCombo ? "+1 crew to improve" : "Maximum improvement reached").Translate();
        collectionAbilityText.Value = $"<color=lime>{design.GetPassiveAbilityName()}</color> "
            + (processedCollection == null ? "" : $"(<color=yellow>{next}</color>)");
        collectionAbilityIcon.SetPicture(design.AbilityIconSprite);
        collectionDetailText.Value = design.CollectionDescription;
        ShowPictures(design, members);
    }

    /// <summary>As soon as all of them are there.</summary>
    private void ShowPictures(CollectionDesign design, List<CharacterDesign> members)
    {
        collectionIcon.Object.Active = false;
        bannerImage.Object.Active = false;
        HashSet<int> files = [];
        foreach (CharacterDesign member in members)
            AssetDownloadHelper.ExtractFileIds(files, member, characterSpritesOnly: true, includeActionSprites: false);
        AssetDownloadHelper.ExtractFileIds(files, design);
        this.Fetch(files, () =>
        {
            collectionIcon.Object.Active = true;
            bannerImage.Object.Active = true;
            collectionIcon.SetPicture(design.IconSprite);
            bannerImage.SetPicture(design.BannerSprite);
            CreateCharacters(members);
        });
    }

    /// <summary>Members whom the player has never had come last.</summary>
    public void CreateCharacters(List<CharacterDesign> charDesigns)
    {
        HashSet<int> known = My.User.UnlockedCharacterLines;
        characterContainer.Show(charDesigns.Where(static design => design.HasFlag(CharacterDesignFlagType.IsCrew))
            .Select(design =>
            {
                bool isAboard = processedCollection?.collectionCharactersDesigns.Contains(design) == true;
                return new CollectionMember(design, isAboard, isAboard || known.Contains(design.RootCharacterDesignId));
            }).OrderBy(static member => !member.IsKnown));
    }

    public void ShowAbilityInfo()
    {
        CollectionDesign design = Subject.Design;
        if (collectionBonus != null)
            AlertController.ShowAlert(new(design.GetPassiveAbilityName(), design.GetPassiveAbilityDescription(collectionBonus),
                Sprite: design.AbilityIconSprite));
    }
}
