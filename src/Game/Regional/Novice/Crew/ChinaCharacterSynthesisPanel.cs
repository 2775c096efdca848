/*
 * Previews the crew member that a recipe makes from a veteran and a stack of fragments, and
 * carries the fusion out. The recipe is looked up from the shared league data by the fragments'
 * item id, and Refresh redraws when that data or the quantity changes. To fuse, the player picks a
 * veteran in the selection panel, which hands the choice to ConsumedCrewSelected; that sends the
 * request, and ApplyFusion removes the veteran once the reply has come.
 */
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Equipment;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Regional.Novice.Crew;

/// <summary>Shows who comes of a veteran and a stack of fragments, and makes them.</summary>
public sealed class ChinaCharacterSynthesisPanel : MenuPanel<OvItem>
{
    private readonly List<EquipmentSlot> slots = [];
    private SceneObject content = null!, noFusionText = null!, characterMenuCharacterSpritePanel = null!,
        characterMenuCharacterBadgePanel = null!;
    private Template characterBadgeTemplate = null!;
    private Text ItemDescText = null!, nameText = null!, characterMenuCharacterNameText = null!;
    private Image iconImage = null!;

    protected override OvItem Sample =>
        new OvMainItem
        {
            ItemDesignId = ItemManager.Instance.GetItemDesignsList()
                .Find(static design => design.ItemType == ItemType.RewardCharacterFragments)!.ItemDesignId,
            Quantity = 5,
        };

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

    /// <summary>The last recipe that takes these fragments.</summary>
    private ChinaCharacterCompositeDesign? _chinaCharacterCompositeDesign =>
        League.ChinaCharacterCompositeData?.CharacterCompositeDesigns.LastOrDefault(fusion =>
            fusion.FragmentItemDesignId == Subject.ItemDesignId);

    /// <summary>
    /// Without a recipe the lookup runs with id 0. Callers must be ready for null.
    /// </summary>
    private CharacterDesign? Newcomer =>
        CharacterManager.Instance.GetCharacterDesignByID(_chinaCharacterCompositeDesign?.NewCharacterDesignId ?? 0);

    public override void ShowMenu()
    {
        base.ShowMenu();
        // The recipes are kept by the manager, so they are requested only when missing. The watch
        // below picks them up when they arrive, which is why no callback is passed.
        if (League.ChinaCharacterCompositeData == null) League.DownLoadChinaCharacterCompositeData(null);
        Follow(() => (League.ChinaCharacterCompositeData, Subject.Quantity), _ => Refresh());
    }

    public void OpenMergeCrewSelection()
    {
        // Does nothing without a recipe or when the selection panel doesn't open.
        if (_chinaCharacterCompositeDesign is { } fusion && ChinaCrewMergeSelectionPanel.Open(fusion) is { } choice)
            choice.consumeAction = ConsumedCrewSelected;
    }

    public void OpenCharacterInfoPopupPanel()
    {
        if (Newcomer is { } design) CharacterInfoPopupPanel.Open(design);
    }

    private void Refresh()
    {
        content.Active = _chinaCharacterCompositeDesign != null;
        // The notice waits for the data, since a missing recipe means nothing before the recipes
        // are loaded.
        noFusionText.Active = League.ChinaCharacterCompositeData != null && _chinaCharacterCompositeDesign == null;
        if (_chinaCharacterCompositeDesign is not { } fusion || Newcomer is not { } newcomer) return;
        CharacterDesign? former = CharacterManager.Instance.GetCharacterDesignByID(fusion.OldCharacterDesignId);
        ItemDescText.Value = "40级{0}可晋升为1级{1}".Translate(former?.CharacterDesignName, newcomer.CharacterDesignName);
        iconImage.SetPicture(Subject.ItemDesign?.ImageSprite);
        // Too small a stack is shown in red: with 5 held and 10 needed, the 5 is red and the line
        // ends in 5/10.
        string held = Subject.Quantity < fusion.FragmentAmount ? $"<color=red>{Subject.Quantity}</color>" : $"{Subject.Quantity}";
        nameText.Value = $"{Subject.ItemDesign?.ItemDesignName}  {held}/{fusion.FragmentAmount}";
        characterMenuCharacterNameText.Value = newcomer.CharacterDesignName;
        CrewCards.ShowRarity(characterMenuCharacterBadgePanel, characterBadgeTemplate, newcomer.Rarity);
        OvCharacter beginner = CrewCards.Beginner(newcomer);
        // The figure is made only after its files have been fetched. The player may have closed
        // the panel by then, so the callback checks that it still exists.
        League.DownloadAssetFiles(AssetDownloadHelper.FilesOf(newcomer), () =>
        {
            if (this.Exists()) CrewCards.CreateFigure(characterMenuCharacterSpritePanel, beginner);
        });
        foreach (EquipmentSlot slot in slots) slot.ShowPlace(newcomer);
    }

    /// <summary>
    /// The recipe is looked up again here, when the veteran has been chosen, and must still be
    /// found.
    /// </summary>
    private void ConsumedCrewSelected(OvMainCharacter veteran) =>
        ActivityService.Instance.RequestChinaCharacterCompositeData(veteran.CharacterId,
            _chinaCharacterCompositeDesign!.CharacterCompositeDesignId,
            AlertController.WaitThen<CharacterComposite>(_ => ApplyFusion(veteran), message: "Please wait...".Translate()));

    /// <summary>What the server has done holds, whether the panel is still open or not.</summary>
    private void ApplyFusion(OvMainCharacter veteran)
    {
        CrewGrowing.Instance?.RemoveCrew(veteran);
        if (this.Exists()) CloseMenu();
    }
}
