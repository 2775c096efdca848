using Orvane.Model.Rules;

namespace Orvane.Game.Engine.Shared.Extensions;

/// <summary>Names and words of players among ours.</summary>
public static class PlayerTextExtensions
{
    /// <summary>The color of a captain's name. People who look after the game stand out.</summary>
    public static Color NameColor(this OvUser captain) =>
        captain.IsAdmin ? ColorHelper.Red : captain.IsCommunityManager ? ColorHelper.Magenta : Color.White;

    /// <summary>The best captains of all wear the colors of a fleet's ranks.</summary>
    public static Color RankColor(this OvUser captain) => ((AllianceMembership)captain.UserRanking).MembershipColor();

    /// <summary>Takes the effect from marks in what a player has written, so that it can stand among marks of ours.</summary>
    public static string WithoutMarks(this string text) => text.Replace('<', '‹');

    /// <summary>Keeps the colors that members may use, which the server has checked, but no other mark.</summary>
    public static string WithColors(this string text) => ColorCodes.KeepColors(text);

    /// <summary>Shows the marks themselves.</summary>
    public static string AsTyped(this string text) => text.Replace("<", "<</b>");
}
