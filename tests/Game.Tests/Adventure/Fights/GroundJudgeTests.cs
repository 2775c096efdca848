/*
 * Plays ground fights in the full game and checks that BattleJudge reaches the same result from
 * the record alone. The first test presses buttons at random through Press, writes the chosen crew
 * and the turns into the battle, and compares outcome, last frame and fallen with those of the
 * judge. The second goes through a server that has a judge of its own, and looks at which outcome
 * is stored. The crew must be saved with their level before the game starts.
 */
using Orvane.Game.Adventure.Fights;
using Orvane.Game.Battle.Service;
using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Tests.Adventure.Fights;

/// <summary>The server fights again what players have won on foot.</summary>
public sealed class GroundJudgeTests : IDisposable
{
    private const int Level = 35;

    /// <summary>
    /// Made anew for each test and ended by Dispose, so no battle of one test is seen by another.
    /// </summary>
    private readonly RestartingServer server = new(judge: new BattleJudge());

    public void Dispose() => server.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_fight_goes_the_same_way_again_whatever_the_player_has_pressed(int seed)
    {
        // Presses come from this generator, while the fight has its own, started from RandomSeed.
        // The judge never sees the presses themselves, only the turns that came of them.
        Random chance = new(seed);
        Player player = Player.AtHome(shipLevel: 10, server);
        foreach (OvMainCharacter member in player.All<OvMainCharacter>())
        {
            member.Level = Level;
            player.Save(member);
        }
        Bench game = player.PlayAboard();
        // Puts a battle in place by hand, so that the test knows its seed and holds the object in
        // which the scene later writes the outcome. The ship is written down before the fight,
        // with the crew as they begin.
        OvBattle battle = game.Ask(() => BattleManager.Instance.currentBattle = new()
        {
            BattleType = BattleType.Mission,
            RandomSeed = seed,
            AdventureXml = "541:36|542:36|543:38,3",
            AttackingShipXml = My.Ship.Serialize(),
        });
        // The scene's mission event and the battle record must name the same enemies, or the judge
        // would fight others than the player did.
        game.Do(() => BattleManager.Instance.missionEvent = new() { EventXmlString = battle.AdventureXml });
        game.Show(nameof(GameSceneName.AdventureScene));
        game.Run(1);
        game.Do(static () =>
        {
            foreach (CharacterAdventureEntity member in EasyFight.Crew.Take(GroundRules.Places).ToArray())
                AdventureSceneController.Instance!.AddCrewToBattle(member);
        });
        game.Click("startAdventureButton");
        GroundBattle fight = game.Stage.Find<AdventureSceneController>()!.Fight;
        // Half a second of play passes between presses, so they fall into running turns and into
        // waiting ones.
        for (; battle.OutcomeType == OutcomeType.Playing; game.Run(0.5f)) game.Do(() => Press(fight, chance));
        game.Do(() =>
        {
            // The choice of crew goes first, in its order, because it decides who stands on which
            // line; the turns follow as they were played.
            battle.Commands = BattleCommands.Write([
                .. fight.selectedCharacterEntities.Select(static member =>
                    $"""<Command CommandType="SelectCharacter" CharacterId="{member.Id}" />"""),
                .. fight.Turns.Select(static turn => turn.Serialize()),
            ]);
            BattleVerdict verdict = new BattleJudge().Judge(battle);
            Assert.Equal((battle.OutcomeType, fight.CurrentFrame), (verdict.Outcome, verdict.EndFrame));
            // Compares the ids in the order of choice: those who were sent, less those whom the
            // judge counts as fallen, must be those who survived in the game.
            Assert.Equal(fight.Survivors.Select(static member => member.Id),
                fight.selectedCharacterEntities.Select(static member => member.Id).Except(verdict.Fallen));
        });
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_who_has_fought_has_won(bool isFought)
    {
        Player player = Player.AtHome(shipLevel: 10, server).ReadyFor(EasyFight.Stamp);
        Bench game = EasyFight.Begin(player);
        if (isFought) game.Click("autoBattleButton");
        else game.Do(static () => AdventureSceneController.Instance!.FinalizeBattle(OutcomeType.AttackerWon));
        game.RunUntilShown("gameOverButton");
        game.Settle();
        Assert.Equal(isFought ? OutcomeType.AttackerWon : OutcomeType.DefenderWon, player.All<OvBattle>().Single().OutcomeType);
    }

    /// <summary>
    /// Does what a player might do at this moment, which is often nothing. One press in twelve
    /// flips auto; the others give a command, but only while the fight waits for one.
    /// </summary>
    private static void Press(GroundBattle fight, Random chance)
    {
        bool isAsked = fight is { turnRunning: false, currentTurnCharacter.adventureTeam: CharacterAdventureEntity.PlayersTeam };
        if (chance.Next(12) == 0)
        {
            fight.autoBattleEnabled = !fight.autoBattleEnabled;
            // The fight is already waiting for a command, so switching to auto must also decide
            // the present turn, or it would wait on.
            if (isAsked && fight.autoBattleEnabled) fight.DecideAdventureTurn();
        }
        else if (isAsked)
        {
            CharacterAdventureEntity member = fight.currentTurnCharacter!;
            // Of eight numbers 0 waits, 1 defends, 2 to 5 use the power if there is one, and the
            // rest attack. Somebody without a power therefore attacks in six cases of eight.
            AdventureCommandTypes command = chance.Next(8) switch
            {
                0 => AdventureCommandTypes.Wait,
                1 => AdventureCommandTypes.Defend,
                < 6 when GroundBattle.HasPower(member) => AdventureCommandTypes.Ability,
                _ => AdventureCommandTypes.Attack,
            };
            // A power that isn't charged yet is only charged by this command and needs no target;
            // once charged, its own targets count.
            GroundTargets targets = command == AdventureCommandTypes.Attack ? GroundTargets.Foes
                : command == AdventureCommandTypes.Ability && member.charged ? GroundAbility.Of(member).Targets : GroundTargets.None;
            CharacterAdventureEntity[] open = [.. fight.BattleCharacterEntities.Where(one => fight.IsOpen(one, targets))];
            // When a target is needed and nobody is open to it, nothing is sent, and a later press
            // tries again.
            if (targets == GroundTargets.None) fight.Obey(command);
            else if (open.Length > 0) fight.Obey(command, open[chance.Next(open.Length)]);
        }
    }
}
