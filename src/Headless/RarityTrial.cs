using Orvane.Game.Battle.Simulation;
using Orvane.LocalServer;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Headless;

/// <summary>
/// What the rarity of a crew is worth: the ready-made ships of a level fight their equals, and everybody aboard but the captain is drawn
/// among people of one rarity and the same trade. Everybody on both ships knows all that such a ship allows.
/// </summary>
public sealed class RarityTrial(Fights fights, DesignTables tables, int shipLevel, int rounds)
{
    private const int LevelsApart = 1;

    /// <summary>The first friends come only once.</summary>
    private readonly ILookup<Rarity, CharacterDesign> people = tables.All<CharacterDesign>().Where(static person =>
        CrewTrial.IsForPlayers(person) && (person.Chance > 0 || person.HasFlag(CharacterDesignFlagType.CanCreateViaPrestige)
            || person.HasFlag(CharacterDesignFlagType.IsPrize))).ToLookup(static person => person.Rarity);

    public IEnumerable<Rarity> Rarities => people.Select(static equals => equals.Key).Order();

    /// <summary>Whether each of the battles is won. They are the same for all rarities.</summary>
    public bool[] Fight(Rarity rarity)
    {
        (ReadyShip Own, ReadyShip Enemy, int Seed)[] bouts =
        [
            .. from own in fights.Opponents(shipLevel)
            from enemy in fights.Opponents()
            where enemy != own && Math.Abs(fights.LevelOf(enemy) - shipLevel) <= LevelsApart
            from seed in Enumerable.Range(1, rounds)
            select (own, enemy, seed),
        ];
        return
        [
            .. bouts.AsParallel().AsOrdered().Select(bout =>
            {
                OvBattle battle = fights.Between(bout.Own, bout.Enemy, bout.Seed);
                battle.AttackingShipXml = Fights.Change(battle.AttackingShipXml, ship => Hire(ship, [.. people[rarity]], new(bout.Seed)));
                battle.DefendingShipXml = Fights.Change(battle.DefendingShipXml, CrewTrial.Train);
                BattleFrameController course = fights.Begin(battle);
                course.RunTo(int.MaxValue);
                return course.Outcome == OutcomeType.AttackerWon;
            }),
        ];
    }

    private void Hire(OvBattleShip ship, CharacterDesign[] equals, Random chance)
    {
        ship.OvBattleCharacters.Replace(ship.OvBattleCharacters.Select(Follow));
        CrewTrial.Train(ship);

        OvBattleCharacter Follow(OvBattleCharacter member)
        {
            if (member.CharacterDesign!.IsCaptain) return member;
            CharacterDesign[] skilled = [.. equals.Where(person => person.Trade == member.CharacterDesign.Trade)];
            // Where nobody has the trade, anybody takes the post.
            CharacterDesign[] candidates = skilled.Length > 0 ? skilled : equals;
            return fights.Hire(ship.OvBattleRooms.First(room => room.RoomId == member.RoomId),
                candidates[chance.Next(candidates.Length)].CharacterDesignId, 1, member.CharacterId);
        }
    }
}
