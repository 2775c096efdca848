using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Settings.Account;
using Orvane.Game.Startup.Files;
using Orvane.Model.Rules.Deeds;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Social.Fleet;

/// <summary>What a player can do about a fleet.</summary>
public sealed partial class AllianceMenuPanel
{
    private const int SecondsToThink = 3;

    /// <summary>Who leads the fleet when the player leaves; nobody unless they do now.</summary>
    private string successor = "";

    /// <summary>Asks a fleet to take the player in, and tells them how that went.</summary>
    public static void Apply(OvAlliance fleet, Action? joined = null)
    {
        SoundManager.Click();
        if (fleet.Refuse(My.User, My.Ship) is { } reason)
        {
            AlertController.ShowError(reason);
            return;
        }
        Fleets.JoinAlliance(AlertController.WaitThen<OvAlliance>(asked =>
        {
            AlertController.ShowAlert("Fleet".Translate(),
                (My.User.IsFleetMate() ? "You are in \"{0}\" now!" : "You sent the application to \"{0}\"!").Translate(
                    asked.AllianceName.WithoutMarks()));
            joined?.Invoke();
        }, message: "Joining...".Translate()), fleet.AllianceId);
    }

    private void JoinAlliance() => Apply(fleet, static () => MenuPanelController.CloseAllMenuPanels());

    private void LeaveAlliance()
    {
        memberOptions.CheckIfNeedUpdateMembership();
        // Captains who only wait to be let in don't keep a fleet going.
        bool isLast = My.User.IsMember() && !allianceMembers.Exists(static member => member.Id != My.User.Id && member.IsMember());
        string question = isLast
            ? FleetTolls.Disband(fleet).Below("You are the last member of this Fleet. The Fleet will disband after you leave.".Translate())
            : "Are you sure you want to leave your Fleet?".Translate();
        if (successor.Length > 0) question += $"\n{"{0} will be its Fleet Admiral.".Translate(successor.WithoutMarks())}";
        if (!isLast && TournamentManager.Instance.IsLastTournamentPhase)
        {
            string loss = ("Your tournament score will remain with the Fleet but you will lose all potential rewards for the current "
                + "tournament! You will also not be able to rejoin this fleet for the rest of tournament finals.").Translate();
            question += $"\n<color=red>{loss}</color>";
        }
        // Whoever is refused sees who is left now.
        AlertController.ShowOptionPanel("Fleet".Translate(), question,
            () => Fleets.LeaveAlliance(this.WaitThen(HandleClose, () => heard++), isLast), countdownTime: SecondsToThink);
    }

    /// <summary>Leads to the starbase. An admiral without one can buy it.</summary>
    private void OpenEditStation()
    {
        int id = fleet.AllianceId;
        if (fleet.AllianceShipUserId != 0) MatchmakingController.InspectStarbase(fleet, () => Browse(id));
        else if (allianceMembers.Count(static member => member.IsMember()) < FleetSizes.ForStarbase)
            AlertController.ShowAlert("Fleet".Translate(),
                "You need at least 10 approved members in your Fleet to build a Starbase.".Translate(), isError: true);
        else
        {
            ShipDesign? plan = ShipManager.Instance.GetShipDesignById(ShipManager.StarbaseDesignId);
            AlertController.StartAssetDownload(AssetDownloadHelper.FilesOf(plan), endAction: static _ => AllianceStationMenuPanel.Open());
        }
    }

    private void OpenDonateRidudivMenu() => DonationMenuPanel.Open()?.donateAction = () => fleet = My.Fleet ?? fleet;

    private void ReportAlliance()
    {
        AlertController.ShowOptionPanel("Report".Translate(), "Do you want to report this Fleet for inappropriate name?".Translate(),
            () => SupportDesk.WriteToSupport("Reporting Inappropriate Fleet Name",
                $"Reported Player Username: {fleet.AllianceName}\n\nReporting Player Username: {My.ShipIfAny?.ShipName}"));
    }
}
