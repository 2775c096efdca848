/*
 * Shows the player's part in the monthly tournament and starts its battles. Start sets up
 * followers for the fleet's place, the stars and attempts, and the time left; ShowPlace works out
 * the place within the division and the prize to aim for. JoinButtonClicked either tells why the
 * player can't take part or passes through the hull check and the search cost to StartBattle. From
 * then on isLeaving keeps the join button off.
 */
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
    public TournamentInfoMenuRewardItem[] rewardItems = [];

    private Text descriptionText = null!, starsAmountText = null!, timeLeftText = null!, attemptsInfoText = null!, placeText = null!,
        nextPrizeText = null!;
    private Image tournamentImage = null!;
    private Button joinButton = null!;
    private bool isLeaving;

    private static TournamentManager Tournament => TournamentManager.Instance;

    /// <summary>
    /// This depends on the time as well as the user, so it can change while the menu is open; that
    /// is why it is among the followed values.
    /// </summary>
    private static bool IsEligible =>
        MonthlyTournament.IsEligible(My.User, My.Now, SettingsManager.Instance.settings.TournamentFinalDuration);

    protected override void Start()
    {
        Follow(static () => Tournament.Title, title => titleText!.Value = title);
        descriptionText.Value = "Does your fleet have what it takes to be number one? Challenge other fleets in your division to earn monthly prizes, and everlasting glory!".Translate()
            + "\n\n" + "You only have limited attempts per day so make them count!".Translate();
        AllianceManager.Instance.DownloadAllianceLeaderboards(0, 100, null);
        Follow(static () => SettingsManager.Instance.settings.TournamentSpriteId,
            picture => tournamentImage.SetPicture(SpriteManager.Instance.GetSpriteById(picture)));
        // Division 0 stands for a player without a fleet.
        Follow(static () => (Division: My.Fleet?.DivisionDesignId ?? 0, Rank: My.User.AllianceRanking),
            fleet => ShowPlace(fleet.Division, fleet.Rank));
        Follow(static () => (My.User.AllianceScore, My.User.AllianceId, Tournament.AttemptsLeft, Tournament.IsOpen, IsEligible), shown =>
        {
            starsAmountText.Value = shown.AllianceScore.ToWholeString();
            // The order matters: a missing division is told before anything else, and a player who
            // isn't eligible reads so only while the tournament is open. Everybody else sees their
            // attempts.
            attemptsInfoText.Value =
                !AllianceManager.Instance.PlayerIsInDivision ? $"<color=red>{"Not in a Division".Translate()}</color>"
                : shown is { IsOpen: true, IsEligible: false } ? $"<color=red>{"Not Eligible".Translate()}</color>"
                : Tournament.TellAttempts();
            // Players who aren't eligible keep the button, even without attempts, because the
            // click tells them why. isLeaving is tested here since a later change of these values
            // would otherwise turn the button on again.
            joinButton.Interactable = !isLeaving && shown.IsOpen && (shown.AttemptsLeft > 0 || !shown.IsEligible);
        });
        Follow(static () => (HasBegun: Tournament.IsLastTournamentPhase,
            Left: Tournament.IsLastTournamentPhase ? Tournament.TimeRemainingTillTournamentEnd
                : (int)(Tournament.TournamentStartDate - My.Now).TotalSeconds),
            time => timeLeftText.Value = $"{(time.HasBegun ? "Ends in:" : "Starts in:").Translate()} "
                + SharedManager.Instance.ConvertTimeToString(time.Left));
    }

    /// <summary>Where the fleet stands, and what the next better place brings; without one, what the first place does.</summary>
    /// <param name="rank">Among the fleets of all divisions; 0 before the finals.</param>
    private void ShowPlace(int divisionId, int rank)
    {
        // Whoever has no fleet yet reads what the best ones get.
        DivisionDesign? division = Tournament.divisionDesignDict.GetValueOrDefault(divisionId);
        // The fleet division with the lowest MinRank stands in, so the prize shown is that of the
        // top division.
        DivisionDesign? shown = division ?? Tournament.divisionDesignDict.Values
            .Where(static design => design.DivisionType == DivisionType.Fleet).MinBy(static design => design.MinRank);
        // Turns the rank among all fleets into a place in the division, counted from 1: with a
        // MinRank of 9, rank 11 is place 3. A rank above the division's range counts as place 1,
        // and 0 means no place is known.
        int place = division == null || rank == 0 ? 0 : Math.Max(1, rank - division.MinRank + 1);
        placeText.Value = division == null ? "No place yet".Translate()
            : place == 0 ? division.DivisionName
            : "{0}, place {1}".Translate(division.DivisionName, place);
        rewardItems[0].Object.Active = shown != null;
        if (shown == null) return;
        List<DivisionPrizes> prizes = DivisionPrizes.Of(shown);
        // First counts from 0 and place from 1, so the last entry with First below place is the
        // player's own. Place 4 finds the entry with First 3.
        int own = place == 0 ? 0 : prizes.FindLastIndex(entry => entry.First < place);
        nextPrizeText.Value = (own == 0 ? "First prize" : "Next prize").Translate();
        // Entries run from best to worst, so the one before the player's own is the next better.
        // Place 2 is shown the first prize; place 1 has nothing above it and stays at entry 0.
        DivisionPrizes next = prizes[Math.Max(0, own - 1)];
        rewardItems[0].Show(next.Places, next.Prizes, isOwn: false);
    }

    private void JoinButtonClicked()
    {
        // The steps are nested, so the search cost comes up only after the hull check has let the
        // player through, and StartBattle runs only from there.
        if (IsEligible) HullCheck.Then(() => SearchCost.Raise(this, StartBattle));
        else AlertController.ShowAlert("Not Eligible".Translate(),
            "You can't participate in the tournament so soon after joining a new fleet. Please try again later.".Translate()
            + " " + MonthlyTournament.RefuseNewcomer(My.User), isError: true);
    }

    private void StartBattle()
    {
        // Set before the scene changes, and the button is turned off by hand because isLeaving
        // isn't among the followed values.
        isLeaving = true;
        joinButton.Interactable = false;
        InspectSceneController.Enter(new BattlePlan { isTournamentMatching = true }, "Preparing for Battle...".Translate());
    }

    private void TournamentInfoButtonClicked() => Tournament.ShowPrizes();
}
