using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.LocalServer;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Headless;

/// <summary>
/// What somebody of the crew is worth: ready-made ships fight their equals, once with them at a post and once with nobody there. All others
/// stay aboard, and everybody on both ships knows all that such a ship allows.
/// </summary>
public sealed class CrewTrial(Fights fights, DesignTables tables, int shipLevel, int rounds)
{
    private const int Owners = 4, LevelsApart = 1, EnemiesHere = 107;

    /// <summary>The number of whoever is tried. Nobody else has it.</summary>
    private const int Tried = int.MaxValue;

    private readonly Dictionary<EnhancementType, Bout[]> unmanned = [];

    /// <summary>Whom players can have, in the order of their posts and of what they should be worth.</summary>
    public IEnumerable<CharacterDesign> People =>
        from person in tables.All<CharacterDesign>()
        where IsForPlayers(person)
        orderby person.Trade, person.Rarity, person.CharacterDesignId
        select person;

    public static bool IsForPlayers(CharacterDesign person) => person.CollectionDesignId != 0 && !person.IsCaptain;

    /// <summary>Null when no ship of about this level has such a post.</summary>
    public Worth? Measure(CharacterDesign person)
    {
        EnhancementType post = person.Trade;
        if (!unmanned.TryGetValue(post, out Bout[]? without)) unmanned[post] = without = Fight(post, null);
        if (without.Length == 0) return null;
        Bout[] with = Fight(post, person);
        double[] gains = [.. with.Zip(without, static (with, none) => with.Lead - none.Lead)];
        double gain = gains.Average();
        bool isForIntruders = IsForIntruders(person);
        Bout[] occasions = [.. with.Where(bout => bout.KnowsAbility && (bout.MeetsBoarders || !isForIntruders))];
        return new Worth(gain, Math.Sqrt(gains.Average(each => Math.Pow(each - gain, 2)) / gains.Length),
            new([.. with.Zip(without, static (with, none) => new Odds.Pair(with.IsWon, none.IsWon))]),
            occasions.Select(static bout => bout.Used ? 1.0 : 0).DefaultIfEmpty(1).Average(), occasions.Length);
    }

    /// <summary>Nobody can use it before somebody has come aboard.</summary>
    private bool IsForIntruders(CharacterDesign person) =>
        tables.All<CharacterDesignAction>().Any(order => order.CharacterDesignId == person.CharacterDesignId
            && order is { ConditionTypeId: EnemiesHere, ActionTypeId: Strength.UseAbility });

    private Bout[] Fight(EnhancementType post, CharacterDesign? person)
    {
        ReadyShip[] owners =
        [
            .. fights.Opponents().Where(ship => Apart(ship) <= LevelsApart
                && ship.Rooms.Any(room => IsPost(tables.Find<RoomDesign>(room.RoomDesignId)!, post))).OrderBy(Apart).Take(Owners),
        ];
        // Few owners fight as many battles as others do.
        (ReadyShip Own, ReadyShip Enemy, int Seed)[] bouts =
        [
            .. from own in owners
            from enemy in fights.Opponents()
            where enemy != own && Math.Abs(fights.LevelOf(own) - fights.LevelOf(enemy)) <= LevelsApart
            from seed in Enumerable.Range(1, rounds * Owners / owners.Length)
            select (own, enemy, seed),
        ];
        return
        [
            .. bouts.AsParallel().AsOrdered().Select(bout =>
            {
                OvBattle battle = fights.Between(bout.Own, bout.Enemy, bout.Seed);
                battle.AttackingShipXml = Fights.Change(battle.AttackingShipXml, ship => Man(ship, post, person));
                battle.DefendingShipXml = Fights.Change(battle.DefendingShipXml, Train);
                BattleFrameController course = fights.Begin(battle);
                course.RunTo(int.MaxValue);
                ShipBattleEntity mine = course.attackingShipEntity!;
                return new Bout(mine.HullShare - course.defendingShipEntity!.HullShare, course.Outcome == OutcomeType.AttackerWon,
                    mine.characterEntities.Any(static member => member.Character?.CharacterId == Tried && member.SpecialUsed),
                    CrewLevels.ForShipLevel * fights.LevelOf(bout.Own) >= CrewLevels.FirstAbility,
                    fights.Has(bout.Enemy, RoomType.Teleport));
            }),
        ];
    }

    private void Man(OvBattleShip ship, EnhancementType post, CharacterDesign? person)
    {
        OvBattleRoom room = ship.OvBattleRooms.First(room => IsPost(room.RoomDesign!, post));
        foreach (OvBattleCharacter member in ship.OvBattleCharacters.Where(member => member.RoomId == room.RoomId).ToArray())
            ship.OvBattleCharacters.Remove(member);
        if (person != null)
            ship.OvBattleCharacters.Add(fights.Hire(room, person.CharacterDesignId, 1, Tried));
        Train(ship);
    }

    public static void Train(OvBattleShip ship)
    {
        foreach (OvBattleCharacter member in ship.OvBattleCharacters) member.Level = CrewLevels.ForShipLevel * ship.ShipDesign!.ShipLevel;
    }

    private int Apart(ReadyShip ship) => Math.Abs(fights.LevelOf(ship) - shipLevel);

    /// <summary>Fighters wait at the teleporter.</summary>
    private static bool IsPost(RoomDesign room, EnhancementType post) =>
        post == EnhancementType.Attack ? room.RoomType == RoomType.Teleport
            : post == EnhancementType.Engine ? room.RoomType == RoomType.Engine
            : room.EnhancementType == post && room.RoomType is not (RoomType.Teleport or RoomType.Trap);

    /// <summary>
    /// The gain is in hulls: what the own ship keeps more of, and the enemy less. Other fights may tell another, by the doubt. Used is the
    /// part of the fights in which the ability was, of those that gave an occasion.
    /// </summary>
    public readonly record struct Worth(double Gain, double Doubt, Odds Odds, double Used, int Occasions)
    {
        /// <summary>An ability that is used in fewer battles is none.</summary>
        private const double Seldom = 0.25;

        public bool IsFault => Odds.DecidesAlone || Odds.IsLoss || IsSeldomUsed;

        public bool IsSeldomUsed => Used + Odds.Margin * Math.Sqrt(Used * (1 - Used) / Occasions) < Seldom;
    }

    /// <summary>How far the own ship is ahead in the end.</summary>
    private readonly record struct Bout(double Lead, bool IsWon, bool Used, bool KnowsAbility, bool MeetsBoarders);
}
