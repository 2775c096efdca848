/*
 * Shows the live activities of a new player's first week as tabs, and closes when that week ends.
 * ShowMenu builds the tabs from the tables that NoviceActivityManager has downloaded, and pages
 * tells which panel, state request and background belong to each. Start runs the countdown and the
 * closing, both from TimeLeft.
 */
using System.Collections.Frozen;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Windows;

namespace Orvane.Game.Regional.Novice.Week;

/// <summary>The window of the first seven days.</summary>
public sealed class NoviceActivityAllPanel : ActivityWindow
{
    private const int Days = 7;

    /// <summary>
    /// An activity needs an entry here to get a tab. The free gift and the exchange also pass a
    /// check of whether their state is already known.
    /// </summary>
    private static readonly FrozenDictionary<ActivityID, ActivityPage> pages = new Dictionary<ActivityID, ActivityPage>
    {
        [ActivityID.NoviceTripleRecharge] = new(nameof(NovicePanelTripleRecharge),
            static done => Week.RequestNoviceTripleRechargeInfo(done), Background: "novice/bg1"),
        [ActivityID.NoviceTask] = new(nameof(NovicePanelTask), static done => Week.RequestNoviceTaskInfo(done), Background: "novice/bg2"),
        [ActivityID.NovicePasses] = new(nameof(NovicePanelPasses), static done => Week.RequestNovicePassesInfo(done),
            Background: "novice/bg3"),
        [ActivityID.NoviceSpecialOfferPack] = new(nameof(NovicePanelSpecialOfferPack),
            static done => Week.RequestNoviceSpecialOfferPackInfo(done), Background: "novice/bg4"),
        [ActivityID.NoviceFreeGift] = new(nameof(NovicePanelFreeGift), static done => Week.RequestNoviceFreeGiftInfo(done),
            static () => Week.GetNoviceFreeGiftInfo != null, Background: "novice/bg5"),
        [ActivityID.NoviceChargeTotal] = new(nameof(NovicePanelChargeTotal),
            static done => Week.RequestNoviceChargeTotalInfo(done), Background: "novice/bg6"),
        [ActivityID.NoviceExchange] = new(nameof(NovicePanelExchange), static done => Week.RequestNoviceExchangeInfo(done),
            static () => Week.GetNoviceExchangeInfo != null, Background: "novice/bg7"),
    }.ToFrozenDictionary();

    private Text timerCD = null!;

    protected override ChinaActivityType Kind => ChinaActivityType.NovicePanel;
    protected override IReadOnlyDictionary<ActivityID, ActivityPage> Pages => pages;

    private static NoviceActivityManager Week => NoviceActivityManager.Instance;

    /// <summary>
    /// Counts from midnight of the day the account was made, not from the hour: one made at 18:00
    /// has 6 days and 6 hours. Negative once the week is over.
    /// </summary>
    private static TimeSpan TimeLeft => My.User.CreationDate.Date.AddDays(Days) - My.Now;

    public override void ShowMenu()
    {
        base.ShowMenu();
        // Live activities without a page are left out, since there would be no panel to show for
        // them.
        ShowTabs([.. Week.getNoviceProfileDic.Values.Where(static activity => pages.ContainsKey((ActivityID)activity.activityId))
            .OrderBy(static activity => activity.orderIndex)]);
    }

    public void ShowHelpPanel()
    {
        if (Shown != null) NoviceHelpPanel.Open((ActivityID)Shown.activityId);
    }

    protected override void Start()
    {
        base.Start();
        // Cut to whole seconds, so the watched value changes once a second and not with each
        // fraction.
        Follow(static () => (int)TimeLeft.TotalSeconds, left => timerCD.Value = UtilCS.ConvertTimeToString(TimeSpan.FromSeconds(left)));
        // Remembers whether the week was still running at the start. Only its end closes the
        // window; one opened afterwards stays open.
        bool wasOn = TimeLeft > TimeSpan.Zero;
        Follow(static () => TimeLeft > TimeSpan.Zero, isOn =>
        {
            if (wasOn && !isOn) HandleClose();
        });
    }
}
