/*
 * Checks the server's rules for offers that open by themselves, and the keys that record which
 * popups a player has had. Both are fetched or sent through ActivityManager, and the answers are
 * read from what it holds once the game has settled. Offered moves the clock on after each
 * download, so successive calls see successive days.
 */
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Popups;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Regional.LiveOps;

public sealed class GiftRuleTests
{
    [Fact]
    public void The_server_says_which_offers_open_by_themselves_and_remembers_which_the_player_has_seen()
    {
        using RestartingServer server = new(isRegional: true);
        HomeVisit visit = new(server: server);
        visit.Do(static () =>
        {
            ActivityManager.Instance.DownloadGiftPopupData(null);
            ActivityManager.Instance.RequestAddUserPopupKey("firstBattleFailure2", null);
        });
        visit.Game.Settle();
        Assert.All(visit.Ask(static () => ActivityManager.Instance.giftPopUpConfigData!.giftRuleList), rule =>
            Assert.True(visit.Ask(() => ActivityManager.Instance.IsHaveGiftPackageCombination(rule.giftPromotionDesignList))));
        string[] days = [.. Enumerable.Range(0, 3).Select(_ => Offered())];
        // Three days bring three different sets, and the fourth call brings the first again: the
        // offers go round in threes. The tuple is evaluated from left to right, so Offered runs
        // after the days were counted.
        Assert.Equal((3, days[0]), (days.Distinct().Count(), Offered()));
        Assert.Equal((false, true), (Has(ActivityManager.firstBattleFailureKey), Has("firstBattleFailure2")));
        // The window has three places.
        GiftPromotionDesign none = new() { idList = [999] };
        // One known id in a place is enough, even behind an unknown one. As third place this
        // counts; as fourth it is ignored.
        GiftPromotionDesign first = new() { idList = [999, 67] };
        Assert.Equal((true, false),
            (visit.Ask(() => ActivityManager.Instance.IsHaveGiftPackageCombination([none, none, first])),
                visit.Ask(() => ActivityManager.Instance.IsHaveGiftPackageCombination([none, none, none, first]))));
        // One for larger ships is shown, too.
        Assert.True(visit.Ask(static () => ActivityManager.Instance.IsHaveGiftPackageCombination([new() { idList = [66] }])));

        string Offered()
        {
            visit.Do(static () => ActivityManager.Instance.DownloadGiftPopupData(null));
            visit.Game.Settle();
            visit.Player.Clock.Move(TimeSpan.FromDays(1));
            return visit.Ask(static () => string.Join(' ', ActivityManager.Instance.giftPopUpConfigData!.giftRuleList
                .SelectMany(static rule => rule.giftPromotionDesignList).SelectMany(static place => place.idList)));
        }

        bool Has(string key) => visit.Ask(() => ActivityManager.Instance.isHaveGiftPopupKey(key));
    }
}
