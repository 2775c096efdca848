using Orvane.Game.Home.Rooms.Research;

namespace Orvane.Game.Home.Menus;

public sealed partial class BoostGaugeUI
{
    public int MaxCap => GetBoostGaugeCap();
    public int BoostGaugeAmount => GetBoostGaugeAmount();
    public bool HasMinimumResearch => ResearchManager.Instance.HasCompletedResearch(Research);

    public static string GetCappedTimeString(double seconds) => GetCappedTimeString(seconds, Instance?.GetBoostGaugeCap() ?? 0);

    public int GetBoostGaugeCapInHours() => GetBoostGaugeCap() / SecondsAnHour;

    /// <summary>How far the player is in the line that opens the gauge; null while a later step of it is under way.</summary>
    public OvResearch? GetHighestResearch() => ResearchManager.Instance.GetAllResearches()
        .Where(static research => research.ResearchDesign?.ResearchDesignType == ResearchDesignType.BoostGauge)
        .MaxBy(static research => research.ResearchDesign!.Argument) is { } highest
        && (highest.ResearchState == ResearchState.Completed || highest.ResearchDesign!.RequiredResearchDesignId == 0) ? highest : null;

    public readonly partial record struct BoostGauge
    {
        /// <summary>They count only as long as it isn't full.</summary>
        public float Minutes => Hours < CapHours ? Math.Min(Seconds / 60, 60) : 0;
    }
}
