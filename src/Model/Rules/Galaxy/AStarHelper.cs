namespace Orvane.Model.Rules.Galaxy;

/// <summary>Finds the fastest way over the galaxy map. Game and server must find the same one: it decides when a ship arrives.</summary>
public static class AStarHelper
{
    private const int Explored = 100;

    /// <summary>The systems with both ends; none when there is no way.</summary>
    /// <param name="totalCost">In seconds; 0 without a way.</param>
    /// <param name="nextStarSystemId">Where the first hop must lead.</param>
    /// <param name="explored">What the traveler has explored, in percent. Every hop needs one end that is explored in full.</param>
    public static List<AStarNode2D> FindPath(int from, int to, StarMap map, out double totalCost, int? nextStarSystemId = null,
        IReadOnlyDictionary<int, int>? explored = null)
    {
        HashSet<int> reached = [];
        PriorityQueue<AStarNode2D, (double Cost, int Order)> open = new();
        open.Enqueue(new(from, 0), default);
        for (int order = 1; open.TryDequeue(out AStarNode2D? node, out _);)
        {
            if (node.SystemId == to)
            {
                totalCost = node.TotalCost;
                return WayTo(node);
            }
            if (!reached.Add(node.SystemId)) continue;
            foreach (int next in map.From(node.SystemId))
            {
                if (reached.Contains(next) || !IsOpen(node.SystemId, next)) continue;
                double cost = node.TotalCost + map.TravelTime(node.SystemId, next);
                open.Enqueue(new(next, cost, node), (cost, order++));
            }
        }
        totalCost = 0;
        return [];

        bool IsOpen(int here, int next) => (here != from || nextStarSystemId is null || next == nextStarSystemId)
            && (explored is null || explored.GetValueOrDefault(next) >= Explored || explored.GetValueOrDefault(here) >= Explored);
    }

    private static List<AStarNode2D> WayTo(AStarNode2D last)
    {
        List<AStarNode2D> way = [];
        for (AStarNode2D? node = last; node != null; node = node.Parent) way.Add(node);
        way.Reverse();
        return way;
    }
}
