/*
 * Shows the bank: the balance, the reward shop, VIP level, membership and a list of packs and
 * offers. Start binds each part to the value it depends on, so the panel changes while it is open,
 * and ShowMenu does what belongs to each visit, such as warnings. Shelves builds the list from the
 * packs and the currently valid promotions; both the display and TurnToReady use it, so they agree
 * on order and rows.
 */
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store.Offers;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store.Bank;

/// <summary>Sells ridudiv, offers and memberships.</summary>
public sealed partial class BankMenuPanel : MenuPanel
{
    /// <summary>
    /// The order here is the order of the shelves on screen. The headings are keys, translated when
    /// Shelves builds the parts.
    /// </summary>
    private static readonly (string Heading, PromotionType Type)[] shelves =
        [("Daily Deals", PromotionType.DailyDealOffer), ("Value Offers", PromotionType.ValueOffer),
            ("Special Offers", PromotionType.Offer)];

    private Text bankMenuBalanceText = null!, rewardStoreButtonText = null!, vipNameText = null!, memberText = null!, freeText = null!;
    private Image bankMenuBalanceIcon = null!, vipIcon = null!;
    private SceneObject rewardStoreButton = null!, vipButton = null!, freePanel = null!,
        BankMenuQQLoginButton = null!;
    private Button memberButton = null!;
    private ScrollList offerList = null!;

    public override void ShowMenu()
    {
        base.ShowMenu();
        GameHooks.Current.ReportStep(BuriedPointEnum.InBankPanel);
        SettingsManager.Instance.AskForNewDay();
        GiftRules.GreetAtBank();
        // The two warnings come one after the other: on a debug server the one about the
        // subscription waits until the first is closed.
        if (SettingsManager.Instance.settings.IsDebug)
            AlertController.ShowAlert($"<color=red>{"WARNING!".Translate()}</color>",
                "You are currently on a pre-release environment. Making purchases here will not be transferred to your live account!"
                    .Translate(), closeAction: WarnOfProblem);
        else WarnOfProblem();
    }

    public void ShowRewardStore() => TournamentRewardShopMenuPanel.Open();
    public void VipButtonClicked() => VipInfoPopupPanel.Open();
    public void ShowSubscriptionInfoPanel() => SubscriptionInfoPanel.Open();
    public void QQLogin() => QQPayment.QQLogin();
    public void SupportCreator() => CreatorSupportPanel.Open();

    protected override void Start()
    {
        bankMenuBalanceIcon.SetPicture(RewardExtensions.RidudivSign);
        Follow(static () => My.Purse.Ridudiv,
            ridudiv => bankMenuBalanceText.Value = ridudiv.ToWholeString());
        Follow(static () => My.User.Points, points =>
        {
            // Whoever has spent them all still finds the way to the shop.
            rewardStoreButton.Active = My.User.TotalPoints > 0 && My.Place.Offers.Advertises;
            rewardStoreButtonText.Value = points.ToWholeString();
        });
        Follow(static () => PromotionManager.Instance.GetCurrentVipLevel(), level =>
        {
            // Without a VIP level the button is hidden, and the icon and name are emptied.
            vipButton.Active = level != null;
            vipIcon.SetPicture(level?.IconSprite);
            vipNameText.Value = level?.Title ?? "";
        }, 1);
        Follow(static () => My.User.IsVIP, isMember =>
        {
            memberText.Value = isMember ? "Subscribed".Translate() : $"{"Membership".Translate()} {Till.PriceOf(Purchases.Membership)}";
            // Members can't press it, so a running membership isn't bought a second time from
            // here.
            memberButton.Interactable = !isMember;
        });
        memberButton.Object.Active = My.Place.Offers.Advertises;
        freePanel.Active = !Till.TakesMoney;
        Follow(static () => TillHours.Held(My.User, My.Now), held =>
            freeText.Value = "This till takes no money. It holds {0} Ridudiv, and time adds {1} a day.".Translate(held, TillHours.FillsInDay), 1);
        Follow(static () => QQPayment.NeedsLogin, needsLogin =>
        {
            // The login button and the list take turns: no offers are shown until the login is
            // done.
            BankMenuQQLoginButton.Active = needsLogin;
            offerList.Object.Active = !needsLogin;
        });
        // An offer may end or come back, and what somebody has bought may be gone.
        Follow(static () =>
            string.Join(' ',
                Shelves.SelectMany(static shelf => shelf.Records)
                    .Select(static offer => $"{offer.ProductId}:{offer.Promotion?.PromotionDesignId}")),
            _ => offerList.Show(Shelves), 1);
        // Called from Start and not from the update above, so a change in the offers doesn't
        // scroll the list away from the player.
        TurnToReady();
    }

    /// <summary>Most offers wait for the till. One that can be had at once isn't to be looked for below them.</summary>
    private void TurnToReady()
    {
        // Counts rows as the list lays them out, a heading and then its cards. If the first shelf
        // has 6 packs that all wait, row becomes 7, which is the heading of the next shelf.
        int row = 0;
        foreach (IReadOnlyList<BankOffer> offers in Shelves.Select(static shelf => shelf.Records).Where(static offers => offers.Count > 0))
        {
            // One offer that isn't waiting is enough. The list then jumps to the heading of its
            // shelf, not to the card itself; if all wait, it stays where it is.
            if (offers.Any(static offer => !Till.IsWaiting(offer.ProductId, offer.Promotion)))
            {
                offerList.JumpTo(row);
                return;
            }
            // The 1 is for the heading. Empty shelves were filtered out before and add no row.
            row += 1 + offers.Count;
        }
    }

    /// <summary>
    /// Worked out anew each time it is read, so the offers, the membership and the order are those
    /// of that moment.
    /// </summary>
    private static IEnumerable<ListPart<BankOffer>> Shelves
    {
        get
        {
            // Where nothing is advertised there are no promotions, but the packs are still listed,
            // each without an offer.
            List<OvPromotionDesign> valid = My.Place.Offers.Advertises ? PromotionManager.Instance.GetAllValidPromotions() : [];
            // A pack takes the first valid promotion with its product key, or null when there is
            // none.
            ListPart<BankOffer> packs = new("Ridudiv".Translate(), [.. RidudivPacks.All.Select(pack =>
                new BankOffer(pack.ProductId, valid.Find(offer => offer.ProductKey == pack.ProductId)))]);
            // Members see the offers first.
            bool isMember = My.User.IsVIP;
            if (!isMember) yield return packs;
            // Cards follow the order of OfOffers, then that of the valid promotions. An offer
            // whose PackId isn't in OfOffers gets no card on these shelves. A shelf without offers
            // is still returned, with an empty list.
            foreach ((string heading, PromotionType type) in shelves)
                yield return new(heading.Translate(), [.. RidudivPacks.OfOffers.SelectMany(pack => valid
                    .Where(offer => offer.PromotionType == type && offer.PackId == pack).Select(offer => new BankOffer(pack, offer)))]);
            if (isMember) yield return packs;
        }
    }

    /// <summary>A membership that can't be paid for any more ends without the player knowing why.</summary>
    private static void WarnOfProblem()
    {
        // The grace period is checked first, so yellow wins if both flags are set. With neither,
        // color stays null and no alert appears.
        string? color = My.User.SubscriptionOnGracePeriod ? "yellow" : My.User.SubscriptionOnHold ? "red" : null;
        if (color != null)
            AlertController.ShowAlert($"<color={color}>{"Subscription Issue".Translate()}</color>",
                "There is a problem with your subscription. Please go to the subscription settings in the app store to fix your payment method.".Translate());
    }
}
