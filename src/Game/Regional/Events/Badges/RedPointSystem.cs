namespace Orvane.Game.Regional.Events.Badges;

/// <summary>The badges that tell where something new waits: a tree in which each node counts what is below it.</summary>
public static class RedPointSystem
{
    private static readonly PerRun<Action<RedPointNode>?> listeners = new();

    /// <summary>Told of each node whose number has changed.</summary>
    public static Action<RedPointNode>? RedPointChangeFunc { get => listeners.Value; set => listeners.Value = value; }

    /// <summary>Begins anew, without any badge.</summary>
    public static void InitRedPointTreeNode() => Pending.Note();

    /// <summary>A path is the names from the root down, with points between them.</summary>
    public static void SetRedPointNum(string path, int num) => Pending.Note();

    public static bool IsShowRedPoint(string path) => Pending.Noted(false);

    /// <summary>The last name of a path.</summary>
    public static string GetRedPointNodeName(string path) => path[(path.LastIndexOf('.') + 1)..];
}
