namespace Orvane.Game.Regional.LiveOps.Badges;

/// <summary>
/// The badges that tell where something new waits: a tree in which each counts what is below it. A path is the names from the root down, with
/// points between them. Buttons follow what is asked here:
/// <code>Follow(() => RedPointSystem.IsShowRedPoint(badge), isNew => redPointImage.Active = isNew);</code>
/// </summary>
public static class RedPointSystem
{
    private static readonly PerRun<RedPointNode?> root = new();

    /// <summary>Begins anew, without any badge.</summary>
    public static void InitRedPointTreeNode()
    {
        RedPointNode tree = new();
        foreach (string path in ActivityBadges.All)
        {
            RedPointNode node = tree;
            foreach (string name in path.Split('.').Skip(1)) node = node.Grow(name);
        }
        root.Value = tree;
    }

    /// <summary>A path that isn't in the tree has no badge.</summary>
    public static void SetRedPointNum(string path, int num) => Find(path)?.SetRedPointNum(num);

    public static bool IsShowRedPoint(string path) => Find(path) is { pointNum: > 0 };

    private static RedPointNode? Find(string path) => !path.Contains('.') ? null : path.Split('.').Skip(1).Aggregate(root.Value, static (node, name) => node?.Find(name));
}
