using Orvane.Game.Competition.Ladder;
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Net.Transport;
using Orvane.Game.SeasonPass;
using Orvane.Game.Settings.News;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Social.News;

/// <summary>
/// One line of the news at home. Each of these fills it; its frame tells facts from what is still to come and what happens today.
/// </summary>
public sealed class AnnouncementsMenuNewsLog : Component
{
    private const string Fact = "NewsFrame01", Countdown = "NewsFrame02", Today = "NewsFrame03";

    /// <summary>"Today" and "tomorrow" are the player's own days.</summary>
    private static DateTime Now => My.Now.OnTheWall();

    public Image icon = null!;
    public Text text = null!;

    /// <summary>Counts the days until the finals begin, and from then on until the month's last day.</summary>
    public void ShowTournamentCalender()
    {
        TournamentManager tournament = TournamentManager.Instance;
        DateTime start = tournament.TournamentStartDate.OnTheWall(), lastDay = TournamentManager.MonthEnd.AddDays(-1);
        string name = tournament.Title;
        if (start > Now) ShowStart("NewsTourIcon", start, name);
        else if (Now < start.AddDays(1)) ShowLine(Today, "NewsTourIcon", "{0} has started!".Translate(name));
        // East of Greenwich the last hours fall on the next morning.
        else if (Now >= lastDay) ShowLine(Today, "NewsTourIcon", "{0} ends today!".Translate(name));
        else ShowLine(Countdown, "NewsTourIcon", Count(lastDay, name, "{0} days until {1} ends!", "{0} ends tomorrow!"));
    }

    /// <summary>Without a next season the line stays as it is.</summary>
    public void ShowBattlePassCalender()
    {
        if (SeasonManager.Instance.CurrentActiveSeasonDesign is { } season && season.FromDate.OnTheWall().Date == Now.Date)
            ShowStart("NewsBPIcon", season.FromDate.OnTheWall(), season.SeasonName);
        else if (SeasonManager.Instance.NextSeasonDesign is { } next) ShowStart("NewsBPIcon", next.FromDate.OnTheWall(), next.SeasonName);
        else ShowLine(Countdown, "NewsBPIcon", text.Value);
    }

    public void ShowGlobalSituation(SituationDesign situationDesign)
    {
        ShowLine(Fact, "", $"<color=yellow>{situationDesign.SituationName}</color>\n{situationDesign.SituationDescription}");
        icon.SetPicture(situationDesign.IconSprite);
    }

    /// <summary>Until the largest hull there is always a next one, and a reason to want it.</summary>
    public void ShowNextHull(ShipDesign hull, string prospect)
    {
        string[] homeless = [.. Prospects.WithoutPlace(My.Ship, hull).Select(static room => room.RoomName)];
        string limit = homeless.Length == 0 ? "" : " "
            + "As your ship is built, it has no place for {0:this new room|these new rooms}: {1}.".Translate(
                homeless.Length, string.Join(", ", homeless));
        ShowLine(Countdown, "", $"<color=yellow>{"Next hull: {0}".Translate(hull.ShipDesignName)}</color>\n{prospect.Translate()}{limit}");
        icon.SetPicture(hull.LogoSprite);
    }

    public void ShowNewPlayers() =>
        ShowLine("newMenuCharacterButtonIcon", "{0} new rookies have joined the galaxy today.",
            SettingsManager.Instance.settings.NewUserCount);
    public void ShowTrainingLogs() =>
        ShowLine("SummaryIcon_Training", "{0} crews have finished training.", LoginSummary.Current.totalTrainingCompletedCrews);
    public void ShowMarketLogs() =>
        ShowLine("SummaryIcon_Market", "{0} items successfully sold on the market.", LoginSummary.Current.totalSoldItems);
    public void ShowMiningLogs() =>
        ShowLine("SummaryIcon_Mine", "{0} Mining Drone ready for collection.", LoginSummary.Current.totalMiningDronesCompleted);

    public void ShowRankings()
    {
        ShowLine(Fact, "trophyIcon", "Rank: Updating...".Translate());
        if (LadderManager.Instance.PlayerRankingsUpdated) UpdatePlayerRankings();
        else LadderManager.Instance.GetPlayerRankings(this.WhileHere(_ => UpdatePlayerRankings()));
    }

    private void UpdatePlayerRankings() => text.Value = LadderManager.Instance.GetPlayerRankingText();

    private void ShowLine(string picture, string words, int count) =>
        ShowLine(Fact, picture, words.Translate($"<color=yellow>{count}</color>"));

    private void ShowLine(string border, string picture, string words)
    {
        Object.Get<Image>()!.SetFrame(SpriteManager.GetSpriteByKey(border));
        icon.SetPicture(SpriteManager.GetSpriteByKey(picture));
        text.Value = words;
    }

    private void ShowStart(string picture, DateTime start, string name)
    {
        if (start.Date == Now.Date) ShowLine(Today, picture, "{0} starts today!".Translate(name));
        else ShowLine(Countdown, picture, Count(start, name, "{0} days until {1} starts!", "{0} starts tomorrow!"));
    }

    /// <summary>Whole days, a part of one included.</summary>
    private static string Count(DateTime moment, string name, string inDays, string tomorrow)
    {
        double days = (moment - Now).TotalDays;
        return days > 1 ? inDays.Translate(Math.Ceiling(days), name) : tomorrow.Translate(name);
    }
}
