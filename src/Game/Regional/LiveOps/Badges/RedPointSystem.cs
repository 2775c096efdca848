namespace Orvane.Game.Regional.LiveOps.Badges;

/// <summary>
/// The badges that tell where something new waits: a tree in which each counts what is below it. A path is the names from the
/// root down, with points between them. Buttons follow what is asked here:
/// <code>Follow(() => RedPointSystem.IsShowRedPoint(badge), isNew => redPointImage.Active = isNew);</code>
/// </summary>
public static class RedPointSystem
{
    private static readonly PerRun<RedPointNode?> m_RootNode = new();

    /// <summary>Begins anew, without any badge.</summary>
    public static void InitRedPointTreeNode()
    {
        RedPointNode tree = new();
        foreach (string path in ActivityBadges.All)
        {
            RedPointNode node = tree;
            foreach (string name in path.Split('.').Skip(1)) node = node.Grow(name);
        }
        m_RootNode.Value = tree;
    }

    /// <summary>A path that isn't in the tree has no badge.</summary>
    public static void SetRedPointNum(string path, int num) => GetRedPointNodeData(path)?.SetRedPointNum(num);

    public static bool IsShowRedPoint(string path) => GetRedPointNodeData(path) is { pointNum: > 0 };

    private static RedPointNode? GetRedPointNodeData(string path) =>
        !path.Contains('.') ? null : path.Split('.').Skip(1).Aggregate(m_RootNode.Value, static (node, name) => node?.Find(name));
}
