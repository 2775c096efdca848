using Orvane.Model.Rules.Requests;

namespace Orvane.LocalServer;

/// <summary>Games of the regional edition tell what their players do. Here nobody counts it.</summary>
internal static class StatisticAnswers
{
    [Serves("/sdk/data-stat/event-loading.php", Anonymous = true)]
    [Serves("/sdk/data-stat/event.php", Anonymous = true)]
    [Serves("/sdk/data-stat/league-event.php", Anonymous = true)]
    [Serves("/sdk/data-stat/promotion-popup.php", Anonymous = true)]
    [Serves("/sdk/data-stat/starparty-event.php", Anonymous = true)]
    [Serves("/sdk/data-stat/talking-data.php", Anonymous = true)]
    [Serves("/sdk/login/login4statue.php", Anonymous = true)]
    private static object Hear() => new { Code = OperatorCodes.Yes };
}
