namespace Orvane.Game.Regional.League;

/// <summary>The first three places have medals, all others a number.</summary>
public static class LeagueMedals
{
    private static readonly string[] metals = ["gold", "silver", "bronze"];

    public static void Show(int place, Image medal, Text number)
    {
        bool hasMedal = place is > 0 and <= 3;
        medal.Object.Active = hasMedal;
        if (hasMedal) medal.Sprite = medal.Stage.Sprites.Find($"ui/medal/{metals[place - 1]}");
        number.Value = hasMedal ? "" : $"{place}";
    }

    /// <param name="row">Has the medal's color; hidden for the others.</param>
    public static void Show(int place, Image medal, Text number, Image row)
    {
        Show(place, medal, number);
        row.Object.Active = medal.Object.Active;
        if (row.Object.Active) row.Sprite = row.Stage.Sprites.Find($"ui/row/{metals[place - 1]}");
    }

    /// <summary>The player's own place on the ladder. Most players have none; before it was fetched there is nothing to say.</summary>
    public static void ShowOwn(int place, Image medal, Text number)
    {
        Show(place, medal, number);
        if (place < 1) number.Value = "";
        else if (place > ChinaLeagueManager.Instance.ChinaLeagueMainData?.LeagueSetting?.RankItemCount) number.Value = "未上榜".Translate();
    }
}
