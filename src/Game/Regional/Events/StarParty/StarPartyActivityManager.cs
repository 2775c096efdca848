using System.Runtime.CompilerServices;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Startup.Files;
using Orvane.Model.Records.StarParty;

namespace Orvane.Game.Regional.Events.StarParty;

/// <summary>
/// The star party, where players feed an element and wish for rewards. Each request covers the screen and tells why it was
/// refused; the callback hears whether the party has changed.
/// </summary>
public sealed class StarPartyActivityManager : DesignManager<StarPartyActivityManager>
{
    /// <summary>The frames around the rewards of the two rows of wishes.</summary>
    private static readonly int[] frames = [17934, 12799];

    /// <summary>Null until it was fetched.</summary>
    public StarPartyAllInfo? StarPartyAllInfo { get; private set; }

    public void DownLoadStarPartyData(Action<bool>? del, bool isShowLoading) =>
        // One that is refused is closed.
        Ask<StarPartyAllInfo>(Request.Json("/WebApi/StarPartyService/GetStarPartyInfo").With("argument", 0).Signed(), isShowLoading, del,
            static _ => { }, info => StarPartyAllInfo = info);

    public void SelectAnimal(Action<bool>? del, int id) =>
        Change<StarPartyAnimalDesign>("/WebApi/StarPartyService/SelectAnimal", id, del,
            static (party, chosen) => party.SelectedAnimal = chosen);

    /// <param name="rewardString">Such as "item:57x3".</param>
    public void SelectAnimalReward(Action<bool>? del, int id, string rewardString) =>
        Change<StarPartyAnimalRewardSelectedDesign>("/WebApi/StarPartyService/SelectAnimalReward", id, del,
            static (party, picked) => party.SelectedStarPartyAnimalReward.Add(picked), ("rewardString", rewardString));

    public void RequestMakeWishData(Action<bool>? del, int id) =>
        Change<StarPartyMakeWishRecordDesign>("/WebApi/StarPartyService/MakeWish", id, del,
        static (party, wish) => party.WishedStarPartyAnimalRewardSettingIdList.Add(wish.StarPartyAnimalRewardSettingId));

    /// <param name="isGetBack">1 for a task that was missed.</param>
    public void RequestFinishStarPartyDailyTask(Action<bool>? del, int id, int isGetBack) =>
        Change<StarPartyTaskDetailDesign>("/WebApi/StarPartyService/FinishTask", id, del, static (party, done) =>
        {
            foreach (StarPartyTaskDetailDesign task in party.StarPartyTaskList.Where(task => task.TaskDesignID == done.TaskDesignID))
                task.State = StarPartyTaskDetailDesign.Taken;
        }, ("IsGetBack", isGetBack));

    public void RequestJoinMeteorShower(Action<bool>? del) =>
        Change<JoinResultDesign>("/WebApi/StarPartyService/JoinMeteorShower", 0, del, static (party, joined) =>
        {
            party.MeteorShowerJoinCount = joined.MeteorShowerJoinCount;
            party.MeteorShowerJoinState = 1;
        });

    public void RequestShopButItem(Action<bool>? del, int id) =>
        Change<ShopBuyItemDesign>("/WebApi/StarPartyService/BuyItem", id, del, static (party, bought) =>
        {
            IEnumerable<StarPartyShopInfoDetailDesign> goods = party.ShopInfoDetailList.Where(good =>
                good.StarPartyShopDesignId == bought.StarPartyShopDesignId);
            foreach (StarPartyShopInfoDetailDesign good in goods)
                good.BuyTimes = bought.BuyTimes;
        });

    public void RequestStarInfo(Action<bool>? del) =>
        Change<StarInfo>("/WebApi/StarPartyService/GetStarInfo", 0, del, static (party, stars) => party.StarCount = stars.StarCount);

    public void RequestReceiveStarPartyWeeklyCardDailyReward(Action<bool>? del) =>
        Change<StarPartyReceiveWeeklyCardResult>("/WebApi/UserService/WeeklySupplyCheckGet", 0, del,
            static (party, card) => party.WeekCard?.TodayState = card.TodayState);

    public StarPartyAnimalDetailDesign? GetStarPartyAnimalDetailDesign(int id) =>
        Array.Find(StarPartyAllInfo?.AnimalSettingList ?? [], element => element.StarPartyAnimalId == id);

    /// <summary>What the player has picked at a place of their element; null before that.</summary>
    public StarPartyAnimalRewardSelectedDesign? GetStarPartyAnimalRewardSelectedDesign(int index) =>
        StarPartyAllInfo?.SelectedAnimal is { } chosen && GetStarPartyAnimalDetailDesign(chosen.StarPartyAnimalId) is { } element
            ? StarPartyAllInfo.SelectedStarPartyAnimalReward.Find(picked => Array.Exists(element.AnimalRewardSettingList,
                wish => wish.Index == index && wish.StarPartyAnimalRewardSettingId == picked.StarPartyAnimalRewardSettingId))
            : null;

    /// <summary>The wish has come true.</summary>
    public bool IsWish(int id) => StarPartyAllInfo?.WishedStarPartyAnimalRewardSettingIdList.Contains(id) == true;

    /// <summary>Adds the files that the party shows.</summary>
    public void ExtractFileIds(HashSet<int> fileIds, StarPartyAllInfo starPartyAllInfo)
    {
        IEnumerable<OvResourceGroup> shown =
        [
            .. starPartyAllInfo.AnimalSettingList.SelectMany(static element => element.AnimalRewardSettingList)
            .SelectMany(static wish => wish.Rewards),
            .. starPartyAllInfo.StarPartyTaskList.SelectMany(static task => task.Rewards),
            .. starPartyAllInfo.ShopInfoDetailList.SelectMany(static good => good.Rewards),
            .. starPartyAllInfo.WeeklySupplyDesign?.NowRewards ?? [], .. starPartyAllInfo.WeeklySupplyDesign?.DailyRewards ?? [],
        ];
        foreach (OvResourceGroup reward in shown) AssetDownloadHelper.ExtractFileIds(fileIds, reward);
        foreach (int frame in frames) AssetDownloadHelper.ExtractFileIds(fileIds, SpriteManager.Instance.GetSpriteById(frame));
    }

    /// <summary>A reply that comes when there is no party any more changes nothing.</summary>
    private void Change<T>(string path, int argument, Action<bool>? del, Action<StarPartyAllInfo, T> change,
        (string Name, object Value)? more = null, [CallerMemberName] string name = "")
        where T : OvJsonObject, IRegionalReply, new()
    {
        Request request = Request.Json(path).With("argument", argument)
            .With("PlatformType", (int)BaseChannelSDK.Instance.GetPlatformType());
        if (more is { } value) request.With(value.Name, value.Value);
        Ask<T>(request.Signed(), isCovered: true, del, reply =>
        {
            if (StarPartyAllInfo is { } party) change(party, reply);
        }, name: name);
    }

    private void Ask<T>(Request request, bool isCovered, Action<bool>? del, Action<T> apply, Action<T>? read = null,
        [CallerMemberName] string name = "") where T : OvJsonObject, IRegionalReply, new()
    {
        Send(request, isCovered ? AlertController.WaitForAnswer<T>(Answered) : Answered,
            static reply => OvJsonObject.Create<T>(reply.Text), name);

        void Answered(Outcome<T> ended)
        {
            bool isGood = ended.Value is { errorCode: 0 };
            if (ended.Value is { } reply) read?.Invoke(reply);
            if (isGood) apply(ended.Value!);
            else AlertController.ShowError(ended.Value?.errorMessage ?? ended.Message);
            del?.Invoke(isGood && StarPartyAllInfo != null);
        }
    }
}
