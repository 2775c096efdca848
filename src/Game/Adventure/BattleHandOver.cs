using Orvane.Game.Battle.Service;
using Orvane.Model.Rules;

namespace Orvane.Game.Adventure;

/// <summary>Leaves a mission for the fight that it leads to. The fight brings the mission to its end.</summary>
internal static class BattleHandOver
{
    private static BattleManager Battles => BattleManager.Instance;

    public static void Start(OvBattle battle, OvMissionEvent step)
    {
        if (step.TimeLimit > 0) battle.timeLimit = step.TimeLimit * BattleMath.FramesPerSecond;
        Battles.currentBattle = battle;
        Battles.missionEvent = step;
        BattleManager.Plan = new() { battleType = BattleType.Mission };
        if (step.MissionEventType == MissionEventType.Adventure)
        {
            Battles.missionBattles.Add(battle);
            GoToScene(GameSceneName.AdventureScene, "Preparing for Mission...");
        }
        else GoToScene(GameSceneName.InspectScene, "Preparing for Battle...");
    }

    private static void GoToScene(GameSceneName scene, string message) => GameController.LeaveFor($"{scene}", message.Translate());
}
