/*
 * Sends the league's requests and files their replies into the manager's properties, from which
 * the panels read. RequestChinaLeagueInfo looks up the path by the type's number, and its local
 * functions lead the answer on: End sorts out failed requests, Take has TakeIn read the text, and
 * the callback hears the result. TakeIn picks the reply's class and one of two ways to keep it:
 * Hold stores it whole, even if it carries an error, while Apply changes what is held only when
 * the error code is 0. The state is therefore up to date before the callback runs.
 */
using System.Globalization;
using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.League;

/// <summary>What the league's services are asked, and what each reply changes.</summary>
public sealed partial class ChinaLeagueManager
{
    /// <summary>
    /// The position is the number of the ChinaLeagueDataType: 4 is JoinGame, 17 the brawl's
    /// GetUserInfo. Inserting or moving a path sends all the types behind it to the wrong service.
    /// </summary>
    private static readonly string[] services =
    [
        "/WebApi/MatchBaseService/GetMatchInfo", "/WebApi/LeagueService/GetUserInfo", "/WebApi/LeagueService/GetBattleArea",
        "/WebApi/LeagueService/BuyChallengePoint", "/WebApi/MatchBaseService/JoinGame", "/WebApi/LeagueService/GetBattleAchievementInfo",
        "/WebApi/LeagueService/GetBattleAchievementReward", "/WebApi/LeagueService/GetWinAchievementInfo",
        "/WebApi/LeagueService/GetWinAchievementReward", "/WebApi/LeagueService/GetLeagueStoreItems", "/WebApi/LeagueService/BuyLeagueItem",
        "/WebApi/LeagueService/LoginGetChallengePoint", "/WebApi/LeagueService/BuyElectricArc", "/WebApi/LeagueService/GetCurrencyInfo",
        "/WebApi/LeagueService/GetInRankTimeAchievementReward", "/WebApi/LeagueService/GetRank",
        "/WebApi/LeagueService/GetUserInfoByUserId", "/WebApi/BrawlService/GetUserInfo", "/WebApi/BrawlService/GetRank",
        "/WebApi/BrawlService/Reborn", "/WebApi/LeagueService/GetUserLeagueInfo", "/WebApi/BrawlService/GetScoreChangeRecord",
    ];

    /// <summary>Where the league's services are asked; empty for an unknown type.</summary>
    public static string PathOf(ChinaLeagueDataType type) =>
        (int)type is >= 0 and var number && number < services.Length ? services[number] : "";

    /// <summary>
    /// Fetches what the type names, or does it. An error is shown to the player; the callback hears whether all went well. It hears
    /// nothing of the daily gift, and of a game that doesn't exist.
    /// </summary>
    /// <param name="isautoClose">Hides the wait panel in the end.</param>
    public void RequestChinaLeagueInfo(ChinaLeagueDataType type, Action<bool>? del, string argument, bool isautoClose)
    {
        // For a type without a path nothing is sent and the callback isn't called; only the wait
        // panel goes away.
        if (PathOf(type).Length > 0) ActivityService.Instance.RequestChinaLeagueData(PathOf(type), argument, type, End);
        else if (isautoClose) AlertController.HideWaitPanel();

        // Runs when the request has ended. A successful answer that IsRead turns down is dropped
        // without a look at its text. The wait panel is hidden last, so one that the callback
        // opens itself is hidden too if isautoClose is set.
        void End(Outcome<string> ended)
        {
            if (!ended.Succeeded)
            {
                // Whoever has asked tells first what that means for the player.
                Fail();
                AlertController.ShowError(ended.Message);
            }
            else if (IsRead(type, argument)) Take(ended.Value);
            if (isautoClose) AlertController.HideWaitPanel();
        }

        // Success needs both a readable reply and error code 0. An unreadable one has no message
        // of its own and gets the general one.
        void Take(string text)
        {
            IRegionalReply? reply = TakeIn(type, argument, text);
            if (reply is { errorCode: 0 }) del?.Invoke(true);
            else Refuse(reply?.errorMessage ?? "An error has occurred.".Translate(),
                type != ChinaLeagueDataType.RequestChinaLeagueBrawlRebornInfo);
        }

        // Here the alert comes before the callback, the other way round than for a request that
        // failed in End. A refused new life isn't shown as an error.
        void Refuse(string message, bool isError)
        {
            AlertController.ShowAlert("Oops".Translate(), message, isError);
            Fail();
        }

        // Asks IsRead because End also comes here for types whose callback must hear nothing; the
        // player still sees the error message then.
        void Fail()
        {
            if (IsRead(type, argument)) del?.Invoke(false);
        }
    }

    /// <summary>
    /// Text that is no number becomes None. A number that no game has is cast all the same, so
    /// callers must compare with the games they know.
    /// </summary>
    private static ChinaLeagueGameType GameOf(string argument) =>
        int.TryParse(argument, CultureInfo.InvariantCulture, out int number) ? (ChinaLeagueGameType)number : ChinaLeagueGameType.None;

    /// <summary>
    /// Decides both whether an answer is read and whether the callback hears of it. Joining counts
    /// only if the argument is the number of the league game or the brawl.
    /// </summary>
    private static bool IsRead(ChinaLeagueDataType type, string argument) => type switch
    {
        ChinaLeagueDataType.RequestChinaLeagueLoginGetChallengePoint => false,
        ChinaLeagueDataType.RequestChinaLeagueJoinLeagueGame =>
            GameOf(argument) is ChinaLeagueGameType.LeagueGame or ChinaLeagueGameType.BrawlGame,
        _ => true,
    };

    /// <summary>Null for a reply that can't be read.</summary>
    private IRegionalReply? TakeIn(ChinaLeagueDataType type, string argument, string text) => type switch
    {
        ChinaLeagueDataType.ChinaLeagueMainData => Apply(Hold<ChinaLeagueMainData>(text, data => ChinaLeagueMainData = data), ListGames),
        ChinaLeagueDataType.RequestChinaLeagueMainInfo => Hold<ChinaLeagueMainInfo>(text, info => ChinaLeagueMainInfo = info),
        ChinaLeagueDataType.RequestChinaLeagueRankInfo => Hold<ChinaLeagueRankInfo>(text, info => ChinaLeagueRankInfo = info),
        ChinaLeagueDataType.RequestChinaLeagueBuyChallengePoint => Apply<ChinaLeagueMainUserInfo>(text, user =>
            ChinaLeagueMainInfo?.UserInfo = user),
        ChinaLeagueDataType.RequestChinaLeagueJoinLeagueGame when GameOf(argument) == ChinaLeagueGameType.BrawlGame =>
            Apply<ChinaLeagueBrawlJoinGameRelust>(text, JoinBrawl),
        ChinaLeagueDataType.RequestChinaLeagueJoinLeagueGame => Apply<ChinaLeagueBuyElectricArc>(text, JoinLeague),
        ChinaLeagueDataType.RequestChinaLeagueBattleAchievementInfo =>
            Hold<ChinaLeagueBattleAchievementInfo>(text, info => ChinaLeagueBattleAchievementInfo = info),
        ChinaLeagueDataType.RequestChinaLeagueBattleAchievementReward => Apply<ChinaLeagueBattleAchievementDesign>(text, TakeStage),
        ChinaLeagueDataType.RequestChinaLeagueWinAchievementInfo =>
            Hold<ChinaLeagueWinAchievementInfo>(text, info => ChinaLeagueWinAchievementInfo = info),
        ChinaLeagueDataType.RequestChinaLeagueWinAchievementReward => Apply<ChinaLeagueWinAchievementRewardResult>(text, TakeWins),
        ChinaLeagueDataType.RequestChinaLeagueShopInfo => Hold<ChinaLeagueShopInfo>(text, info => ChinaLeagueShopInfo = info),
        ChinaLeagueDataType.RequestChinaLeagueShopBuy => Apply<ChinaLeagueShopBuyResult>(text, TakePurchase),
        ChinaLeagueDataType.RequestChinaLeagueBuyElectricArc or ChinaLeagueDataType.RequestChinaLeagueGetCurrencyInfo =>
            Apply<ChinaLeagueBuyElectricArc>(text, purse => Fill(purse.ElectricArc, purse.StarDiamond)),
        ChinaLeagueDataType.RequestChinaLeagueInRankTimeReward => Apply<ChinaLeagueInRankTimeRecordReward>(text, reward =>
        {
            // Without a held ranking there is nothing to update, yet the callback still hears of
            // success.
            if (ChinaLeagueRankInfo is not { } ranks) return;
            ranks.InRankTimeRecord = reward.Info;
            // Counted down here because the reply is used only for the record; the ranking isn't
            // fetched again.
            ranks.InRankTimeRecordCount--;
        }),
        ChinaLeagueDataType.RequestChinaLeagueHonorRankInfo =>
            Hold<ChinaLeagueHonorRankInfo>(text, info => ChinaLeagueHonorRankInfo = info),
        ChinaLeagueDataType.RequestChinaLeagueHonorRankUserInfo =>
            Hold<ChinaLeagueMainInfo>(text, info => ChinaLeagueHonorRankUserInfo = info),
        ChinaLeagueDataType.RequestChinaLeagueBrawlUserInfo or ChinaLeagueDataType.RequestChinaLeagueBrawlRebornInfo =>
            Apply<ChinaLeagueBrawlUserInfo>(text, TakeFighter),
        ChinaLeagueDataType.RequestChinaLeagueBrawlRankInfo =>
            Hold<ChinaLeagueBrawlRankInfo>(text, info => ChinaLeagueBrawlRankInfo = info),
        ChinaLeagueDataType.RequestChinaLeagueUserInfo => Hold<ChinaLeagueUserInfo>(text, info => ChinaLeagueUserInfo = info),
        ChinaLeagueDataType.RequestChinaLeagueBrawlPointChangeRecordInfo =>
            Hold<ChinaLeagueBrawlPointChangeRecordInfo>(text, info => ChinaLeagueBrawlPointChangeRecordInfo = info),
        _ => null,
    };

    /// <summary>Takes the place of what was known, also when it tells only of an error.</summary>
    private static T? Hold<T>(string text, Action<T> hold) where T : OvJsonObject, IRegionalReply, new()
    {
        // An unreadable text gives null and leaves the earlier data in place.
        T? reply = OvJsonObject.Create<T>(text);
        // Stored before anybody looks at the error code, so whoever reads the property may find a
        // reply that tells only of an error.
        if (reply != null) hold(reply);
        return reply;
    }

    private static T? Apply<T>(string text, Action<T> apply) where T : OvJsonObject, IRegionalReply, new() =>
        Apply(OvJsonObject.Create<T>(text), apply);

    /// <summary>
    /// Returns the reply even when it wasn't applied, since Take still needs its error code and
    /// message. The main data comes here after Hold: it is stored in any case, but the games are
    /// listed only without an error.
    /// </summary>
    private static T? Apply<T>(T? reply, Action<T> apply) where T : class, IRegionalReply
    {
        if (reply is { errorCode: 0 }) apply(reply);
        return reply;
    }

    /// <summary>
    /// Swaps the first match inside the array itself, so everyone who holds that array sees the new
    /// entry. A missing list or no match changes nothing.
    /// </summary>
    private static void Replace<T>(T[]? list, Predicate<T> isIt, T other)
    {
        if (list != null && Array.FindIndex(list, isIt) is >= 0 and var place) list[place] = other;
    }

    private void ListGames(ChinaLeagueMainData data)
    {
        // Whoever is quick asks again before the first answer has come.
        chinaLeagueDataList.Clear();
        Add(data.LeagueSetting, ChinaLeagueGameType.LeagueGame);
        Add(data.BrawlSetting, ChinaLeagueGameType.BrawlGame);

        // A game without a setting is left out of the list. The type is set here, according to
        // which of the two settings the game came from.
        void Add(ChinaLeagueDataBase? game, ChinaLeagueGameType type)
        {
            if (game == null) return;
            game.GameType = type;
            chinaLeagueDataList.Add(game);
        }
    }

    /// <summary>
    /// Takes over new balances, not differences. Without a second argument the diamonds stay:
    /// Fill(30) sets the electric arc to 30 and nothing else. Before the main data has come, the
    /// balances are dropped.
    /// </summary>
    private void Fill(int electricArc, int? starDiamond = null)
    {
        if (ChinaLeagueMainData is not { } data) return;
        data.ElectricArc = electricArc;
        data.StarDiamond = starDiamond ?? data.StarDiamond;
    }

    private void JoinLeague(ChinaLeagueBuyElectricArc purse)
    {
        // Assigned only if the main data is held; otherwise this does nothing.
        ChinaLeagueMainData?.LeagueGameJoinState = 1;
        Fill(purse.ElectricArc);
    }

    private void JoinBrawl(ChinaLeagueBrawlJoinGameRelust joined)
    {
        // Replaces the fighter's data with that of the reply, which LeagueBrawlBattleCountPanel
        // reads for its count and score.
        ChinaLeagueBrawlUserInfo = joined.UserInfo;
        ChinaLeagueMainData?.BrawGameJoinState = 1;
        Fill(joined.ElectricArc);
    }

    /// <summary>Takes up the player's points, and what is left of the diamonds that a new life costs.</summary>
    private void TakeFighter(ChinaLeagueBrawlUserInfo info)
    {
        ChinaLeagueBrawlUserInfo = info;
        Fill(info.ElectricArc, info.StarDiamond);
    }

    private void TakeStage(ChinaLeagueBattleAchievementDesign stage)
    {
        // The same achievements may be held twice, on their own and inside the user info. Both
        // copies are updated, or else a panel that reads the other one would still show the old
        // stage. A copy that wasn't fetched is null and is passed over.
        ChinaLeagueBattleAchievementInfo?[] infos = [ChinaLeagueBattleAchievementInfo, ChinaLeagueUserInfo?.battleAchievementInfo];
        foreach (ChinaLeagueBattleAchievementInfo? info in infos)
            Replace(info?.InfoList, old => old.BattleAchievementId == stage.BattleAchievementId, stage);
    }

    /// <summary>
    /// Unlike a stage, a win isn't replaced: the reply brings only ids, so the state of the held
    /// entries is changed in place. Ids that a list doesn't contain are skipped, and both copies
    /// are gone through as in TakeStage.
    /// </summary>
    private void TakeWins(ChinaLeagueWinAchievementRewardResult result)
    {
        ChinaLeagueWinAchievementInfo?[] infos = [ChinaLeagueWinAchievementInfo, ChinaLeagueUserInfo?.winAchievementInfo];
        foreach (ChinaLeagueWinAchievementInfo? info in infos)
            foreach (int id in result.successIds)
                if (Array.Find(info?.InfoList ?? [], win => win.WinAchievementId == id) is { } win) win.State = LeagueAchievement.Taken;
    }

    private void TakePurchase(ChinaLeagueShopBuyResult bought)
    {
        // CurrencyQuantity is what is left of the currency paid with, not the price. It may go to
        // the diamonds only if that currency is the league's diamond item; otherwise null keeps
        // the held number.
        bool isPaidInDiamonds = bought.CurrencyItemDesignId == ChinaLeagueMainData?.LeagueSetting?.StarDiamondItemDesignId;
        Fill(bought.ElectricArc, isPaidInDiamonds ? bought.CurrencyQuantity : null);
        // The balances above are taken over even if no shop is held; only the shop's own lists
        // need it.
        if (ChinaLeagueShopInfo is not { } shop) return;
        if (bought.StoreItemInfo is { } good) Replace(shop.StoreItemList, old => old.StoreItemId == good.StoreItemId, good);
        // The shop keeps its own amount for each currency, apart from the balances in the main
        // data, so it has to be set as well.
        if (Array.Find(shop.CurrencyItemList, currency => currency.ItemDesignId == bought.CurrencyItemDesignId) is { } purse)
            purse.Quantity = bought.CurrencyQuantity;
    }
}
