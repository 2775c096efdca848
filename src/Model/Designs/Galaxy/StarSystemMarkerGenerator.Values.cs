namespace Orvane.Model.Designs.Galaxy;

public sealed partial class StarSystemMarkerGenerator
{
    /// <summary>The last generation as this side knows it.</summary>
    public DateTime LastUpdateTime { get; set => field = GameDate.Stored(value); }

    /// <summary>When the interval of that generation began. Intervals count from the generator's start.</summary>
    public DateTime LastUpdateIntervalDate
    {
        get
        {
            if (GenerationInterval < 1) return LastUpdateTime;
            double seconds = (LastUpdateTime - StartDate).TotalSeconds;
            return StartDate.AddSeconds(seconds - seconds % GenerationInterval);
        }
    }

    /// <summary>When new markers are due; never without an interval.</summary>
    public DateTime NextUpdateIntervalDate =>
        GenerationInterval < 1 ? DateTime.MaxValue : GameDate.After(LastUpdateIntervalDate, GenerationInterval);
}
