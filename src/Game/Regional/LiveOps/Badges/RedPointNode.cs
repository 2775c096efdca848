namespace Orvane.Game.Regional.LiveOps.Badges;

/// <summary>One of these badges.</summary>
public sealed class RedPointNode
{
    private readonly Dictionary<string, RedPointNode> children = [];
    private int own;

    /// <summary>What is new here, and in everything below it.</summary>
    public int pointNum => children.Count == 0 ? own : children.Values.Sum(static child => child.pointNum);

    public RedPointNode? Find(string name) => children.GetValueOrDefault(name);

    public RedPointNode Grow(string name) => Find(name) ?? (children[name] = new());

    /// <summary>Only where nothing is below it.</summary>
    public void SetRedPointNum(int num) => own = num;
}
