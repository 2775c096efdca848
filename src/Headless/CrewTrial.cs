using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.LocalServer;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Headless;

/// <summary>
/// What somebody of the crew is worth: a captain's ship fights smaller ones, once with them at their posts and once with nobody aboard.
/// Anybody else would do part of their work.
/// </summary>
public sealed class CrewTrial(Fights fights, DesignTables tables, int shipLevel, int rounds)
{
    /// <summary>How many posts they take. One person alone would need many more fights to be noticed.</summary>
    private const int Posts = 2;

    /// <summary>With so little crew, nobody would win against equals.</summary>
    private const int LeastLead = 1, MostLead = 2;

    private const int Owners = 4;

    private readonly Dictionary<EnhancementType, Bout[]> unmanned = [];

    /// <summary>Whom players can have, in the order of their posts and of what they should be worth.</summary>
    public IEnumerable<CharacterDesign> People =>
        from person in tables.All<CharacterDesign>()
        where person.CollectionDesignId != 0 && !person.IsCaptain
        orderby person.Trade, person.Rarity, person.CharacterDesignId
        select person;

    public Worth Measure(CharacterDesign person, int level)
    {
        EnhancementType post = person.Trade;
        if (!unmanned.TryGetValue(post, out Bout[]? without)) unmanned[post] = without = Fight(post, null, 0);
        Bout[] with = Fight(post, person, level);
        double[] gains = [.. with.Zip(without, static (with, none) => with.Lead - none.Lead)];
        double gain = gains.Average();
        return new(gain, Math.Sqrt(gains.Average(each => Math.Pow(each - gain, 2)) / gains.Length),
            with.Average(static bout => bout.Used ? 1.0 : 0));
    }

    private Bout[] Fight(EnhancementType post, CharacterDesign? person, int level)
    {
        (ReadyShip Own, ReadyShip Enemy, int Seed)[] bouts =
        [
            .. from own in fights.Opponents().OrderBy(ship => Math.Abs(fights.LevelOf(ship) - shipLevel))
                .Where(ship => ship.Rooms.Any(room => IsPost(tables.Find<RoomDesign>(room.RoomDesignId)!, post))).Take(Owners)
            from enemy in fights.Opponents().Where(ship => fights.LevelOf(own) - fights.LevelOf(ship) is >= LeastLead and <= MostLead)
            from seed in Enumerable.Range(1, rounds)
            select (own, enemy, seed),
        ];
        return
        [
            .. bouts.AsParallel().AsOrdered().Select(bout =>
            {
                OvBattle battle = fights.Between(bout.Own, bout.Enemy, bout.Seed);
                battle.AttackingShipXml = Fights.Change(battle.AttackingShipXml, ship => Man(ship, post, person, level));
                BattleFrameController course = fights.Begin(battle);
                course.RunTo(int.MaxValue);
                ShipBattleEntity mine = course.attackingShipEntity!;
                return new Bout(mine.HullShare - course.defendingShipEntity!.HullShare,
                    mine.characterEntities.Any(member => member.Character?.CharacterDesignId == person?.CharacterDesignId
                        && member.SpecialUsed));
            }),
        ];
    }

    private void Man(OvBattleShip ship, EnhancementType post, CharacterDesign? person, int level)
    {
        ship.OvBattleCharacters.Clear();
        if (person == null) return;
        foreach (OvBattleRoom room in ship.OvBattleRooms.Where(room => IsPost(room.RoomDesign!, post)).Take(Posts))
            ship.OvBattleCharacters.Add(fights.Hire(room, person.CharacterDesignId, level, int.MaxValue - room.RoomId));
    }

    /// <summary>Fighters wait at the teleporter.</summary>
    private static bool IsPost(RoomDesign room, EnhancementType post) =>
        post == EnhancementType.Attack ? room.RoomType == RoomType.Teleport
            : room.EnhancementType == post && room.RoomType is not (RoomType.Teleport or RoomType.Trap);

    /// <summary>
    /// The gain is in hulls: what the own ship keeps more of, and the enemy less. Other fights may tell another, by the doubt. Used is the
    /// part of the fights in which the ability was.
    /// </summary>
    public readonly record struct Worth(double Gain, double Doubt, double Used);

    /// <summary>How far the own ship is ahead in the end.</summary>
    private readonly record struct Bout(double Lead, bool Used);
}
