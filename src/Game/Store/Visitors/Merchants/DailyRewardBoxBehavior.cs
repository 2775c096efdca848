using System.Collections;
using Orvane.Game.Home.Menus;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store.Visitors.Merchants;

/// <summary>The box that every captain gets once a day. What is in it jumps out.</summary>
public sealed class DailyRewardBoxBehavior : Component
{
    private Image box = null!;
    private Button boxButton = null!;
    private SceneObject lid = null!, openHint = null!;
    private Template rewardTemplate = null!;

    private bool isOpening;

    private static LiveOps Offers => SettingsManager.Instance.liveOps;

    /// <summary>All that is in it today.</summary>
    private static List<OvResourceGroup> Content
    {
        get
        {
            CurrencyType currency = Offers.DailyRewardType switch
            {
                DailyRewardType.Mineral => CurrencyType.Mineral,
                DailyRewardType.Gas => CurrencyType.Gas,
                _ => CurrencyType.Ridudiv,
            };
            List<OvResourceGroup> content = [new(currency, Offers.DailyRewardArgument)];
            if (MemberCards.InBox(My.User, My.Now) is { } cards) content.Add(cards);
            return [.. content, .. OvResourceGroup.ParseRewardStrings(Offers.DailyItemRewards)];
        }
    }

    public void BoxClicked()
    {
        isOpening = true;
        SoundManager.Click();
        if (My.Ship.CheckRewardSpace(Offers.DailyItemRewards)) Collect();
        else RewardHelper.AskToLoseSome(Collect, () => isOpening = false,
            $"\n({"Any Subscription rewards will still be sent to your Inbox".Translate()})", countdownTime: 3);
    }

    protected override void Start()
    {
        Follow(() => My.User.UserHasDailyRewardStatus(DailyRewardStatus.Box), isOpen =>
        {
            if (isOpen) box.SetImageSprite(SpriteManager.GetSpriteByKey("DropshipBoxOpen"));
            openHint.Active = !isOpen;
            if (isOpen && isOpening) ThrowLid();
            else lid.Active = !isOpen;
        });
        Follow(() => !isOpening && !Errand.IsAbout(DailyRewardStatus.Box) && !My.User.UserHasDailyRewardStatus(DailyRewardStatus.Box),
            canOpen => boxButton.Interactable = canOpen);
    }

    private void Collect()
    {
        List<OvResourceGroup> content = Content;
        bool hasCards = MemberCards.InBox(My.User, My.Now) != null;
        RewardManager.Instance.CollectDailyReward(DailyRewardStatus.Box, Offers.DailyRewardArgument, ended =>
        {
            if (!ended.Succeeded)
            {
                isOpening = false;
                AlertController.ShowError(ended.Message);
                return;
            }
            SoundManager.Instance.PlaySound("ridudiv.ogg");
            NotificationController.Instance()
                .SendNotification("New Dropships Arrived".Translate(), "New merchant dropships have now arrived for the day!".Translate(),
                    My.DeviceTime.Date.AddDays(1).AddMinutes(1), NotificationType.Dropship, 0);
            if (this.Exists()) Run(CreateRewards(content, hasCards));
        });
    }

    private void ThrowLid()
    {
        const float Height = 60, Seconds = 0.5f, ShownSeconds = 2;
        Vector2 place = lid.Box.Position;
        lid.Move(place + new Vector2(0, Height), Seconds).With(Ease.Out);
        lid.Fade(0, Seconds).After(ShownSeconds).Then(() =>
        {
            lid.Active = isOpening = false;
            // Tomorrow it lies on the next box.
            lid.Box.Position = place;
            lid.Alpha = 1;
        });
    }

    /// <summary>Lets the rewards jump out one after the other, upward and to alternating sides. Things shrink away together.</summary>
    private IEnumerator CreateRewards(List<OvResourceGroup> content, bool hasCards)
    {
        const float Pause = 0.5f, FlightSeconds = 1, ShownSeconds = 5, CurrencySeconds = 6, Height = 22, Aside = 22;
        List<SceneObject> things = [];
        yield return Yielders.Get(Pause);
        for (int i = 0; i < content.Count; i++)
        {
            // The currency comes with the sound of the box, and things after the members' cards, or when these would have come.
            if (i > 0) SoundManager.Instance.PlaySound("ridudiv.ogg");
            CostButtonUI reward = rewardTemplate.Create<CostButtonUI>(Object);
            reward.InitializeCost(content[i]);
            reward.Object.Move(reward.Box.Position
                + new Vector2(content.Count == 1 ? 0 : i % 2 == 0 ? -Aside : Aside, Height * (1 + i / 2)), FlightSeconds).With(Ease.Out);
            if (i > 0) things.Add(reward.Object);
            else reward.Object.Fade(0, Pause).After(CurrencySeconds).Then(reward.Object.Destroy);
            yield return Yielders.Get(i == 0 && !hasCards ? 2 * Pause : Pause);
        }
        yield return Yielders.Get(ShownSeconds);
        foreach (SceneObject thing in things) thing.Grow(0, Pause).Then(thing.Destroy);
    }
}
