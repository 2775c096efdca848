/*
 * Starts the reload of the player's data unless one is already marked as running. It resets the
 * failure count and clears the crew before DownloadUser begins the chain.
 */
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms.Research;

namespace Orvane.Game.Battle.Scene;

public sealed partial class BattleSceneController
{
    public void EndBattleRedownloadUserData()
    {
        if (downloadingBattleData) return;
        downloadFails = 0;
        downloadingBattleData = true;
        ResearchManager.Instance.DownloadResearches(null);
        AchievementManager.Instance.DownloadAchievements(null);
        CharacterManager.Instance.ClearCharacterCollection();
        DownloadUser();
    }
}
