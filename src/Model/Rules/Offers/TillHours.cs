namespace Orvane.Model.Rules.Offers;

/// <summary>
/// Where nobody takes money, time keeps ridudiv dear: the till fills by and by, and a pack can be had once there is enough in it.
/// </summary>
public static class TillHours
{
    private const int AtFirst = 500;
    private const double FillsInDay = 100;

    /// <summary>When an account of that date, which has been given so much, can pay for the pack.</summary>
    public static DateTime HasEnough(DateTime created, int given, int pack) =>
        created.AddDays(Math.Max(0, given + pack - AtFirst) / FillsInDay);
}
