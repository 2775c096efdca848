namespace Orvane.Game.Cosmetics.PlayerSkins;

/// <summary>Tells about a set that another captain has made.</summary>
public sealed class UGCSelectionMenuPanel : MenuPanel<Skin>
{
    public SkinPreview preview = null!;
    public SkinOffer buyButton = null!;
    public SceneObject previewButton = null!;
    public Text skinSetNameText = null!, creatorNameText = null!, designNameText = null!, descriptionText = null!;

    private int PageId => Subject.SkinSet?.SkinSetMetadata?.OriginalUGCSkinSetId ?? 0;

    protected override Skin Sample => SkinManager.Instance.GetSkinDesigns().Find(SkinSearch.IsMadeByPlayer)!;

    public override void ShowMenu()
    {
        base.ShowMenu();
        preview.Show(Subject);
        buyButton.Show(Subject);
        skinSetNameText.Value = Subject.SkinSet!.SkinSetName ?? "";
        creatorNameText.Value = ShopUGCSelection.CreatorOf(Subject);
        creatorNameText.Object.Active = Edition.Current.NamesCreators;
        previewButton.Active = Edition.Current.NamesCreators && PageId != 0 && WebPages.Has(WebPage.SkinSet);
        designNameText.Value = Subject.SkinType == SkinType.Sticker ? "Sticker".Translate() : Subject.RoomDesign?.RoomName ?? "";
        descriptionText.Value = Subject.SkinSet.SkinSetDescription ?? "";
    }

    private void PreviewSelection() => WebPages.Open($"{WebPages.AddressOf(WebPage.SkinSet)}?ugcSkinSetId={PageId}");
}
