namespace Orvane.Game.Regional.LiveOps.Badges;

/// <summary>One of these badges.</summary>
public sealed class RedPointNode
{
    private readonly Dictionary<string, RedPointNode> dicChilds = [];
    private int own;

    /// <summary>What is new here, and in everything below it.</summary>
    public int pointNum => dicChilds.Count == 0 ? own : dicChilds.Values.Sum(static child => child.pointNum);

    public RedPointNode? Find(string name) => dicChilds.GetValueOrDefault(name);

    public RedPointNode Grow(string name) => Find(name) ?? (dicChilds[name] = new());

    /// <summary>Only call it for a node without others below it.</summary>
    public void SetRedPointNum(int num) => own = num;
}
