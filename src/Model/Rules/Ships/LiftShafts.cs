namespace Orvane.Model.Rules.Ships;

/// <summary>Lifts that stand on one another without a gap are one shaft with one car.</summary>
public static class LiftShafts
{
    /// <summary>The shafts, each from its lowest lift up. The lowest shaft comes first.</summary>
    public static List<List<T>> Of<T>(IEnumerable<T> lifts, Func<T, (int Column, int Row)> cellOf)
    {
        List<List<T>> shafts = [];
        foreach (IGrouping<int, T> column in lifts.OrderByDescending(lift => cellOf(lift).Row).GroupBy(lift => cellOf(lift).Column))
        {
            int below = int.MinValue;
            foreach (T lift in column)
            {
                int row = cellOf(lift).Row;
                if (row + 1 != below) shafts.Add([]);
                shafts[^1].Add(lift);
                below = row;
            }
        }
        return shafts;
    }
}
