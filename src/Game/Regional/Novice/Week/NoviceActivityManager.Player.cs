/*
 * Fetches the player's state in each activity and sends off what they take or buy. Fetch and Take
 * both end in Keep, which stores the new state by its type and then runs the activity's merge
 * method. The merges copy states, dates and remaining numbers into the rows of the downloaded
 * tables, where the cells read them. A table must therefore be there before its state arrives,
 * because rows that are not found are skipped.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.Novice.Week.Tables;

namespace Orvane.Game.Regional.Novice.Week;

/// <summary>
/// How the player stands in the activities. What they take or buy answers
/// with the new state, which is then a new record: views follow it.
/// </summary>
public sealed partial class NoviceActivityManager
{
    /// <summary>Each state is null until it has been fetched.</summary>
    public NoviceTripleRechargeInfo? GetNoviceTripleRechargeInfo => Known<NoviceTripleRechargeInfo>();
    public NoviceTaskInfo? GetNoviceTaskInfo => Known<NoviceTaskInfo>();
    public NovicePassesInfo? GetNovicePassesInfo => Known<NovicePassesInfo>();
    public NoviceSpecialOfferPackInfo? GetNoviceSpecialOfferPackInfo => Known<NoviceSpecialOfferPackInfo>();
    public NoviceFreeGiftInfo? GetNoviceFreeGiftInfo => Known<NoviceFreeGiftInfo>();
    public NoviceChargeTotalInfo? GetNoviceChargeTotalInfo => Known<NoviceChargeTotalInfo>();
    public NoviceExchangeInfo? GetNoviceExchangeInfo => Known<NoviceExchangeInfo>();

    /// <summary>What tasks have brought: experience for the pass, and coins for the shop.</summary>
    public NoviceUserInfo? GetNoviceUserInfo { get; private set; }

    /// <summary>Each request tells the player of an error itself; the callback hears whether the new state is there.</summary>
    public void RequestNoviceTripleRechargeInfo(Action<bool>? done) =>
        Fetch<NoviceTripleRechargeInfo>("/php/register7/Reg7Triple-GetInfo.php", null, done);
    /// <summary>
    /// Passes a merge method, unlike the triple recharge, whose state is only stored and not copied
    /// into its table.
    /// </summary>
    public void RequestNoviceTaskInfo(Action<bool>? done) =>
        Fetch<NoviceTaskInfo>("/php/register7/Reg7Task-GetInfo.php", UpdateNoviceTaskInfoData, done);
    public void RequestNovicePassesInfo(Action<bool>? done) =>
        Fetch<NovicePassesInfo>("/php/register7/Reg7BaoDian-GetInfo.php", UpdateNovicePassesInfoData, done);
    public void RequestNoviceSpecialOfferPackInfo(Action<bool>? done) =>
        Fetch<NoviceSpecialOfferPackInfo>("/php/register7/Reg7SpecialOfferPack-GetInfo.php", UpdateNoviceSpecialOfferPackInfoData, done);
    public void RequestNoviceFreeGiftInfo(Action<bool>? done) =>
        Fetch<NoviceFreeGiftInfo>("/php/register7/Reg7ZeroGift-GetInfo.php", UpdateNoviceFreeGiftInfoData, done);
    public void RequestNoviceChargeTotalInfo(Action<bool>? done) =>
        Fetch<NoviceChargeTotalInfo>("/php/register7/Reg7PurchaseTotal-GetInfo.php", UpdateNoviceChargeTotalInfoData, done);
    public void RequestNoviceExchangeInfo(Action<bool>? done) =>
        Fetch<NoviceExchangeInfo>("/php/register7/Reg7Shop-GetInfo.php", UpdateNoviceExchangeInfoData, done);

    /// <summary>Rewards and purchases go by the ids of their rows.</summary>
    public void NoviceTripleRechargeReceive(string? designId) =>
        Take<NoviceTripleRechargeInfo>("/php/register7/Reg7Triple-Reward.php", designId, null);
    /// <summary>
    /// The callback runs only after a success and after the merge, so it already finds the new task
    /// states and GetNoviceUserInfo.
    /// </summary>
    public void NoviceTaskReceive(string? designId, Action taken) =>
        Take<NoviceTaskInfo>("/php/register7/Reg7Task-Reward.php", designId, info =>
        {
            UpdateNoviceTaskInfoData(info);
            taken();
        });
    public void NovicePassesReceive(string? designId) =>
        Take<NovicePassesInfo>("/php/register7/Reg7BaoDian-Reward.php", designId, UpdateNovicePassesInfoData);
    public void NoviceSpecialOfferPackReceive(string? designId) =>
        Take<NoviceSpecialOfferPackInfo>("/php/register7/Reg7SpecialOfferPack-Buy.php", designId, UpdateNoviceSpecialOfferPackInfoData);
    public void NoviceFreeGiftReceive(string? designId) =>
        Take<NoviceFreeGiftInfo>("/php/register7/Reg7ZeroGift-Buy.php", designId, UpdateNoviceFreeGiftInfoData);
    /// <summary>
    /// Does not hold the player up while the server answers. Take then shows a failure itself.
    /// </summary>
    public void NoviceExchangeReceive(string? designId) =>
        Take<NoviceExchangeInfo>("/php/register7/Reg7Shop-Buy.php", designId, UpdateNoviceExchangeInfoData, waits: false);

    /// <summary>Takes all rewards that can be had.</summary>
    public void NoviceChargeTotalReceive() =>
        Take<NoviceChargeTotalInfo>("/php/register7/Reg7PurchaseTotal-Reward.php", null, UpdateNoviceChargeTotalInfoData);

    /// <summary>The day on which the account was made is the first. It goes on after the seventh.</summary>
    public int GetNoviceDay() => (My.Now.Date - My.User.CreationDate.Date).Days + 1;

    /// <summary>
    /// A missing message or status counts as no tasks, and an id without a row is passed over.
    /// </summary>
    private void UpdateNoviceTaskInfoData(NoviceTaskInfo info)
    {
        foreach ((string id, NoviceTaskInfoDesign task) in info.Msg?.status ?? [])
            GetNoviceTaskItemById(id)?.Update(task.ProgressValue, task.state);
        // Replaced as a whole, and null if the answer has no message. Tasks, passes and the
        // exchange all write it, so the last answer counts.
        GetNoviceUserInfo = info.Msg?.Info;
    }

    private void UpdateNovicePassesInfoData(NovicePassesInfo info) => GetNoviceUserInfo = info.Msg?.Info;

    private void UpdateNoviceSpecialOfferPackInfoData(NoviceSpecialOfferPackInfo info)
    {
        // The answer has numbers for ids while the table's keys are strings, hence Format: 12
        // looks up "12". Its invariant culture keeps the player's language out of the key.
        foreach (SpecialOfferPack pack in info.Msg?.rewarded ?? [])
            GetNoviceSpecialOfferPackById(Format(pack.Reg7SpecialOfferPackDesignID))?.state = pack.state;
    }

    private void UpdateNoviceFreeGiftInfoData(NoviceFreeGiftInfo info)
    {
        // Goes by the id inside each gift; the keys of the dictionary are not used.
        foreach (FreeGiftPack gift in info.Msg?.rewarded?.Values ?? Enumerable.Empty<FreeGiftPack>())
            GetNoviceFreeGiftItemById(Format(gift.Reg7ZeroGiftDesignID))?.purchasedDate = gift.purchasedDate;
    }

    private void UpdateNoviceChargeTotalInfoData(NoviceChargeTotalInfo info)
    {
        // Here the dictionary's keys are the row ids, so they are looked up as they are.
        foreach ((string id, NoviceChargeTotalInfoDesign tier) in info.Msg?.rewarded ?? [])
            GetNoviceChargeTotalItemById(id)?.state = tier.state;
    }

    private void UpdateNoviceExchangeInfoData(NoviceExchangeInfo info)
    {
        // Overwrites the table's number with the server's, so the cell's remaining count follows
        // each exchange.
        foreach ((string id, NoviceExchangeInfoDesign ware) in info.Msg?.rewarded ?? [])
            GetNoviceExchangeItemById(id)?.LimitNum = ware.LimitNum;
        GetNoviceUserInfo = info.Msg?.Info;
    }

    /// <summary>
    /// The compiler fills request with the calling method's name, such as RequestNoviceTaskInfo,
    /// and it goes on to the service. Renaming that method, or calling through another one, changes
    /// what is passed.
    /// </summary>
    private void Fetch<T>(string path, Action<T>? merge, Action<bool>? done,
        [CallerMemberName] string request = "") where T : OvJsonObject, new() =>
        ActivityManager.Fetch<T>(ended => ActivityService.Instance.RequestNoviceInfo(path, request, ended),
            state => Keep(state, merge), done);

    /// <param name="waits">The player can do nothing else meanwhile.</param>
    private void Take<T>(string path, string? designId, Action<T>? merge, bool waits = true,
        [CallerMemberName] string request = "") where T : OvJsonObject, new()
    {
        // Both ways lead to KeepAll on success. With waits, WaitThen handles the reply; without
        // it, the lambda must tell a failure from a success itself.
        Action<Outcome<T>> ended = waits ? AlertController.WaitThen<T>(KeepAll) : reply =>
        {
            if (reply.Succeeded) KeepAll(reply.Value);
            else AlertController.ShowFailure(reply);
        };
        // The reply arrives as text and is read into T before ended sees it, so a purchase ends in
        // the same kind of state as a Fetch.
        ActivityService.Instance.PurchaseNoviceActivityForChina(path, designId.ToNumber(), request,
            reply => ended(ActivityReplies.Read<T>(reply, isQuoted: true)));

        void KeepAll(T state) => Keep(state, merge);
    }

    private void Keep<T>(T state, Action<T>? merge) where T : OvJsonObject
    {
        // Stored before the merge, so that code which runs during or after it finds the new state
        // through Known. The earlier state of this type is replaced, not merged.
        known[typeof(T)] = state;
        merge?.Invoke(state);
    }

    private static string Format(int id) => id.ToString(CultureInfo.InvariantCulture);
}
