using Orvane.Game.Regional.LiveOps.Rewards;
using Orvane.Model.Records.StarParty;
using Orvane.Model.Rules;

namespace Orvane.Game.Regional.Events.StarParty;

/// <summary>The elements that can be wished for, and what each brings. The player stays with the one that they choose.</summary>
public sealed class StarPartySelectElementPanel : StarPartyPage
{
    private ScrollList elementItemTrans = null!;
    private RewardCells rewardItemTrans = null!;

    public void OnSelectElementButtonClicked()
    {
        if (elementItemTrans.Chosen is StarPartyAnimalDetailDesign element) Host.SelectAnimal(null, element.StarPartyAnimalId);
    }

    /// <summary>The element in the middle is shown first.</summary>
    protected override void Start()
    {
        StarPartyAnimalDetailDesign[] elements = Party.AnimalSettingList;
        elementItemTrans.Show(elements, OnClickTitleButton);
        if (elements.Length == 0) return;
        StarPartyAnimalDetailDesign first = elements[Math.Min(1, elements.Length - 1)];
        elementItemTrans.Chosen = first;
        OnClickTitleButton(first);
    }

    private void OnClickTitleButton(StarPartyAnimalDetailDesign element) =>
        rewardItemTrans.Show([.. element.AnimalRewardSettingList.Take(PartyWishes.Fixed).SelectMany(static wish => wish.Rewards)]);
}
