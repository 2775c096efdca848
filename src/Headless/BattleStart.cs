using Orvane.Game.Battle.Service;
using Orvane.Game.Engine.Core.Handlers;
using Orvane.Game.Engine.Core.SceneRegistry;
using Orvane.Game.Net.Transport.Designs;

namespace Orvane.Headless;

/// <summary>Brings a player into a battle as the game does: the server finds the opponent, and the scene shows both.</summary>
public static class BattleStart
{
    public static void GoToBattle(this Bench game)
    {
        game.Game.Do(() => DataUnionManager.Instance.DownloadAllDesigns(null));
        game.Settle();
        game.Game.Do(() => BattleManager.Instance.CreateBattle(Check, 0, false));
        game.Settle();
        game.Game.Do(() => BattleManager.Instance.AcceptBattle(Check, BattleManager.Instance.currentBattle!.BattleId, 0));
        game.Settle();
        game.Show(nameof(GameSceneName.BattleScene));

        static void Check(Outcome ended)
        {
            if (!ended.Succeeded) throw new InvalidOperationException(ended.Message);
        }
    }
}
