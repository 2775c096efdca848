using Orvane.Model.Designs;

namespace Orvane.LocalServer;

/// <summary>Marks the one method that answers for all tables of the game; a parameter tells which is asked for.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class ServesTablesAttribute : Attribute
{
    public static IEnumerable<ServesAttribute> Marks =>
        DesignTableCatalog.Tables.Select(table => new ServesAttribute(table.Path) { Anonymous = true, Table = table });
}
