using Orvane.Game.Battle.Service;
using Orvane.Game.Engine.Core.SceneRegistry;
using Orvane.Model.Records.Battle;
using Orvane.Model.Shared.Enums;
using Outcome = Orvane.Game.Engine.Core.Handlers.Outcome;

namespace Orvane.Headless;

/// <summary>Brings a player into a battle as the game does: the server finds the opponent, and the scene shows both.</summary>
public static class BattleStart
{
    private const int LastFrame = 7200;

    private static BattleManager Battles => BattleManager.Instance;

    /// <param name="marker">The ship on the map that is attacked; 0 for any opponent.</param>
    public static void GoToBattle(this Bench game, int marker = 0)
    {
        game.BeginBattle(marker);
        game.Show(nameof(GameSceneName.BattleScene));
    }

    /// <summary>Into a battle between other ships than the server has found.</summary>
    public static void GoToBattle(this Bench game, OvBattle between)
    {
        game.BeginBattle();
        game.Do(() =>
        {
            OvBattle battle = Battles.currentBattle!;
            battle.AttackingShipXml = between.AttackingShipXml;
            battle.DefendingShipXml = between.DefendingShipXml;
            battle.RandomSeed = between.RandomSeed;
            // The server's have been read already.
            Battles.ClearShipReferences();
        });
        game.Show(nameof(GameSceneName.BattleScene));
    }

    /// <summary>The player watches a battle of theirs, in which nobody has given any commands.</summary>
    public static void GoToReplay(this Bench game)
    {
        game.BeginBattle();
        game.SendRequest(check =>
        {
            OvBattle battle = Battles.currentBattle!;
            battle.OutcomeType = OutcomeType.Draw;
            battle.BattleEndFrame = LastFrame;
            Battles.FinaliseBattle(battle, 0, "", null, evaluateBattleReport: false, check);
        });
        game.Do(static () => BattleManager.Plan = new() { replayId = Battles.currentBattle!.BattleId });
        game.SendRequest(static check => Battles.GetBattle(BattleManager.Plan.replayId, check));
        game.Show(nameof(GameSceneName.BattleScene));
    }

    private static void BeginBattle(this Bench game, int marker = 0)
    {
        game.SendRequest(check =>
        {
            if (marker == 0) Battles.CreateBattle(check, 0, isTournamentMatch: false);
            else Battles.CreateBattleFromMarker(check, marker, 0);
        });
        game.SendRequest(static check => Battles.AcceptBattle(check, Battles.currentBattle!.BattleId, 0));
    }

    private static void SendRequest(this Bench game, Action<Action<Outcome>> request)
    {
        game.Do(() => request(static ended =>
        {
            if (!ended.Succeeded) throw new InvalidOperationException(ended.Message);
        }));
        game.Settle();
    }
}
