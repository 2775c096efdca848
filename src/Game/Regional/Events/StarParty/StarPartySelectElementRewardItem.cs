using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps.Rewards;
using Orvane.Model.Records.StarParty;
using Orvane.Model.Rules;

namespace Orvane.Game.Regional.Events.StarParty;

/// <summary>A wish whose reward the player picks, once.</summary>
public sealed class StarPartySelectElementRewardItem : StarPartyPage
{
    /// <summary>Which of these wishes it is, from 1.</summary>
    public int slot;

    private SceneObject selectElementButton = null!;
    private RewardCells rewardItemTrans = null!;

    private int Index => PartyWishes.FirstChoice + slot - 1;

    public void OnSelectElementRewardButtonClicked()
    {
        StarPartyAnimalDetailDesign? element = Host.GetStarPartyAnimalDetailDesign(Party.SelectedAnimal?.StarPartyAnimalId ?? 0);
        if (Array.Find(element?.AnimalRewardSettingList ?? [], wish => wish.Index == Index) is not { } wish) return;
        BaseChannelSDK.Instance.ReportStarPartyBuriedPoint(BuriedPointEnum.ClickStarPartyElementReward, 0);
        SelectElementRewardPanel.Open(wish);
    }

    protected override void Start() =>
        Follow(() => (Host.GetStarPartyAnimalRewardSelectedDesign(Index), Party.WishedStarPartyAnimalRewardSettingIdList.Count), shown =>
        {
            selectElementButton.Active = shown.Item1 == null;
            bool isTaken = shown.Item1 is { } picked && Host.IsWish(picked.StarPartyAnimalRewardSettingId);
            rewardItemTrans.Show(shown.Item1?.Rewards ?? [], _ => isTaken);
        });
}
