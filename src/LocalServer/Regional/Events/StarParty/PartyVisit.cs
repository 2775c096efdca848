/*
 * Carries one player's dealings with the star party: choosing an element, picking rewards, paying
 * stars for wishes, joining the meteor shower and getting its prize. The constructor takes up the
 * player's guest record for the current round, and the actions change that record and save it, or
 * throw a Refusal. The element must be chosen before rewards can be picked, and the picks must be
 * complete before the first wish. Winners are drawn by whichever call first asks for them after
 * the shower, then kept in the world as one MeteorDraw for that party.
 */
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.StarParty;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>A player at the star party: their element, their wishes, and the stars that pay for them.</summary>
internal sealed class PartyVisit
{
    /// <summary>The party's shop, the prizes of its meteor shower, and its weekly card.</summary>
    public const ActivityID Shop = ActivityID.StarParty + 1, Prizes = ActivityID.StarParty + 2, WeekCard = ActivityID.StarParty + 3;

    public const int Star = 63;
    private const int DayOfShower = 10, HourOfShower = 12;

    private readonly Player player;

    public PartyVisit(Player player)
    {
        this.player = player;
        Round = LiveRound.Of(player, ActivityID.StarParty);
        Guest = Round.Continue(player.All<PartyGuest>());
    }

    public LiveRound Round { get; }
    public PartyGuest Guest { get; }
    public DateTime Shower => ShowerOf(Guest);
    public int Stars => LeaguePurse.AmountHeld(player, Star);
    public DailyCard Card => new(player, WeekCard, PromotionType.WeeklyCard, OfferDays.WeekCard);

    public void Choose(int element)
    {
        // 0 stands for no choice yet, so an element can be set once per guest record.
        if (Guest.Element != 0) throw new Refusal("You have chosen already.");
        player.World.Get<StarElement>(element);
        Guest.Element = element;
        player.Save(Guest);
    }

    /// <summary>Chooses the reward of a wish that leaves a choice.</summary>
    public void Pick(int wishId, string reward)
    {
        StarReward wish = OwnWish(wishId);
        // The position among the parsed entries is what gets stored, and it is -1 if no entry,
        // written out with type and quantity, equals the given text.
        int place = Array.FindIndex(OvResourceGroup.ParseRewardStrings(wish.RewardString),
            entry => entry.ConvertCurrencyTypeToStringFormat(returnTypeString: true, showQuantity: true) == reward);
        if (wish.Place < PartyWishes.FirstChoice || place < 0) throw new Refusal(World.Missing);
        if (Guest.PickedWishIds.Contains(wishId)) throw new Refusal("You have chosen already.");
        // The two lists run in parallel: the entry at an index of one belongs to the same index of
        // the other, so they must grow together.
        Guest.PickedWishIds.Add(wishId);
        Guest.PickedRewards.Add(place);
        player.Save(Guest);
    }

    /// <summary>Wishes come true one after the other, once all choices are made. The reward comes aboard.</summary>
    public string Wish(int wishId)
    {
        StarReward wish = OwnWish(wishId);
        (int, int)[] wishes = [.. player.World.Tables.All<StarReward>().Where(other => other.Element == Guest.Element)
            .Select(static other => (other.StarRewardId, other.Place))];
        if (!PartyWishes.AreChosen(wishes, Guest.PickedWishIds)) throw new Refusal("Please choose your last rewards first.");
        if (PartyWishes.Next(wishes, Guest.WishedIds) != wishId) throw new Refusal("Wishes come true one after the other.");
        if (Stars < wish.Stars) throw new Refusal("You need more paper stars for this. Tasks bring some.");
        string reward = RewardOf(wish);
        player.Pay(LeaguePurse.Some(Star, wish.Stars));
        Guest.WishedIds.Add(wishId);
        player.Save(Guest);
        player.Grant(reward, Rest.Refused);
        return reward;
    }

    /// <summary>
    /// With picked wishes 212 and 211 and picked rewards 1 and 0, wish 211 is found at index 1,
    /// reads 0 there and gets the first part of its reward text. A wish without a pick keeps its
    /// whole text.
    /// </summary>
    public string RewardOf(StarReward wish) => Guest.PickedWishIds.IndexOf(wish.StarRewardId) is var picked and >= 0
        ? wish.RewardString.Split('|')[Guest.PickedRewards[picked]] : wish.RewardString;

    /// <summary>Whoever watches takes part in the draw; the neighbors always do.</summary>
    public void Watch()
    {
        // Joining ends at the very moment from which the draw can take place, so the list of
        // watchers no longer grows after it.
        if (player.Now >= Shower) throw new Refusal("The meteors have come down already.");
        Guest.IsWatching = true;
        player.Save(Guest);
    }

    public int Watchers => WatchersOf(Guest).Count;

    /// <summary>Empty before the draw.</summary>
    public LuckyUserListDesign[] Winners => WinnersOf(Guest);

    /// <summary>Sends the player what they have won, once, also when they come back after the party.</summary>
    public void SendPrize()
    {
        // Goes through all of the player's guest records, not just the current one. HasPrize is
        // saved before the delivery and keeps later calls from sending the prize again.
        foreach (PartyGuest guest in player.All<PartyGuest>().Where(static guest => guest is { HasPrize: false, IsWatching: true }))
        {
            if (Array.Find(WinnersOf(guest), winner => winner.UserId == player.Id) is not { } won) continue;
            guest.HasPrize = true;
            player.Save(guest);
            Inbox.Deliver(player, $"A meteor has come down beside your ship. It has your name on it.",
                PrizesOf(player.World).ElementAt(won.Index - 1).RewardString);
        }
    }

    private static DateTime ShowerOf(PartyGuest guest) => guest.Begin.AddDays(DayOfShower).AddHours(HourOfShower);

    private LuckyUserListDesign[] WinnersOf(PartyGuest guest)
    {
        if (player.Now < ShowerOf(guest)) return [];
        int party = (int)(guest.Begin - Turn.Origin).TotalDays;
        // The party's first day is the key, so later readers find the stored draw instead of
        // making another.
        MeteorDraw draw = player.World.Find<MeteorDraw>(party) ?? player.World.Save(Draw(party, guest));
        return [.. draw.UserIds.Select((id, place) =>
            new LuckyUserListDesign { Index = place + 1, UserId = id, Name = People.Find(player.World, id)?.Name })];
    }

    /// <summary>
    /// Each winner leaves the list before the next prize is drawn, so nobody wins twice. If index 1
    /// is drawn from 3, 5, 8, then 5 wins and the next draw is among 3 and 8.
    /// </summary>
    private MeteorDraw Draw(int party, PartyGuest guest)
    {
        List<int> watchers = WatchersOf(guest);
        MeteorDraw draw = new() { MeteorDrawId = party };
        foreach (int place in Enumerable.Range(0, PrizesOf(player.World).Count()))
        {
            int drawn = Almanac.Draw(watchers.Count, guest.Begin.DayOfYear, guest.Begin.Year, place);
            draw.UserIds.Add(watchers[drawn]);
            watchers.RemoveAt(drawn);
        }
        return draw;
    }

    /// <summary>All neighbors, and the players who have looked in at that party.</summary>
    private List<int> WatchersOf(PartyGuest guest)
    {
        World world = player.World;
        IEnumerable<int> players = world.Shown<PartyGuest>(static other => other.IsWatching ? other.Copy() : null)
            .Where(other => other.Begin == guest.Begin).Select(other => world.OwnerOf(world.Get<PartyGuest>(other.PartyGuestId)).Id);
        // Captains come first in table order, then the players without duplicates by rising id.
        // The order matters because the draw picks by index.
        return [.. world.Tables.All<Captain>().Select(static captain => captain.CaptainId),
            .. (guest.IsWatching ? players.Append(player.Id) : players).Distinct().Order()];
    }

    /// <summary>
    /// The order of these offers is the order of the prizes: a winner with Index 1 gets the first.
    /// </summary>
    public static IEnumerable<LiveOffer> PrizesOf(World world) => LiveOffer.Of(world, Prizes);

    /// <summary>
    /// The element is part of the wish's id: 203 is place 3 of element 2, and is refused while the
    /// guest's element is 0 or 1.
    /// </summary>
    private StarReward OwnWish(int id)
    {
        StarReward wish = player.World.Get<StarReward>(id);
        return wish.Element == Guest.Element ? wish : throw new Refusal("This belongs to another element.");
    }
}
