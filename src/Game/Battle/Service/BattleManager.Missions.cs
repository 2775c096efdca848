using System.Text.Json;
using Orvane.Model.Shared.Json;

namespace Orvane.Game.Battle.Service;

/// <summary>The ends of missions that no ships decide. The server can't find them out, so none may get lost.</summary>
public sealed partial class BattleManager
{
    internal const string MissionEndKey = "LastMissionEnd";

    /// <summary>Tells the server how it ended. When the game ends before there is an answer, the next start tells it again.</summary>
    /// <param name="survivors">The ids of the player's crew who still stand after a fight.</param>
    public void FinaliseMission(OvBattle battle, string commands, string survivors, Action<Outcome> booked) =>
        Tell(new()
        {
            BattleId = battle.BattleId,
            ShipId = battle.AttackingShipId,
            Outcome = battle.OutcomeType,
            Commands = commands,
            Survivors = survivors,
        }, ended =>
        {
            if (ended.Succeeded)
            {
                booked(ended);
                return;
            }
            AlertController.ToggleTransitionScreen(false);
            AlertController.ShowError(ended.Message, static () => GameController.ReloadGame());
        });

    /// <summary>At a start: tells the server what it hasn't heard of the last mission, before anybody asks what the player has.</summary>
    public void TellLastMission(Action<Outcome> done)
    {
        string kept = Stage.Platform.Prefs.GetText(MissionEndKey);
        if (kept.Length == 0 || !My.Place.Standing.HasCareer)
        {
            done(default);
            return;
        }
        MissionEnd end;
        try
        {
            end = Jsonable.FromJson<MissionEnd>(kept);
        }
        catch (JsonException fault)
        {
            Stage.Run.Log.Warning($"The end of the last mission can't be read. {fault.Message}");
            Stage.Platform.Prefs.Remove(MissionEndKey);
            done(default);
            return;
        }
        Tell(end, ended =>
        {
            if (ended.Succeeded)
                AlertController.ShowAlert("Your last mission".Translate(), "It counts now: the server has heard how it ended.".Translate());
            else if (ended.Error.IsFinal)
                AlertController.ShowError($"{"Your last mission could not be counted.".Translate()} {ended.Message}");
            done(default);
        });
    }

    private void Tell(MissionEnd end, Action<Outcome> done)
    {
        OvBattle battle = new() { BattleId = end.BattleId, AttackingShipId = end.ShipId, OutcomeType = end.Outcome };
        FinaliseBattle(battle, 0, end.Commands, end.Survivors, evaluateBattleReport: false,
            Unheard.Keep(MissionEndKey, end.ToJson(), done));
    }
}
