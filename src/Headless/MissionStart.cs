using Orvane.Game.Adventure;
using Orvane.Game.Adventure.Story;
using Orvane.Game.Battle.Service;
using Orvane.Game.Engine.Core.SceneRegistry;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;

namespace Orvane.Headless;

/// <summary>Brings a player into a mission as the game does.</summary>
public static class MissionStart
{
    /// <summary>The player has done all that the mission follows. Before their game begins.</summary>
    public static Player ReadyFor(this Player player, int missionDesignId)
    {
        List<int> before = player.See(known =>
        {
            List<int> ids = [];
            MissionDesign? mission = known.World.Find<MissionDesign>(missionDesignId);
            while (mission is { RequiredMissionDesignId: not 0 })
            {
                ids.Add(mission.RequiredMissionDesignId);
                mission = known.World.Find<MissionDesign>(mission.RequiredMissionDesignId);
            }
            return ids;
        });
        player.Change<OvUser>(user => user.CompletedMissionDesignIds = before);
        return player;
    }

    /// <summary>Goes to a mission, until its story is being told.</summary>
    public static void GoToMission(this Bench game, int missionDesignId)
    {
        game.Do(() => StorySceneController.Enter(new ToldMission(MissionManager.Instance.GetMissionDesignById(missionDesignId)!)));
        game.Run(2.5f);
    }

    /// <summary>Goes to a fight of crew against crew, for which the player chooses who comes along.</summary>
    public static void GoToGroundBattle(this Bench game, int missionDesignId, int missionEventId)
    {
        game.Do(() => MissionManager.Instance.CreateMission(opened =>
        {
            if (!opened.Succeeded) throw new InvalidOperationException(opened.Message);
            BattleManager.Instance.missionEvent = MissionManager.Instance.GetMissionEventById(missionEventId);
            MissionManager.Instance.SelectMissionEvent(begun =>
                BattleManager.Instance.currentBattle = begun.Succeeded
                    ? begun.Value.Battle : throw new InvalidOperationException(begun.Message),
                opened.Value.Battle!.BattleId, missionEventId, 0);
        }, missionDesignId, null));
        game.Settle();
        game.Show(nameof(GameSceneName.AdventureScene));
    }
}
