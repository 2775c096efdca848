using Orvane.Game.Battle.Simulation;
using Orvane.LocalServer;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;

namespace Orvane.Headless;

/// <summary>
/// Whether luck beats thought: ships that captains of a level could have, drawn by chance, fight those of sensible captains. A few battles
/// tell which are promising, some more which are the best, and only what these win then counts: chance crowns nobody.
/// </summary>
/// <remarks>
/// The best of the drawn ships are no measure of a good one: all of them lack what chance seldom gives. Whoever buys first what fights,
/// gives each room somebody of its trade and aims at guns has a better ship than nearly all of them.
/// </remarks>
public sealed class BuildTrial(Fights fights, DesignTables tables, int level)
{
    private const int Few = 6, Some = 30, More = 60, Many = 400;

    /// <summary>One of so many goes on. Few battles can only tell who isn't good: some of those who win them are lucky.</summary>
    private const int Promising = 3, Good = 10;

    private const int Finalists = 5, SensibleOnes = 50;

    private const int AnyRoom = 11, AnyWeapon = 12;

    /// <summary>Of each kind of ammunition they have less than this.</summary>
    private const int Stock = 12;

    private readonly ReadyShip[] models = [.. fights.Opponents(level)];

    /// <summary>Orders count its kinds, so every captain has them, be it none.</summary>
    private readonly ItemDesign[] ammunition = [.. tables.All<ItemDesign>().Where(static item =>
        item is { ItemType: ItemType.Missile or ItemType.Craft or ItemType.Android, ParentItemDesignId: 0 })];

    /// <summary>The best of so many against sensible captains, the first one first.</summary>
    public IEnumerable<Result> Best(int count)
    {
        ReadyShip[] good = [.. Enumerable.Range(count + 1, SensibleOnes).Select(number => Draw(number, isSensible: true))];
        IEnumerable<ReadyShip> left = Enumerable.Range(1, count).Select(number => Draw(number, isSensible: false));
        foreach ((int battles, int rest) in new[] { (Few, count / Promising), (Some, count / Good), (More, Finalists) })
            left = Rank(left, good, battles).Take(rest).Select(static build => build.Ship);
        return Rank(left, good, Many);
    }

    /// <summary>Each fights so many times against any of the others, from either side in turn.</summary>
    private Result[] Rank(IEnumerable<ReadyShip> ships, ReadyShip[] others, int battles) =>
        [.. ships.Index().ToArray().AsParallel().AsOrdered().Select(entry =>
        {
            (int index, ReadyShip own) = entry;
            Random chance = new(index * Many + battles);
            int won = 0;
            for (int i = 0; i < battles; i++)
            {
                ReadyShip enemy;
                do enemy = others[chance.Next(others.Length)]; while (enemy == own);
                int seed = chance.Next(1, short.MaxValue);
                if (i % 2 == 0 ? IsWon(own, enemy, seed, OutcomeType.AttackerWon) : IsWon(enemy, own, seed, OutcomeType.DefenderWon)) won++;
            }
            return new Result(own, (double)won / battles, battles);
        }).OrderByDescending(static build => build.Wins)];

    private bool IsWon(ReadyShip attacker, ReadyShip defender, int seed, OutcomeType victory)
    {
        BattleFrameController course = fights.Begin(fights.Between(attacker, defender, seed));
        course.RunTo(int.MaxValue);
        return course.Outcome == victory;
    }

    /// <summary>
    /// Bridge, lifts and captain are those of a ready-made ship, and the crew is as many as on the fullest. All else is bought in any order
    /// until there is no place, as good as the level allows, with orders that other captains have for such a room. Sensible captains have
    /// an order for that, keep the first orders but for the aim, and let nobody stand where they are of no use.
    /// </summary>
    private ReadyShip Draw(int number, bool isSensible)
    {
        Random chance = new(number);
        Lookups.Current = fights.Lookups;
        ReadyShip model = Any(models);
        ShipDesign hull = tables.Find<ShipDesign>(model.ShipDesignId)!;
        ReadyShip ship = new()
        {
            ShipName = $"{hull.ShipDesignName} {number}",
            ShipDesignId = model.ShipDesignId,
            CaptainDesignId = model.CaptainDesignId,
            Items = string.Join(',', ammunition.Select(item => $"{item.ItemDesignId}:{chance.Next(Stock)}")),
        };
        ship.Rooms.AddRange(model.Rooms.Where(room => TypeOf(room) is RoomType.Bridge or RoomType.Lift)
            .Select(static room => new ReadyRoom { RoomDesignId = room.RoomDesignId, Column = room.Column, Row = room.Row }));
        RoomDesign[] offers =
        [
            .. from step in tables.All<OvRoomDesignPurchase>()
               where step.Level <= level && PurchaseLimits.IsFor(step, null)
                   && step.RoomDesign!.RoomType is not (RoomType.Bridge or RoomType.Lift)
               from _ in Enumerable.Range(0, step.Quantity)
               select Any(BestOf(step.RoomDesignId)),
        ];
        chance.Shuffle(offers);
        List<OvRoom> standing = [.. ship.Rooms.Select(static room => Stand(room.RoomDesignId, new(room.Column, room.Row, 1, 1)))];
        // Without a reactor there is no ship.
        foreach (RoomDesign offer in offers.OrderByDescending(offer => offer.RoomType == RoomType.Reactor)
                     .ThenByDescending(offer => isSensible && IsVital(offer)))
        {
            if (RoomSites.BestFor(hull, standing, offer) is not { } place) continue;
            standing.Add(Stand(offer.RoomDesignId, place));
            ship.Rooms.Add(new() { RoomDesignId = offer.RoomDesignId, Column = place.Column, Row = place.Row, AI = OrdersFor(offer) });
        }
        Man();
        return ship;

        T Any<T>(IReadOnlyList<T> all) => all[chance.Next(all.Count)];

        RoomDesign[] BestOf(int root) => [.. tables.All<RoomDesign>()
            .Where(room => room.RootRoomDesignId == root && room.MinShipLevel <= level)
            .GroupBy(static room => room.Level).MaxBy(static rooms => rooms.Key)!];

        string OrdersFor(RoomDesign room) => isSensible
            ? string.Join(',', FirstOrders.Of(room).Select(static order =>
                $"{order.Condition}:{(order.Action == AnyRoom ? AnyWeapon : order.Action)}"))
            : Any([.. fights.Opponents().SelectMany(static other => other.Rooms)
                .Where(other => TypeOf(other) == room.RoomType).Select(static other => other.AI).DefaultIfEmpty("")]);

        void Man()
        {
            CharacterDesign[] people = [.. tables.All<CharacterDesign>().Where(CrewTrial.IsForPlayers)];
            ReadyRoom[] posts = [.. ship.Rooms.Where(room => tables.Find<RoomDesign>(room.RoomDesignId)! is { PowerWanted: > 0 } design
                && (!isSensible || design.IsStation))];
            if (!isSensible) chance.Shuffle(posts);
            int crew = models.Max(static ship => ship.Rooms.Sum(static room => ReadyShip.Pairs(room.Crew).Count()));
            for (int i = 0; i < crew; i++)
            {
                ReadyRoom post = posts[i % posts.Length];
                EnhancementType trade = tables.Find<RoomDesign>(post.RoomDesignId)!.EnhancementType;
                CharacterDesign member = Any([.. people.Where(person => !isSensible || person.Trade == trade)]);
                post.Crew += $"{(post.Crew.Length > 0 ? "," : "")}{member.CharacterDesignId}:{CrewLevels.ForShipLevel * level}";
            }
        }
    }

    private static bool IsVital(RoomDesign room) => room.RoomType
        is RoomType.Shield or RoomType.Engine or RoomType.Laser or RoomType.Missile or RoomType.Cannon or RoomType.SuperWeapon;

    private RoomType TypeOf(ReadyRoom room) => tables.Find<RoomDesign>(room.RoomDesignId)!.RoomType;

    private static OvRoom Stand(int design, CellBlock place) => new() { RoomDesignId = design, Column = place.Column, Row = place.Row };

    /// <summary>Other battles may tell another share of them, by the doubt.</summary>
    public readonly record struct Result(ReadyShip Ship, double Wins, int Battles)
    {
        /// <summary>Whoever wins more has nothing left to find out.</summary>
        private const double Most = 0.75;

        public double Doubt => Math.Sqrt(Wins * (1 - Wins) / Battles);

        public bool IsTooGood => Wins - Odds.Margin * Doubt > Most;

        /// <summary>What takes part in battles, and who is aboard.</summary>
        public string Describe(DesignTables tables) => string.Join(", ",
            Ship.Rooms.Select(room => tables.Find<RoomDesign>(room.RoomDesignId)!).Where(static room => room.PowerWanted > 0)
                .Select(static room => room.RoomName)
                .Concat(Ship.Rooms.SelectMany(static room => ReadyShip.Pairs(room.Crew))
                    .Select(member => tables.Find<CharacterDesign>(member.Item1)!.CharacterDesignName))
                .CountBy(static name => name).Select(static name => name.Value > 1 ? $"{name.Key} x{name.Value}" : name.Key));
    }
}
