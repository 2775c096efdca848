/*
 * Fills a shelf row with a set's preview, buy button, creator, name and number of purchases. Fill
 * does this once for each record, while Start goes on following what the player owns, so that a
 * purchase changes the owned panel and count without refilling the row.
 */
namespace Orvane.Game.Cosmetics.PlayerSkins;

/// <summary>A set of skins or stickers that another captain has made, on its shelf.</summary>
public sealed class ShopUGCSelection : ListRow<Skin>
{
    public SkinPreview preview = null!;
    public SkinOffer buyButton = null!;
    public SceneObject newMarker = null!, ownedPanel = null!;
    public Text creatorNameText = null!, skinSetNameText = null!, totalPurchasesText = null!, ownedText = null!;

    /// <summary>
    /// Counts the items aboard whose ModuleArgument is this record's skin, so other stickers of the
    /// same set aren't included.
    /// </summary>
    private int StickersOwned => My.Ship.GetAllItemsBySubType(ItemSubType.Sticker)
        .Where(item => item.ItemDesign!.ModuleArgument == Record.SkinId).Sum(static item => item.Quantity);

    private bool IsOwnedSticker => Record.SkinType == SkinType.Sticker && My.User.HasUnlockedSkin(Record.SkinSetId);

    /// <summary>
    /// Any link on the way to the name may be missing, and a blank name counts as missing too.
    /// </summary>
    internal static string CreatorOf(Skin skin) => "By: {0}".Translate(
        skin.SkinSet?.SkinSetMetadata?.CreatorUserName is { } name && !string.IsNullOrWhiteSpace(name)
            ? name : "Unknown Creator".Translate());

    protected override void Fill(Skin record)
    {
        SkinSet set = record.SkinSet!;
        preview.Show(record);
        buyButton.Show(record);
        creatorNameText.Value = CreatorOf(record);
        skinSetNameText.Value = set.SkinSetName ?? "";
        totalPurchasesText.Value = set.PurchaseCount.ToAmountString();
        ShowOwned();
    }

    protected override void Start() => Follow(() => (Record, IsOwnedSticker, StickersOwned), _ => ShowOwned(), interval: 0.2f);

    private void ShowOwned()
    {
        ownedPanel.Active = IsOwnedSticker;
        ownedText.Value = StickersOwned.ToAmountString();
        // New means updated since the player's previous login: a set updated on the 5th is marked
        // for somebody who was last here on the 3rd, unless it is a sticker set they own.
        newMarker.Active = !IsOwnedSticker && Record.SkinSet!.DateUpdated > My.User.PreviousLastLoginDate;
    }

    private void InfoButtonClicked() => UGCSelectionMenuPanel.Open(Record);
}
