using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Visit;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Settings.News;
using Orvane.Game.Social.News;
using Orvane.Game.Store.Visitors;
using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;

namespace Orvane.Game.Startup;

/// <summary>What is left in memory of the game that was played before it started anew.</summary>
internal static class FormerGame
{
    /// <summary>
    /// Forgets the player of the game before a reload: nothing of theirs may reach the next one. The managers end with what they
    /// know and with what they still wait for.
    /// </summary>
    public static void ClearOldUserData()
    {
        AlertController.ResetServerLoadQueue();
        AlertController.HideDisconnectPanel();
        // Its ships let go of their pictures, which outlive them.
        BattleManager.Instance.ClearBattleData();
        foreach (SimpleManager manager in GameRun.Current.Stage.Scenes.Lasting.GetAllBelow<SimpleManager>().ToArray())
            if (manager is not IOutlivesPlayer) manager.Retire();
        // A late answer about the last captain would be taken for one about the next.
        UserManager.Instance.StopRoutines();
        My.User.TutorialStatus = 0;
        My.User.UserStatus = 0;
        UserManager.currentQuiz = null;
        MainSceneController.returningFromMission = false;
        MainSceneController.pendingServerMessage = null;
        BattleManager.Plan = new();
        LoginSummary.Forget();
        PagedMenuPanel.infoItemsDictionary.Clear();
    }

    /// <summary>What a player has seen counts through all restarts, until somebody else signs in.</summary>
    public static void EndOtherSession()
    {
        // The fleet's starbase has an account of its own, but whoever visits it is still the same player.
        if (!My.Place.Standing.HasAccount || !OwnPrefs.ChangeTo(UserManager.Instance.userLogin.UserId)) return;
        TutorialManager.Instance.ResetStates();
        GuideController.Instance.EndGuide();
        VisitPrompts.ForgetNews();
        ActivityManager.ResetWindows();
        LoginSummaryMenuPanel.alreadySeenThisSession = false;
        AnnouncementsMenuPanel.alreadySeenThisSession = false;
        RidudivShooter.firstCollected = false;
        TaskManager.ForgetCompleted();
        ChinaLeagueManager.showDailyDeliveryPanel = true;
    }
}
