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
/// Whether some way to build a ship beats all others: ships that captains of a level could have, drawn by chance, fight each other. A few
/// battles tell which are promising, some more which are good and which the best of these, and only what they win then counts: chance
/// crowns nobody.
/// </summary>
public sealed class BuildTrial(Fights fights, DesignTables tables, int level)
{
    private const int Few = 6, Some = 30, Many = 400, Finalists = 5;

    /// <summary>One of so many is good. Few battles can only tell who isn't: some of those who win them are lucky.</summary>
    private const int Promising = 3, Good = 10;

    /// <summary>Of each kind of ammunition they have less than this.</summary>
    private const int Stock = 12;

    private readonly ReadyShip[] models = [.. fights.Opponents(level)];

    /// <summary>Orders count its kinds, so every captain has them, be it none.</summary>
    private readonly ItemDesign[] ammunition = [.. tables.All<ItemDesign>().Where(static item =>
        item is { ItemType: ItemType.Missile or ItemType.Craft or ItemType.Android, ParentItemDesignId: 0 })];

    /// <summary>The best of so many against all good ones, the first one first.</summary>
    public IEnumerable<Result> Best(int count)
    {
        ReadyShip[] all = [.. Enumerable.Range(1, count).Select(Draw)];
        ReadyShip[] promising = [.. Rank(all, all, Few).Take(count / Promising).Select(static build => build.Ship)];
        ReadyShip[] good = [.. Rank(promising, all, Some).Take(count / Good).Select(static build => build.Ship)];
        return Rank(Rank(good, good, Some).Take(Finalists).Select(static build => build.Ship), good, Many);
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
    /// until there is no place, as good as the level allows, with orders that other captains have for such a room.
    /// </summary>
    private ReadyShip Draw(int number)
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
        foreach (RoomDesign offer in offers.OrderByDescending(static offer => offer.RoomType == RoomType.Reactor))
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

        string OrdersFor(RoomDesign room) => Any([.. fights.Opponents().SelectMany(static other => other.Rooms)
            .Where(other => TypeOf(other) == room.RoomType).Select(static other => other.AI).DefaultIfEmpty("")]);

        void Man()
        {
            CharacterDesign[] people = [.. tables.All<CharacterDesign>().Where(CrewTrial.IsForPlayers)];
            ReadyRoom[] posts = [.. ship.Rooms.Where(room => tables.Find<RoomDesign>(room.RoomDesignId)!.PowerWanted > 0)];
            chance.Shuffle(posts);
            int crew = models.Max(static ship => ship.Rooms.Sum(static room => ReadyShip.Pairs(room.Crew).Count()));
            for (int i = 0; i < crew; i++)
            {
                ReadyRoom post = posts[i % posts.Length];
                post.Crew += $"{(post.Crew.Length > 0 ? "," : "")}{Any(people).CharacterDesignId}:{CrewLevels.ForShipLevel * level}";
            }
        }
    }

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
