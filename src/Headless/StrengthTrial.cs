using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.LocalServer;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;

namespace Orvane.Headless;

/// <summary>
/// What a room, an ability or a thing is worth: the same fights between captains of the tables, once with it and once with the level below,
/// or without it.
/// </summary>
public sealed class StrengthTrial(Fights fights)
{
    /// <summary>A counter is of use only against few: these are enough to meet one of them.</summary>
    private const int Owners = 4, LevelsApart = 2;

    /// <summary>How often all of them are met in vain.</summary>
    private const int Patience = 4;

    /// <summary>
    /// Whether anything that either ship or its crew lose depends on it. Ends with the first fight that goes another way.
    /// </summary>
    public bool MakesDifference(Strength tried) =>
        Enumerable.Range(1, Patience).SelectMany(seed => Bouts(tried, [seed]))
            .Any(bout => !Course(bout, tried.Has).SequenceEqual(Course(bout, tried.Lacks)));

    public Worth Measure(Strength tried, int rounds)
    {
        (bool Differs, double Gain, Odds.Pair Won)[] fought =
        [
            .. Bouts(tried, Enumerable.Range(1, rounds)).ToArray().AsParallel().Select(bout =>
            {
                State[] with = [.. Course(bout, tried.Has)], without = [.. Course(bout, tried.Lacks)];
                return (!with.SequenceEqual(without), Lead(with) - Lead(without), new Odds.Pair(with[^1].IsWon, without[^1].IsWon));
            }),
        ];
        if (fought.Length == 0) return default;
        double gain = fought.Average(static fight => fight.Gain);
        double spread = Math.Sqrt(fought.Average(fight => Math.Pow(fight.Gain - gain, 2)));
        return new(fought.Length, fought.Count(static fight => fight.Differs), gain, spread / Math.Sqrt(fought.Length),
            new([.. fought.Select(static fight => fight.Won)]));

        double Lead(State[] course) => tried.Heals ? course[^1].Health : course[^1].Hull - course[^1].EnemyHull;
    }

    /// <summary>
    /// Those who can have it, nearest to its level first, attacked by their equals and neighbors. They take turns: what is of use only on
    /// some ships, or against some, shows soon.
    /// </summary>
    private IEnumerable<Bout> Bouts(Strength tried, IEnumerable<int> seeds) =>
        from own in fights.Opponents().OrderBy(ship => Math.Abs(fights.LevelOf(ship) - tried.Level))
            .Where(ship => CanHave(ship, tried)).Take(Owners)
        from attack in fights.Opponents().Where(ship => Apart(ship, own) <= LevelsApart && fights.Has(ship, tried.Answers))
            .OrderBy(ship => Apart(ship, own)).Index()
        from seed in seeds
        orderby attack.Index
        select new Bout(own, attack.Item, seed);

    /// <summary>Whether some captain of that level has it. Rooms count from the level on at which the shop sells them.</summary>
    public bool IsAboard(Strength tried, int level) =>
        fights.Opponents(level).Select(ship => fights.Between(ship, ship, 1).DefendingOvShip!).Any(ship => tried.Table switch
        {
            "CharacterDesigns" => ship.OvBattleCharacters.Any(member => member.CharacterDesignId == tried.Id),
            "ItemDesigns" => ship.OvBattleItems.Any(item => item.ItemDesignId == tried.Id),
            _ => true,
        });

    private bool CanHave(ReadyShip ship, Strength tried)
    {
        OvBattle battle = fights.Between(ship, ship, 1);
        return tried.Has(battle, battle.DefendingOvShip!);
    }

    /// <summary>
    /// What both ships and their crew have left after each second. It is fought no further than somebody asks, in turn with others.
    /// </summary>
    private IEnumerable<State> Course(Bout bout, Func<OvBattle, OvBattleShip, bool> equip)
    {
        OvBattle battle = fights.Between(bout.Enemy, bout.Own, bout.Seed);
        battle.DefendingShipXml = Fights.Change(battle.DefendingShipXml, ship =>
        {
            equip(battle, ship);
            ship.Hp = ship.MaxHp / 100;
        });
        BattleFrameController course = fights.Begin(battle);
        Lookups own = Lookups.Current;
        while (course.battleRunning)
        {
            Lookups.Current = own;
            course.RunTo(course.currentFrame + BattleFrameController.FRAME_SIZE);
            ShipBattleEntity defender = course.defendingShipEntity!, attacker = course.attackingShipEntity!;
            yield return new(defender.HullShare, attacker.HullShare, Health(defender), Health(attacker),
                course.Outcome == OutcomeType.DefenderWon);
        }
    }

    private static double Health(ShipBattleEntity ship) => ship.characterEntities.Sum(static member => member.Hp / member.MaxHp);

    private int Apart(ReadyShip one, ReadyShip other) => Math.Abs(fights.LevelOf(one) - fights.LevelOf(other));

    /// <summary>
    /// The gain is in hulls: what the own ship keeps more of, and the enemy less. Of what heals it is in members of the crew. Other fights
    /// may tell another, by the doubt.
    /// </summary>
    public readonly record struct Worth(int Fights, int Changed, double Gain, double Doubt, Odds Odds)
    {
        public bool IsFault => Changed == 0 || Odds.DecidesAlone || Odds.IsLoss;
    }

    /// <summary>The parts of the whole that are left.</summary>
    private readonly record struct State(double Hull, double EnemyHull, double Health, double EnemyHealth, bool IsWon);

    private readonly record struct Bout(ReadyShip Own, ReadyShip Enemy, int Seed);
}
