/*
 * Passes what the engine asks or announces through GameHooks on to the managers that deal with it,
 * so that the engine needn't know them. It keeps no state of its own: every answer is read at the
 * moment of the call from My, the manager singletons or static fields. Record changes go to
 * ChangeManager and ChangedRecords, news of the connection and session to HeartbeatManager, scene
 * and menu events to the tutorial and guide. GameReloads does more than pass a call on, as it
 * clears what would outlast the reload.
 */
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Net.Transport.Changes;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.Channel.Notices;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Social;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Startup.Files;
using Orvane.Game.Store.Payments;
using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Startup;

/// <summary>What the subjects answer the engine below them, and do when it tells them something.</summary>
internal sealed class SubjectHooks : GameHooks
{
    public override OvUser User => My.User;
    public override string AccessToken => UserManager.Instance.userLogin.accessToken;
    public override Setting Settings => SettingsManager.Instance.settings;
    public override bool OffersFilms => My.Place.Offers.Films;
    public override bool SpendsForFleet => My.Purse.IsOfFleet;
    public override string TellOfWaiting(OvResourceGroup missing) => PaymentHelper.TellOfWaiting(missing);
    /// <summary>
    /// The download takes a list of files, so the single id is wrapped in one; ended is handed over
    /// as its end action.
    /// </summary>
    public override void Fetch(int fileId, Action<bool> ended) => AlertController.StartAssetDownload([fileId], endAction: ended);
    public override void ShowProfile(OvCharacter member) => CharacterInfoPopupPanel.Open(member);
    /// <summary>
    /// The figure must carry a CrewFigure. The null check is suppressed here, so that is a
    /// precondition for the caller.
    /// </summary>
    public override void FillCrewValues(SceneObject values, SceneObject figure) => CrewValues.Fill(values, figure.Get<CrewFigure>()!);
    public override void ReportStep(BuriedPointEnum step) => BaseChannelSDK.Instance.ReportPlatformUserLoginInfo(step);

    public override bool AreShortcutsDisabled => TutorialManager.Instance.ShortcutsDisabled;
    public override bool TurnPage() => TutorialManager.Instance.TurnPage();
    public override bool EndTip() => TutorialManager.Instance.EndTip();

    public override void HearOfChanges(ChangeSpan told, string records) => ChangeManager.Instance.Hear(told, records);
    public override void Keep(string records) => ChangedRecords.Keep(records);
    public override void Apply(string records, bool isAtRest) => ChangedRecords.Take(records, isAtRest);
    public override void TakeUpChanges(Request asked) => ChangeManager.Instance.TakeUp(asked);
    public override void ServerIsSilent() => HeartbeatManager.Instance.TellOfSilence();
    public override void ServerIsBack() => HeartbeatManager.Instance.GoOn();
    public override void SessionMayBeOver() => HeartbeatManager.Instance.BeatSoon();
    public override bool IsSessionOver => HeartbeatManager.Instance.IsAtRest;

    /// <summary>
    /// Returns nothing and only logs, so it can't hold back a request whose path FleetRights
    /// doesn't cover. The membership in the message comes from OriginalOvUser and is left blank
    /// when there is none.
    /// </summary>
    public override void RequestLeaves(string path)
    {
        if (!FleetRights.Covers(path))
            GameRun.Current.Log.Error($"{path} is not for a {UserManager.OriginalOvUser?.AllianceMembership} at the helm of the starbase.");
    }

    public override void StartAfresh() => My.Place.StartAfresh();

    public override void GameReloads()
    {
        AlertController.ForgetWaitingMessages();
        AlertController.HideAssetDownloadPanel();
        MessageManager.Instance.ResetInboxClaimQueue();
        MessageManager.Instance.ResetInboxNotificationQueue();
        // These are static, so they would keep their values through a reload unless they were
        // reset here.
        UserManager.leagueLogin = false;
        UserManager.LeaveStarbase();
        TutorialController.BlockerSceneObject?.AppResumed();
        // The fade-out runs only for a tutorial in progress, and the flag is cleared after it, so
        // a second reload doesn't fade it out again.
        if (TutorialManager.tutorialing)
        {
            TutorialManager.Instance.FadeOutTutorial();
            TutorialManager.tutorialing = false;
        }
        ChinaBroadcastManager.Instance.CloseMessage();
    }

    /// <summary>
    /// Leaves the starbase just as GameReloads does, but keeps waiting messages, inbox queues and
    /// the tutorial as they are.
    /// </summary>
    public override void ConnectionEnds() => UserManager.LeaveStarbase();

    /// <summary>The browser would cover the popup, so it closes.</summary>
    public override void PopupAppears() => WebViewPanel.OnClosePanel();

    public override void SceneCloses() => TutorialManager.Instance.SceneChangedResetTutorialState();
    public override void MenuOpens() => GuideController.Instance.HideGuide();
    public override void MenuCloses() => TutorialManager.Instance.StepComplete(TutorialStep.CloseAchievementPanel);
}
