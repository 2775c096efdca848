using Orvane.Model.Designs;

namespace Orvane.LocalServer;

/// <summary>Marks the one method that answers for all tables of the game.</summary>
internal sealed class ServesTablesAttribute : ServesEachAttribute
{
    public override IEnumerable<ServesAttribute> Marks =>
        DesignTableCatalog.Tables.Select(table => new ServesAttribute(table.Path) { Anonymous = true, Subject = table });
}
