using Orvane.Game.Ai;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Regional.Events.StarParty;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.Novice.Week;
using Orvane.Game.Social;
using Orvane.Game.Social.Friends;

namespace Orvane.Game.Startup;

/// <summary>What is left in memory of the game that was played before it started anew.</summary>
internal static class FormerGame
{
    /// <summary>Forgets the player of the game before a reload: nothing of theirs may reach the next one.</summary>
    public static void ClearOldUserData()
    {
        AlertController.ResetServerLoadQueue();
        if (!SettingsManager.Instance.settings.IsFlagEnabled(SettingFlags.UseHeartbeatWebsocket))
            HeartbeatManager.Instance.StopHeartbeatCheck();
        MessageManager.Instance.ClearAllMessages();
        MessageManager.Instance.importantMessageDict.Clear();
        FriendManager.Instance.userFriends.Clear();
        AllianceManager.Instance.PlayerOvAlliance = null;
        CharacterManager.Instance.ClearCharacterCollection();
        ShipManager.Instance.playerOvShip = null;
        AIManager.Instance.ClearCopyAI();
        PusherManager.Instance.UnSubscribeFromAllChannels();
        UserManager.Instance.user.TutorialStatus = 0;
        UserManager.Instance.user.UserStatus = 0;
        UserManager.currentQuiz = null;
        MainSceneController.returningFromMission = false;
        BattleManager.Plan = new();
        BattleManager.Instance.ClearBattleData();
        BattleManager.Instance.selectedBattleItem = null;
        AchievementManager.Instance.ClearAchievements();
        TaskManager.Instance.ClearAllTasks();
        GalaxyManager.Instance.ClearAllData();
        ResearchManager.Instance.ClearData();
        ActivityManager.Instance.ClearCache();
        NoviceActivityManager.Instance.ClearCache();
        ChinaLeagueManager.Instance.ClearCache();
        StarPartyActivityManager.Instance.ClearCache();
    }
}
