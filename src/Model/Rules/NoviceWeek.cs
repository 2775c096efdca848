namespace Orvane.Model.Rules;

/// <summary>The first seven days of a player of the regional edition.</summary>
public static class NoviceWeek
{
    /// <summary>Whoever begins late in the day has the next one, too, for what belongs to the first.</summary>
    public const int EndOfFirstDay = 2;
}
