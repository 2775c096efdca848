using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Competition.Matchmaking.Inspection;
using Orvane.Game.Net.Transport;
using Orvane.Game.Social;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Competition.Tournaments;

/// <summary>The battles of the month's tournament: what the player has won for their fleet, and how many are left today.</summary>
public sealed class TournamentBattleMenuPanel : MenuPanel
{
    private Text descriptionText = null!, starsAmountText = null!, timeLeftText = null!, attemptsInfoText = null!;
    private Button joinButton = null!;
    private bool isLeaving;

    private static TournamentManager Tournament => TournamentManager.Instance;
    private static int Attempts => SettingsManager.Instance.settings.TournamentBonusScore;
    private static int Left => Math.Max(0, Attempts - My.User.TournamentBonusScore);
    private static bool IsOpen => Tournament.IsLastTournamentPhase && AllianceManager.Instance.PlayerIsInDivision;

    private static bool IsEligible =>
        MonthlyTournament.IsEligible(My.User, My.Now, SettingsManager.Instance.settings.TournamentFinalDuration);

    protected override void Start()
    {
        titleText!.Value = TournamentManager.Instance.Title;
        descriptionText.Value = "Does your fleet have what it takes to be number one? Challenge other fleets in your division to earn monthly prizes, and everlasting glory!".Translate()
            + "\n\n" + "You only have limited attempts per day so make them count!".Translate();
        Follow(static () => (My.User.AllianceScore, My.User.AllianceId, Left, IsOpen, IsEligible), shown =>
        {
            starsAmountText.Value = shown.AllianceScore.ToWholeString();
            attemptsInfoText.Value = My.User.AllianceId == 0
                ? $"<color=red>{"Captains fight here for their fleet. Join one first.".Translate()}</color>"
                : !AllianceManager.Instance.PlayerIsInDivision ? $"<color=red>{"Not in a Division".Translate()}</color>"
                : shown is { IsOpen: true, IsEligible: false } ? $"<color=red>{"Not Eligible".Translate()}</color>"
                : "{0} attempts left".Translate($"<color={(shown.Left < 1 ? "red" : "lime")}>{shown.Left}</color>/{Attempts}");
            joinButton.Interactable = !isLeaving && shown.IsOpen && (shown.Left > 0 || !shown.IsEligible);
        });
        Follow(static () => Tournament.IsLastTournamentPhase ? Tournament.TimeRemainingTillTournamentEnd : 0,
            left => timeLeftText.Value = left <= 0 ? "Expired".Translate()
            : $"{"Ends in:".Translate()} {SharedManager.Instance.ConvertTimeToString(left)}");
    }

    private void JoinButtonClicked()
    {
        if (IsEligible) HullCheck.Then(() => SearchCost.Raise(this, StartBattle));
        else AlertController.ShowAlert("Not Eligible".Translate(), MonthlyTournament.RefuseNewcomer(My.User), isError: true);
    }

    private void StartBattle()
    {
        isLeaving = true;
        joinButton.Interactable = false;
        InspectSceneController.Enter(new BattlePlan { isTournamentMatching = true }, "Preparing for Battle...".Translate());
    }

    private void TournamentInfoButtonClicked() => Tournament.ShowPrizes();
}
