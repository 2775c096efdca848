using Orvane.Model.Designs;
using Orvane.Model.Shared.Apis.Designs;

namespace Orvane.LocalServer;

/// <summary>
/// The game's tables, each alone and many at once, in the language that
/// is asked for. A client that has some already gets them all the same.
/// </summary>
internal static class DesignAnswers
{
    [ServesTables]
    private static Reply ListTable(World world, DesignTableEntry table, string languageKey = Phrasebooks.English)
    {
        string rows = world.Tables.TextOf(table.Table, languageKey);
        if (table.Table == "TaskDesigns") rows = GlobalTasks.Renew(world, rows);
        return Reply.Ready($"<{table.Reply} version=\"{world.Tables.VersionOf(table.Table)}\">{rows}</{table.Reply}>");
    }

    [Serves("/DesignService/ListAllStaticDesigns", Anonymous = true)]
    private static Reply ListStatic(World world, string languageKey = Phrasebooks.English) =>
        Bundle(world, "ListAllStaticDesigns", new ListAllStaticDesignsApi(), languageKey);

    [Serves("/DesignService/ListAllDynamicDesigns", Anonymous = true)]
    private static Reply ListDynamic(World world, string languageKey = Phrasebooks.English) =>
        Bundle(world, "ListAllDynamicDesigns", new ListAllDynamicDesignsApi(), languageKey);

    [Serves("/DesignService/ListAllDesigns6", Anonymous = true)]
    private static Reply ListAll(World world, string languageKey = Phrasebooks.English) =>
        Bundle(world, "ListAllDesigns", new ListAllDesignsApi(), languageKey);

    private static Reply Bundle(World world, string root, DesignVersionsApi query, string language) =>
        Reply.Ready(world.Tables.BundleOf(root, [.. query.Tables.Select(table => table.Table)], language));
}
