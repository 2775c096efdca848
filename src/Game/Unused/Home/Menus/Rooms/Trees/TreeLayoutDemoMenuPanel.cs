namespace Orvane.Game.Home.Menus.Rooms.Trees;

/// <summary>Shows the first rooms of the player's ship as a tree. It is for those who work on such trees.</summary>
public sealed class TreeLayoutDemoMenuPanel : MenuPanel
{
    private const int Branches = 5, Twigs = 4;

    public RoomTreeLayoutGroup layoutGroup = null!;

    /// <summary>A root, its branches, and a twig on each of the first branches; null without rooms.</summary>
    public RoomDesignGenericTree? DemoContructor()
    {
        RoomDesignGenericTree[] nodes = [.. My.Ship.Rooms.Select(room => room.RoomDesign).OfType<RoomDesign>()
            .Take(1 + Branches + Twigs).Select(design => new RoomDesignGenericTree(design, parentChildLink: true))];
        for (int i = 1; i < nodes.Length; i++) (i <= Branches ? nodes[0] : nodes[i - Branches]).AddChild(nodes[i]);
        return nodes.FirstOrDefault();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        layoutGroup.LayoutTree(DemoContructor());
    }
}
