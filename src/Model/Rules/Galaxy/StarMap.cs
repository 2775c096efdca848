using Orvane.Model.Designs.Galaxy;
using Orvane.Model.Rules.Requirements;

namespace Orvane.Model.Rules.Galaxy;

/// <summary>The ways between the star systems, as one kind of traveler may use them.</summary>
public sealed class StarMap
{
    /// <summary>The map of the player's ship, which gets in only where it meets what is asked for.</summary>
    public static StarMap OfShips(Lookups lookups) => new(lookups.ListOf<StarSystemLinkDesign>(),
        id => lookups.Find<StarSystemDesign>(id) is { } system && ExpressionHelper.EvaluateForPlayer(system.RequirementString));

    private readonly Dictionary<int, List<int>> ways = [];
    private readonly Dictionary<(int From, int To), int> times = [];

    /// <param name="links">In the order of their table.</param>
    /// <param name="canEnter">Tells the systems that the traveler is let into. Those who travel by themselves get in everywhere.</param>
    public StarMap(IEnumerable<StarSystemLinkDesign> links, Predicate<int>? canEnter = null)
    {
        foreach (StarSystemLinkDesign link in links)
        {
            Add(link.FromStarSystemId, link.ToStarSystemId, link.TravelTime);
            if (link.IsTwoWay) Add(link.ToStarSystemId, link.FromStarSystemId, link.TravelTime);
        }

        void Add(int from, int to, int time)
        {
            // A hop that takes no time would let a search run in circles.
            if (!times.TryAdd((from, to), Math.Max(1, time)) || canEnter?.Invoke(to) == false) return;
            if (!ways.TryGetValue(from, out List<int>? next)) ways[from] = next = [];
            next.Add(to);
        }
    }

    /// <summary>The systems that one hop leads to.</summary>
    public IReadOnlyList<int> From(int starSystemId) => ways.GetValueOrDefault(starSystemId) ?? [];

    /// <summary>Seconds for one hop; 0 when there is none.</summary>
    public int TravelTime(int from, int to) => times.GetValueOrDefault((from, to));
}
