namespace Orvane.Game.Regional.Events.StarParty;

/// <summary>How long it is until something, in the two or three units that count.</summary>
public static class StarPartyCountdown
{
    public static string Describe(TimeSpan left) => left switch
    {
        { Ticks: <= 0 } => "活动已结束".Translate(),
        { Days: > 0 } => "{0}天{1}时{2}分".Translate(left.Days, left.Hours, left.Minutes),
        { Hours: > 0 } => "{0}时{1}分".Translate(left.Hours, left.Minutes),
        { Minutes: > 0 } => "{0}分{1}秒".Translate(left.Minutes, left.Seconds),
        _ => "{0}秒".Translate(left.Seconds),
    };
}
