namespace Orvane.Model.Rules;

/// <summary>Where nobody takes money, time keeps ridudiv dear: after each pack the till stays shut for as long as it takes to earn it.</summary>
public static class TillHours
{
    private const double EarnedInDay = 100;

    public static DateTime OpensAgain(DateTime bought, int ridudiv) => bought.AddDays(ridudiv / EarnedInDay);
}
