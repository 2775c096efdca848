using Orvane.Game.Net.Transport;
using Orvane.Game.Social;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Competition.Tournaments;

/// <summary>The monthly tournament, which ends with the month, and the divisions in which fleets fight it.</summary>
public sealed partial class TournamentManager : DesignManager<TournamentManager>
{
    private const int Week = 7 * 24 * 3600;

    private readonly DesignTable<DivisionDesign> table;

    public TournamentManager() => table = Table("DivisionDesigns", DivisionDesignsContainer.LoadFromText,
        all => all.DivisionDesignsContainer, design => design.DivisionDesignId);

    /// <summary>The divisions, by their ids.</summary>
    public Dictionary<int, DivisionDesign> divisionDesignDict => table.ById;

    /// <summary>This month's tournament.</summary>
    public string Title => "{0} Tournament".Translate(MonthNames.NameOf(My.Now.Month));

    /// <summary>Never true on a server without a length for it.</summary>
    public bool IsLastTournamentPhase => MonthlyTournament.IsInFinals(My.Now, FinalDays);

    /// <summary>The finals are on, and the player's fleet is in them.</summary>
    public bool IsOpen => IsLastTournamentPhase && AllianceManager.Instance.PlayerIsInDivision;

    /// <summary>Under newer rules the finals have battles of their own instead.</summary>
    public bool HasBonusStars => IsOpen && !SettingsManager.Instance.settings.IsFlagEnabled(SettingFlags.NewTournamentChanges);

    /// <summary>How many of the day's battles for stars are left.</summary>
    public int AttemptsLeft => Math.Max(0, Attempts - My.User.TournamentBonusScore);

    private static int Attempts => SettingsManager.Instance.settings.TournamentBonusScore;

    public string TellAttempts() =>
        "{0} attempts left".Translate($"<color={(AttemptsLeft < 1 ? "red" : "lime")}>{AttemptsLeft}</color>/{Attempts}");

    /// <summary>When this month's finals begin.</summary>
    public DateTime TournamentStartDate => MonthEnd.AddDays(-FinalDays);

    /// <summary>The time until the tournament ends, in seconds.</summary>
    public int TimeRemainingTillTournamentEnd => (int)(MonthEnd - My.Now).TotalSeconds;

    /// <summary>Without finals there are no divisions, and so no prizes.</summary>
    public void ShowPrizes()
    {
        if (FinalDays < 1) TournamentMenuPanel.Open();
        else DivisionTournamentMenuPanel.Open();
    }

    private static int FinalDays => SettingsManager.Instance.settings.TournamentFinalDuration;

    public static DateTime MonthEnd => MonthlyTournament.EndOf(My.Now);

    /// <summary>The preseason, then a week for each phase before the finals.</summary>
    public TournamentPhase CalculateCurrentPhase()
    {
        int finals = FinalDays == 0 ? Week : FinalDays * 24 * 3600;
        int rest = TimeRemainingTillTournamentEnd;
        return rest < finals ? TournamentPhase.Finals
            : rest < finals + Week ? TournamentPhase.Qualify
            : rest < finals + 2 * Week ? TournamentPhase.Drafting
            : TournamentPhase.Preseason;
    }
}
