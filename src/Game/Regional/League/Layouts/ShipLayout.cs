using Orvane.Game.Regional.Channel;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Regional.League.Layouts;

/// <summary>A place for a saved ship of the league, or the ship that the league recommends.</summary>
/// <param name="Saved">Null while the place is empty.</param>
public sealed record ShipLayout(int Index, DateTime? Saved, bool IsInUse, bool IsDefence)
{
    public const int recommendIndex = LeagueRules.RecommendedLayout;
    private const int _listCount = 3;

    public bool IsRecommended => Index == recommendIndex;
    public bool IsEmpty => !IsRecommended && Saved == null;
    public bool CanBeSaved => !IsRecommended && (IsEmpty || !IsInUse);
    public bool CanBeUsed => IsRecommended || !IsEmpty && !IsInUse;
    public bool CanDefend => !IsRecommended && !IsEmpty && !IsDefence;
    public string Name => NameOf(Index);

    /// <summary>
    /// What the player has to know before they use the recommended ship: whether it is a new copy, and what that costs them. Null for
    /// their own.
    /// </summary>
    public static string? QuestionBefore(ChinaLeagueManager league, int index)
    {
        if (index != recommendIndex) return null;
        if (DateOf(league, index) is not { } saved)
            return "The recommended ship is a new copy of the one that you have at home. Do you want to use it?";
        return LeagueRules.IsCopiedAnew(league.GetCurUseShipLayoutIndex() == index, saved, league.SeasonBegin)
            ? "This makes a new copy of your ship at home. What you have arranged aboard the old copy is lost. Do you want that?"
            : "The recommended ship is as you left it. Do you want to use it?";
    }

    public static string NameOf(int index) => index == recommendIndex ? "推荐布局".Translate() : "存档{0}".Translate(DigitOf(index));

    public static string DigitOf(int index) => UtilCS.ConvertIntToCN(index).Translate();

    /// <summary>Names the layout that is being changed.</summary>
    public static string InUse(ChinaLeagueManager league) => NameOfLayout("当前操作布局：存档", league.GetCurUseShipLayoutIndex(), "推荐布局");

    /// <summary>Names the layout that attackers meet.</summary>
    public static string Defence(ChinaLeagueManager league) => NameOfLayout("防守：存档", league.GetDefendShipLayoutIndex(), "防守：推荐布局");

    /// <summary>The recommended one comes last.</summary>
    public static ShipLayout[] All(ChinaLeagueManager league)
    {
        int used = league.GetCurUseShipLayoutIndex();
        int defence = league.GetDefendShipLayoutIndex();
        return [.. Enumerable.Range(1, _listCount).Select(Saved), new(recommendIndex, null, IsInUse: false, defence == recommendIndex)];

        ShipLayout Saved(int index)
        {
            DateTime? saved = DateOf(league, index);
            return new(index, saved, saved != null && used == index, defence == index);
        }
    }

    /// <summary>When the ship in that place was saved; null without one.</summary>
    private static DateTime? DateOf(ChinaLeagueManager league, int index) =>
        league.GetShipList()?.Ships.FindLast(ship => ship.SaveIndex == index)?.updateDate;

    private static string NameOfLayout(string words, int index, string recommended) => index switch
    {
        0 => "",
        recommendIndex => recommended.Translate(),
        _ => words.Translate() + DigitOf(index),
    };
}
