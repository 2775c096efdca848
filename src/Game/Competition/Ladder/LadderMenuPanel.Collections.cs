using Orvane.Game.Competition.Collections;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Cosmetics;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Collections;
using Orvane.Game.Social.Fleet;

namespace Orvane.Game.Competition.Ladder;

/// <summary>Whom and what the player has collected. What they still lack is a shadow, behind the rest.</summary>
public sealed partial class LadderMenuPanel
{
    private const int Listed = 1, NeverListedSprite = 20507;

    /// <summary>In pixels a second, while an arrow key is held.</summary>
    private const float KeySpeed = 300;

    private static readonly LadderMenuTab[] categories =
        [LadderMenuTab.CrewCategory, LadderMenuTab.CollectionsCategory, LadderMenuTab.BadgesCategory, LadderMenuTab.SkinsCategory];

    /// <summary>In the order of the categories, like their panels.</summary>
    public Button[] categoryButtons = [];
    public SceneObject[] categoryPanels = [];

    private SceneObject collectiblesDefaultText = null!;

    private ScrollList crewCategoryList = null!, collectionCategoryList = null!, badgesCategoryList = null!, skinsCategoryList = null!;

    public void BrowseAlliance(OvAlliance ovAlliance) => AllianceMenuPanel.Open(ovAlliance);

    protected override void Update()
    {
        ScrollList? list = currentTab switch
        {
            LadderMenuTab.CrewCategory => crewCategoryList,
            LadderMenuTab.CollectionsCategory => collectionCategoryList,
            _ => null,
        };
        if (list == null || !AlertController.IsInputAvailable) return;
        Keyboard keys = Stage.Keyboard;
        if (keys.IsDown(Key.Down)) list.Scroll += new Vector2(0, KeySpeed * Stage.Clock.RealDelta);
        if (keys.IsDown(Key.Up)) list.Scroll -= new Vector2(0, KeySpeed * Stage.Clock.RealDelta);
    }

    /// <summary>The player has yet to choose a category.</summary>
    private void ShowCrewCollectionsPanel()
    {
        ShowPage(Page.Collection);
        MarkCategory(null);
    }

    private void MarkCategory(LadderMenuTab? shown)
    {
        collectiblesDefaultText.Active = shown == null;
        for (int i = 0; i < categories.Length; i++)
        {
            categoryPanels[i].Active = categories[i] == shown;
            categoryButtons[i].Interactable = categories[i] != shown;
        }
    }

    private void ShowCategory()
    {
        MarkCategory(currentTab);
        switch (currentTab)
        {
            case LadderMenuTab.CrewCategory: crewCategoryList.Show(Crew()); break;
            case LadderMenuTab.CollectionsCategory: collectionCategoryList.Show(Collections()); break;
            case LadderMenuTab.BadgesCategory: badgesCategoryList.Show(Badges()); break;
            case LadderMenuTab.SkinsCategory: skinsCategoryList.Show(Skins()); break;
        }
    }

    private static IEnumerable<Collectible<CharacterDesign>> Crew()
    {
        HashSet<int> unlocked = My.User.UnlockedCharacterLines;
        return OwnFirst(CharacterManager.Instance.GetAllCharacterDesignsWithRootDesignCheck(true)
            .Where(static design => (design.Flags & Listed) != 0)
            .Select(design => new Collectible<CharacterDesign>(design, unlocked.Contains(design.RootCharacterDesignId))));
    }

    private static IEnumerable<CollectionDesign> Collections() => CollectionManager.Instance.GetCollectionDesignList()
        .Where(static design => CharacterManager.Instance.ListCharacterDesignsInCollection(design.CollectionDesignId).Count > 0);

    private static IEnumerable<Collectible<AchievementDesign>> Badges() =>
        OwnFirst(AchievementManager.Instance.GetLowestAchievementDesigns()
            .Select(static design =>
                new Collectible<AchievementDesign>(design,
                    AchievementManager.Instance.GetAchievementWithAchievementDesignId(design.AchievementDesignId)?.Collected ?? false))
            .Where(static badge => badge.IsOwn || !badge.Design.IsHidden));

    private static IEnumerable<Collectible<SkinSet>> Skins() => OwnFirst(SkinManager.Instance.GetSkinSets()
        .Where(static skin => skin.SpriteId is not (0 or NeverListedSprite))
        .Select(static skin =>
            new Collectible<SkinSet>(skin,
                SkinManager.Instance.Owns(skin)
                    && ExpressionHelper.EvaluateForPlayer(skin.RequirementString ?? "")))
        .Where(static skin => skin.IsOwn || (skin.Design.Flags & Listed) == 0));

    private static IEnumerable<Collectible<T>> OwnFirst<T>(IEnumerable<Collectible<T>> all) =>
        all.OrderByDescending(static one => one.IsOwn);
}
