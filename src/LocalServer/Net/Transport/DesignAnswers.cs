using Orvane.Model.Designs;
using Orvane.Model.Shared.Apis.Designs;

namespace Orvane.LocalServer;

/// <summary>The game's tables, each alone and many at once. A client that has some already gets them all the same.</summary>
internal static class DesignAnswers
{
    [ServesTables]
    private static Reply ListTable(World world, DesignTableEntry table) =>
        Reply.Ready($"<{table.Reply} version=\"{world.Tables.VersionOf(table.Table)}\">{world.Tables.TextOf(table.Table)}</{table.Reply}>");

    [Serves("/DesignService/ListAllStaticDesigns", Anonymous = true)]
    private static Reply ListStatic(World world) => Bundle(world, "ListAllStaticDesigns", new ListAllStaticDesignsApi());

    [Serves("/DesignService/ListAllDynamicDesigns", Anonymous = true)]
    private static Reply ListDynamic(World world) => Bundle(world, "ListAllDynamicDesigns", new ListAllDynamicDesignsApi());

    [Serves("/DesignService/ListAllDesigns6", Anonymous = true)]
    private static Reply ListAll(World world) => Bundle(world, "ListAllDesigns", new ListAllDesignsApi());

    private static Reply Bundle(World world, string root, DesignVersionsApi query) =>
        Reply.Ready(world.Tables.BundleOf(root, [.. query.Tables.Select(table => table.Table)]));
}
