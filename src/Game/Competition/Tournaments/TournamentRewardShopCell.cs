/*
 * Draws one prize of the reward shop and takes it through its purchase. Fill sets up what depends
 * on the record alone and ends with UpdateUI, which Start runs again whenever the claim,
 * availability, price, means or running errand change. A purchase passes from PurchaseRewardItem
 * through the confirming panel to Buy, then through the payment to Purchase. Each step hands on
 * the prize chosen at the click instead of reading Record again.
 */
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Store;
using Orvane.Game.Store.Offers;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Competition.Tournaments;

/// <summary>A prize, what it costs, and whether the player can have it.</summary>
public sealed class TournamentRewardShopCell : ListRow<RewardDesign>
{
    private const float Faded = 0.5f;
    private const int LargeFigure = 4, SmallFigure = 2, LargeIcon = 64, SmallIcon = 48;

    private Text title = null!, buyButtonText = null!, limitedText = null!;
    private Image iconImage = null!;
    private SceneObject contentContainer = null!;
    private Button cardButton = null!, buyButton = null!;
    /// <summary>
    /// The background the cell came with, used for records without one of their own.
    /// </summary>
    private Sprite? ownGround;

    private bool IsBuying => Errand.IsAbout(Record);
    private bool CanPay => My.User.Points >= Record.OwnPrice;

    protected override void Awake()
    {
        base.Awake();
        // Read before Fill can put another sprite in its place.
        ownGround = Object.Get<Image>()!.Sprite;
    }

    /// <summary>
    /// The tuple holds each value that UpdateUI reads. A new value used there has to be added here
    /// as well, or the cell won't follow its changes.
    /// </summary>
    protected override void Start() => Follow(() => (Record.HasClaimed, Record.IsAbleToPurchase, Record.IsAvailable,
        Record.DaysUntilAvailable, Record.OwnPriceText, CanPay, IsBuying), _ => UpdateUI(), 0.2f);

    /// <summary>Large prizes have large cells. Crew and rooms are shown as they will stand aboard.</summary>
    protected override void Fill(RewardDesign record)
    {
        bool isLarge = record.Grids == 4;
        // Four grids make a cell two wide and two high, two grids make it two wide and one high,
        // and any other number makes a single square.
        Object.GetOrAdd<LayoutElement>().Flexible = record.Grids switch { 4 => new(2, 2), 2 => new(2, 1), _ => Vector2.One };
        Object.Get<Image>()!.Sprite = record.BackgroundSpriteId == 0
            ? ownGround : SpriteManager.Instance.GetSpriteById(record.BackgroundSpriteId)?.EngineSprite;
        title.Value = record.RewardName;
        // Only the first prize of the string is pictured, though Buy checks them all.
        OvResourceGroup? prize = OvResourceGroup.ParseRewardStrings(record.ArgumentString).FirstOrDefault();
        CharacterDesign? member = prize?.resourceType == CurrencyType.Character
            ? CharacterManager.Instance.GetCharacterDesignByID(prize.resourceId) : null;
        RoomDesign? room = prize?.resourceType == CurrencyType.Room ? RoomManager.Instance.GetRoomDesignById(prize.resourceId) : null;
        // The icon and the container exclude each other: a crew member or room whose design is
        // found stands in the container, and everything else, including a design that isn't found,
        // falls back to the icon.
        iconImage.Object.Active = member == null && room == null;
        iconImage.Box.Extent = new(isLarge ? LargeIcon : SmallIcon);
        iconImage.SetPicture(prize?.GetProfileSpriteForReward() ?? SpriteManager.GetSpriteByKey("AmmoRecycleBoxIcon"));
        contentContainer.Active = !iconImage.Object.Active;
        if (member != null)
            CrewCards.CreateFigure(contentContainer,
                CrewCards.Beginner(member)).Figure!.Box.Scale = new(isLarge ? LargeFigure : SmallFigure);
        if (room != null)
            RoomManager.Instance.CreateRoomTemplate(room, My.Ship, isUI: true).PlaceIn(contentContainer);
        UpdateUI();
    }

    private void UpdateUI()
    {
        // The first reason that applies wins: claimed, then limited, then unavailable, with the
        // days added if they are known. An empty status means nothing stands in the way, and the
        // card isn't faded.
        string status = Record.HasClaimed ? "Already Claimed".Translate() : !Record.IsAbleToPurchase ? "Limited".Translate()
            : Record.IsAvailable ? ""
            : "Unavailable".Translate() + (Record.DaysUntilAvailable is { } days ? $"\n{"In {0:# day|# days}".Translate(days)}" : "");
        buyButtonText.Value = Record.OwnPriceText;
        buyButtonText.Color = PriceColor.Of(CanPay);
        limitedText.Value = status;
        cardButton.Object.Alpha = status.Length > 0 ? Faded : 1;
        // A claimed prize stays clickable because PurchaseRewardItem answers the click with an
        // explanation. Too few points only change the colour of the price.
        cardButton.Interactable = buyButton.Interactable = !IsBuying && (Record.HasClaimed || Record.IsAbleToPurchase);
    }

    private void PurchaseRewardItem()
    {
        // Kept in a local, since the row may hold another record by the time the player confirms.
        RewardDesign prize = Record;
        if (Record.HasClaimed)
            AlertController.ShowAlert("Already Claimed".Translate(),
                "This tournament prize has already been claimed.".Translate(), isError: true);
        else if (DoveStoreItemPurchaseMenuPanel.Open(prize) is { } question) question.purchaseAction = () => Buy(prize);
    }

    private void Buy(RewardDesign prize)
    {
        // One part that MayHave turns down stops the purchase before any payment is raised.
        // Purchase is handed over as the step that follows the payment.
        if (OvResourceGroup.ParseRewardStrings(prize.ArgumentString).All(MerchantDeal.MayHave))
            PaymentHelper.Instance.Raise(this, new OvResourceGroup(CurrencyType.Points, prize.OwnPrice), () => Purchase(prize));
    }

    private void Purchase(RewardDesign prize) =>
        RewardManager.Instance.PurchaseRewardDesign(prize, this.WhileHere<(bool HasItems, bool HasCrew, bool HasRooms)>(static ended =>
        {
            if (ended.Error is { } error) AlertController.ShowAlert("Oops".Translate() + ":", error.Message, isError: true);
            else SoundManager.Instance.PlaySound("ridudiv.ogg");
        }));
}
