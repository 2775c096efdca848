using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.LiveOps.Pass;

/// <summary>The pass of an activity: what experience brings to everybody, and to those who have paid.</summary>
public abstract class ActivityPassPanel : Component
{
    private const string Free = "0", Paid = "1";

    private ScrollList progressItemContainer = null!;
    private Text levelText = null!, nextlvText = null!, barText = null!, experienceText = null!, priceText = null!;
    private Image progressBar = null!;
    private SceneObject buyButton = null!, ownedText = null!;

    /// <summary>The levels of both kinds.</summary>
    protected abstract IEnumerable<ActivityPassLevel> Levels { get; }

    protected abstract ThemeUserInfo? Player { get; }

    /// <summary>When the activity is over; null where the pass is a present, which nobody waits for.</summary>
    protected virtual DateTime? End => null;

    /// <summary>The ids of what the player has got.</summary>
    protected abstract IReadOnlyCollection<string> TakenIds { get; }

    protected abstract bool Sells(OvPromotionDesign offer);
    protected abstract void TakeReward(string? id);

    /// <summary>What sells the paid rewards; null when the player can't buy it.</summary>
    private OvPromotionDesign? vipPromotionDesign => PromotionManager.Instance.GetAllValidPromotions().Find(Sells);

    public void OnClickPurchaseThemeVIP()
    {
        if (vipPromotionDesign is { } offer) Till.Buy(offer.ProductKey, offer, bought =>
        {
            if (!bought.Succeeded) return;
            Player?.VipType = 1;
            if (this.Exists()) UpdateMainUI();
        });
    }

    protected override void Start()
    {
        Follow(() => (TakenIds.Count, Player), _ => UpdateMainUI());
        Follow(() => Till.LabelOf(vipPromotionDesign, End), label => priceText.Value = label, 1);
    }

    private void UpdateMainUI()
    {
        PassLevel[] levels = [.. ReadLevels()];
        int most = (Player?.MaxExp).ToNumber();
        int exp = Math.Min(Player?.Exp ?? 0, most);
        // The last level opens its rewards, and counts no further.
        int passed = Math.Min(levels.TakeWhile(level => exp >= level.Exp).Count(), levels.Length - 1);
        levelText.Value = $"{passed}";
        barText.Value = $"{exp}/{most}";
        experienceText.Value = "总经验 <color=white>{0}/{1}</color>".Translate(exp, most);
        progressBar.FillAmount = Ratio.Of(exp, most);
        nextlvText.Value = levels.ElementAtOrDefault(passed) is { } next && next.Exp > exp
            ? "离下一级奖励还差 <color=white>{0}</color> 经验".Translate(next.Exp - exp) : "";
        buyButton.Active = Player?.VipType != 1 && vipPromotionDesign != null;
        ownedText.Active = Player?.VipType == 1;
        progressItemContainer.Show(levels);
    }

    private IEnumerable<PassLevel> ReadLevels()
    {
        ActivityPassLevel[] paid = LaneOf(Paid);
        return LaneOf(Free)
            .Select((level, place) =>
                new PassLevel(level.GetReqExp, RewardOf(level),
                    paid.ElementAtOrDefault(place) is { } other ? RewardOf(other) : null));
    }

    private PassReward RewardOf(ActivityPassLevel level)
    {
        bool isOpen = Player is { } player && player.Exp >= level.GetReqExp && (level.VipType == Free || player.VipType == 1);
        return new(level.Rewards.FirstOrDefault(), isOpen, TakenIds.Contains(level.Id ?? ""), () => TakeReward(level.Id));
    }

    private ActivityPassLevel[] LaneOf(string kind) =>
        [.. Levels.Where(level => level.VipType == kind).OrderBy(static level => level.GetReqExp)];
}
