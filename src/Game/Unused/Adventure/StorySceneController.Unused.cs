using Orvane.Game.Battle.Scene.Results;

namespace Orvane.Game.Adventure.Story;

public sealed partial class StorySceneController
{
    /// <summary>Shows what a lost story has cost. No story is lost so far.</summary>
    public void ShowDefeat()
    {
        if (missionBattle is { } battle && ending is { } phase)
            new BattleEnd(battle, OutcomeType.DefenderWon, IsReplay: false, phase.Tap) { Phase = phase }.Show();
    }

    /// <summary>Counts one of today's attempts. The server does so, too, and tells it with the player's record.</summary>
    public void RecordMissionDesignId()
    {
        int id = missionBattle?.MissionDesignId ?? 0;
        if (Missions.GetMissionDesignById(id) is not { IsSinglePlay: false } played) return;
        Dictionary<int, int> attempts = new(My.User.DailyMissionsAttempted);
        attempts[id] = played.Attempts + 1;
        My.User.ServerDailyMissionsAttempted = attempts;
    }
}
