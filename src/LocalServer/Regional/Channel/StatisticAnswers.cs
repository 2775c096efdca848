namespace Orvane.LocalServer;

/// <summary>Games of the regional edition tell what their players do. Here nobody counts it.</summary>
internal static class StatisticAnswers
{
    private const string Pages = "/sdk/data-stat/";

    [Serves(Pages + "event-loading.php", Anonymous = true)]
    [Serves(Pages + "event.php", Anonymous = true)]
    [Serves(Pages + "league-event.php", Anonymous = true)]
    [Serves(Pages + "promotion-popup.php", Anonymous = true)]
    [Serves(Pages + "starparty-event.php", Anonymous = true)]
    [Serves(Pages + "talking-data.php", Anonymous = true)]
    [Serves("/sdk/login/login4statue.php", Anonymous = true)]
    private static object Hear() => new { Code = OperatorAnswers.Yes };
}
