using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps.Rewards;
using Orvane.Model.Records.StarParty;
using Orvane.Model.Rules;

namespace Orvane.Game.Regional.Events.StarParty;

/// <summary>The wishes of the player's element, which come true one after the other.</summary>
public sealed class StarPartyPanel : StarPartyPage
{
    private const int FirstRow = 3;

    private RewardCells rewardItemTrans1 = null!, rewardItemTrans2 = null!;
    private Text wishText = null!;
    private SceneObject wishStar = null!;

    private static StarPartyAnimalRewardSettingDesign[] Wishes =>
        Host.GetStarPartyAnimalDetailDesign(Party.SelectedAnimal?.StarPartyAnimalId ?? 0)?.AnimalRewardSettingList ?? [];

    private static IEnumerable<(int Id, int Place)> Order =>
        Wishes.Select(static wish => (wish.StarPartyAnimalRewardSettingId, wish.Index));

    /// <summary>Null when all have come true.</summary>
    private static StarPartyAnimalRewardSettingDesign? NextWish =>
        PartyWishes.Next(Order, Party.WishedStarPartyAnimalRewardSettingIdList) is not 0 and var next
            ? Array.Find(Wishes, wish => wish.StarPartyAnimalRewardSettingId == next) : null;

    public void OnWishButtonClicked()
    {
        if (!PartyWishes.AreChosen(Order, Party.SelectedStarPartyAnimalReward.Select(static wish => wish.StarPartyAnimalRewardSettingId)))
            AlertController.ShowAlert("提示".Translate(), "请选择剩下的宠物奖励".Translate());
        else if (NextWish is { } wish) Host.RequestMakeWishData(static succeeded =>
        {
            if (!succeeded) return;
            BaseChannelSDK.Instance.ReportStarPartyBuriedPoint(BuriedPointEnum.ClickStarPartyWish, 0);
            UpdateResources();
        }, wish.StarPartyAnimalRewardSettingId);
        else AlertController.ShowAlert("提示".Translate(), "舰长，您的所有愿望都实现了。咱们下期再见吧！".Translate());
    }

    protected override void Start() =>
        Follow(static () => (Party.SelectedAnimal, Party.WishedStarPartyAnimalRewardSettingIdList.Count), _ => Show());

    private void Show()
    {
        Show(rewardItemTrans1, Wishes.Take(FirstRow));
        Show(rewardItemTrans2, Wishes.Take(PartyWishes.Fixed).Skip(FirstRow));
        wishText.Value = NextWish is { } wish ? "许愿<color=#FFB431>{0}</color>".Translate(wish.Star) : "All wishes came true".Translate();
        wishStar.Active = NextWish != null;
    }

    private static void Show(RewardCells row, IEnumerable<StarPartyAnimalRewardSettingDesign> wishes)
    {
        (OvResourceGroup Reward, bool IsTaken)[] rewards = [.. wishes.SelectMany(static wish => wish.Rewards, static (wish, reward) =>
            (reward, Host.IsWish(wish.StarPartyAnimalRewardSettingId)))];
        row.Show([.. rewards.Select(static entry => entry.Reward)], place => rewards[place].IsTaken);
    }
}
