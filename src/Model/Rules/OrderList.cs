using Orvane.Model.Records.Ship;

namespace Orvane.Model.Rules;

/// <summary>
/// The orders of a room or a crew member stand in a row, numbered from 0 without gaps. Game and server change them alike.
/// </summary>
public static class OrderList
{
    /// <summary>The condition that holds at every moment.</summary>
    public const int Always = 1;

    /// <summary>
    /// Where a new line is put: orders are read from the top, and after those at the end that always hold it would never be its turn.
    /// </summary>
    public static int PlaceOfNew<T>(IReadOnlyList<T> lines, int condition) where T : OvAIAction
    {
        int place = lines.Count;
        while (condition != Always && place > 0 && lines[place - 1].ConditionTypeId == Always) place--;
        return place;
    }

    /// <summary>A place beyond the end of the list is its end.</summary>
    public static void Insert<T>(List<T> lines, int index, T line) where T : OvAIAction
    {
        lines.Insert(Math.Clamp(index, 0, lines.Count), line);
        Number(lines);
    }

    public static void Remove<T>(List<T> lines, int lineId) where T : OvAIAction
    {
        lines.RemoveAll(line => line.LineId == lineId);
        Number(lines);
    }

    /// <summary>The lines between the two places close up.</summary>
    public static void Move<T>(List<T> lines, int from, int to) where T : OvAIAction
    {
        T moved = lines[from];
        lines.RemoveAt(from);
        Insert(lines, to, moved);
    }

    private static void Number<T>(List<T> lines) where T : OvAIAction
    {
        for (int i = 0; i < lines.Count; i++) lines[i].Index = i;
    }
}
