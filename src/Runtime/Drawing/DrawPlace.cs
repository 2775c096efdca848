namespace Orvane.Runtime;

/// <summary>What covers what: higher ranks cover lower ones, then nearer things farther ones, then later things earlier ones.</summary>
internal readonly record struct DrawPlace(long Rank, float Depth, int Number) : IComparable<DrawPlace>
{
    public static long RankOf(int layer, int order) => ((long)layer << 32) + order;

    public int CompareTo(DrawPlace other)
    {
        if (Rank != other.Rank) return Rank < other.Rank ? -1 : 1;
        if (Depth != other.Depth) return Depth > other.Depth ? -1 : 1;
        return Number.CompareTo(other.Number);
    }
}
