/*
 * Answers the game's requests about the star party: its whole page, the choices and wishes, the
 * tasks, the shop, the meteor shower and the weekly card. Each handler builds a fresh PartyVisit
 * or LiveVisit for the player, lets it do the work, and writes the outcome into the design objects
 * that the game reads. Rules about the element, wishes and shower are kept by PartyVisit, which
 * throws a Refusal before anything is written here. Handlers that change something act first and
 * read counts and states afterwards, so that the answer shows the new standing.
 */
using System.Globalization;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.StarParty;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

internal static class StarPartyAnswers
{
    /// <summary>
    /// Both the task list and the finishing of a task go through this form, so they work on the
    /// same offers; the shop's form below does the same for its goods.
    /// </summary>
    public static readonly LiveForm Tasks = new(ActivityID.StarParty, "", static _ => "");

    private static readonly LiveForm shop = new(PartyVisit.Shop, "", static _ => "");

    [Serves("/WebApi/StarPartyService/GetStarPartyInfo")]
    private static StarPartyAllInfo DescribeParty(Player player)
    {
        // Outside a regional world the answer is left blank, and no visit is built, so no guest
        // record or draw is touched.
        if (!player.World.IsRegional) return new();
        PartyVisit party = new(player);
        // Opening the page is what brings a prize to its winner. After the shower this call can
        // also make the draw, which the list of winners further down then reads.
        party.SendPrize();
        StarElement[] elements = [.. player.World.Tables.All<StarElement>()];
        LiveVisit visit = new(player, Tasks);
        LiveVisit goods = new(player, shop);
        return new()
        {
            IsOpen = 1,
            StarCount = party.Stars,
            StarPartySetting = DescribeTabs(player.World, party.Round),
            AnimalSettingList = [.. elements.Select(element => Write(player.World, element))],
            SelectedAnimal = Array.Find(elements, element => element.StarElementId == party.Guest.Element) is { } own
                ? Choice(player.World, own) : null,
            SelectedStarPartyAnimalReward = [.. party.Guest.PickedWishIds.Select(id => new StarPartyAnimalRewardSelectedDesign
                { StarPartyAnimalRewardSettingId = id, RewardString = party.RewardOf(player.World.Get<StarReward>(id)) })],
            WishedStarPartyAnimalRewardSettingIdList = party.Guest.WishedIds,
            StarPartyTaskList = [.. visit.Offers.Select(task => Write(visit, task))],
            ShopInfoDetailList = [.. goods.Offers.Select(good => Write(party, goods, good))],
            MeteorShowerInfo = new()
            {
                OpenTime = $"{party.Shower:s}",
                RewardStrings = [.. PartyVisit.PrizesOf(player.World).Select(static prize => prize.RewardString)],
            },
            MeteorShowerJoinCount = party.Watchers,
            MeteorShowerJoinState = party.Guest.IsWatching ? 1 : 0,
            LuckyUserList = party.Winners,
            WeeklySupplyDesign = DescribeCard(player.World, party.Round),
            // The game shows how many whole days are left until then, and the last one counts.
            WeekCard = party.Card.DaysLeft > 0
                ? new() { TodayState = party.Card.WasUsedToday ? 0 : 1, ExpireTime = $"{party.Card.End.AddDays(1):s}" } : null,
        };
    }

    /// <summary>
    /// The first call checks and stores the choice; the element is then read again only to describe
    /// it. A second choice ends in a Refusal before that.
    /// </summary>
    [Serves("/WebApi/StarPartyService/SelectAnimal")]
    private static StarPartyAnimalDesign ChooseAnimal(Player player, int argument)
    {
        new PartyVisit(player).Choose(argument);
        return Choice(player.World, player.World.Get<StarElement>(argument));
    }

    /// <summary>
    /// The given text can be sent back as it came, because Pick refuses it unless it equals one of
    /// the wish's entries exactly.
    /// </summary>
    [Serves("/WebApi/StarPartyService/SelectAnimalReward")]
    private static StarPartyAnimalRewardSelectedDesign Pick(Player player, int argument, string rewardString)
    {
        new PartyVisit(player).Pick(argument, rewardString);
        return new() { StarPartyAnimalRewardSettingId = argument, RewardString = rewardString };
    }

    /// <summary>
    /// The wish is paid for and granted while the answer is being filled in. The text returned is
    /// the picked reward where there was a choice, otherwise the wish's whole reward.
    /// </summary>
    [Serves("/WebApi/StarPartyService/MakeWish")]
    private static StarPartyMakeWishRecordDesign Wish(Player player, int argument) =>
        new() { StarPartyAnimalRewardSettingId = argument, RewardString = new PartyVisit(player).Wish(argument) };

    /// <param name="isGetBack">The task was missed: who pays has its reward all the same.</param>
    [Serves("/WebApi/StarPartyService/FinishTask")]
    private static StarPartyTaskDetailDesign Finish(Player player, int argument, bool isGetBack = false)
    {
        // A missed task has to be made up before its reward is taken, hence the order. The task is
        // written last, so its state is the one after taking.
        LiveVisit visit = new(player, Tasks);
        if (isGetBack) visit.MakeUp(argument);
        visit.Take(argument);
        return Write(visit, player.World.Get<LiveOffer>(argument));
    }

    /// <summary>
    /// Watch comes before the count, so the number sent back includes this player. It covers the
    /// captains as well, who count as watchers without joining.
    /// </summary>
    [Serves("/WebApi/StarPartyService/JoinMeteorShower")]
    private static JoinResultDesign WatchShower(Player player)
    {
        PartyVisit party = new(player);
        party.Watch();
        return new() { MeteorShowerJoinCount = party.Watchers };
    }

    [Serves("/WebApi/StarPartyService/BuyItem")]
    private static ShopBuyItemDesign Buy(Player player, int argument)
    {
        LiveVisit visit = new(player, shop);
        visit.Take(argument);
        // Read after the purchase, so this one is already counted in BuyTimes.
        return new() { StarPartyShopDesignId = argument, BuyTimes = Bought(visit, player.World.Get<LiveOffer>(argument)) };
    }

    [Serves("/WebApi/StarPartyService/GetStarInfo")]
    private static StarInfo CountStars(Player player) => new() { StarCount = new PartyVisit(player).Stars };

    /// <summary>
    /// Only the use of the card matters here; the answer carries no values of its own.
    /// </summary>
    [Serves("/WebApi/UserService/WeeklySupplyCheckGet")]
    private static StarPartyReceiveWeeklyCardResult UseCard(Player player)
    {
        new PartyVisit(player).Card.Use();
        return new();
    }

    private static StarPartySettingDesign DescribeTabs(World world, LiveRound round) => new()
    {
        Name = world.Say(LiveEvent.Of(world, ActivityID.StarParty).Title),
        StartTime = $"{round.Begin:s}",
        EndTime = $"{round.End:s}",
        Tab1Name = world.Say("Party"),
        Tab2Name = world.Say("Tasks"),
        Tab3Name = world.Say("Meteors"),
        Tab4Name = world.Say("Shop"),
        Tab3State = 1,
    };

    /// <summary>
    /// Joins two rewards: the one of the promotion, which comes at once and stays null if the
    /// promotion isn't found, and the daily one of the card's offer. The card is on sale for as
    /// long as the party's round lasts.
    /// </summary>
    private static WeeklySupplyDesign DescribeCard(World world, LiveRound round)
    {
        LiveOffer card = DailyCard.DailyOf(world, PartyVisit.WeekCard);
        // Only the first entry of the daily reward is shown as coins, so that entry must exist and
        // be the one meant for display.
        OvResourceGroup coins = OvResourceGroup.ParseRewardStrings(card.RewardString)[0];
        return new()
        {
            WeeklySupplyDesignID = 1,
            PromotionDesignId = card.PromotionDesignId,
            Title = world.Say(card.Title),
            RewardStringNow = world.Find<OvPromotionDesign>(card.PromotionDesignId)?.RewardString,
            RewardStringDaily = card.RewardString,
            RewardCoinItemDesignId = coins.resourceId,
            RewardCoinsDaily = coins.quantity,
            PurchaseFrom = $"{round.Begin:s}",
            PurchaseTo = $"{round.End:s}",
        };
    }

    /// <summary>
    /// Derived from what is left rather than counted: with a limit of 5 and 3 left, 2 were bought.
    /// </summary>
    private static int Bought(LiveVisit visit, LiveOffer good) => good.Limit - visit.Left(good);

    private static StarPartyAnimalDesign Choice(World world, StarElement element) =>
        new() { StarPartyAnimalId = element.StarElementId, Name = world.Say(element.Name), IconSpriteID = element.IconSpriteId };

    /// <summary>
    /// Lists the element with all of its wishes, matched through the element number inside each
    /// wish's id. A reward with a choice appears here with all its alternatives, whatever the
    /// player has picked.
    /// </summary>
    private static StarPartyAnimalDetailDesign Write(World world, StarElement element) => new()
    {
        StarPartyAnimalId = element.StarElementId,
        Name = world.Say(element.Name),
        IconSpriteID = element.IconSpriteId,
        AnimalRewardSettingList = [.. world.Tables.All<StarReward>().Where(wish => wish.Element == element.StarElementId)
            .Select(static wish => new StarPartyAnimalRewardSettingDesign
            {
                StarPartyAnimalRewardSettingId = wish.StarRewardId,
                StarPartyAnimalId = wish.Element,
                RewardString = wish.RewardString,
                Star = wish.Stars,
                Index = wish.Place,
            })],
    };

    /// <summary>
    /// Progress is capped at the goal, so 7 of 5 is shown as 5 of 5. The state arrives as text and
    /// must be a whole number, or parsing throws.
    /// </summary>
    private static StarPartyTaskDetailDesign Write(LiveVisit visit, LiveOffer task)
    {
        // A task has its own time span, which may differ from the party's; the shop's goods below
        // use the party's round instead.
        LiveRound time = visit.TimeOf(task);
        return new()
        {
            StarPartyTaskDesignID = task.LiveOfferId,
            TaskDesignID = task.LiveOfferId,
            State = int.Parse(visit.StateOf(task), CultureInfo.InvariantCulture),
            ProgressValue = Math.Min(visit.Progress(task), task.Amount),
            ObjectiveAmount = task.Amount,
            Title = visit.Player.Say(task.Title),
            Description = visit.Player.Say(task.Description),
            RewardString = task.RewardString,
            IconSpriteID = $"{task.IconSpriteId}",
            GetbackNeedRidudiv = task.MakeUpPrice,
            AvailableFrom = $"{time.Begin:s}",
            AvailableTo = $"{time.End:s}",
        };
    }

    /// <summary>
    /// BuyTimes and LimitNum go together: the first comes from the player's visit, the second from
    /// the offer itself.
    /// </summary>
    private static StarPartyShopInfoDetailDesign Write(PartyVisit party, LiveVisit visit, LiveOffer good) => new()
    {
        StarPartyShopDesignId = good.LiveOfferId,
        Title = visit.Player.Say(good.Title),
        RewardString = good.RewardString,
        BuyTimes = Bought(visit, good),
        LimitNum = good.Limit,
        IconSpriteID = good.IconSpriteId,
        RidudivPrice = good.RidudivPrice,
        PromotionType = $"{good.Frame}",
        RequirementString = good.RequirementString,
        AvailableFrom = $"{party.Round.Begin:s}",
        AvailableTo = $"{party.Round.End:s}",
    };
}
