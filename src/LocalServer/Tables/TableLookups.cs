using Orvane.Model.Records.Account;

namespace Orvane.LocalServer;

/// <summary>The tables at one moment, and nothing that belongs to anybody: for battles, which any thread may fight.</summary>
public sealed class TableLookups(DesignTables tables, DateTime now, Setting? setting = null) : Lookups
{
    public override DateTime CurrentTime => now;
    public override Setting? Setting => setting;

    public override T? Find<T>(int id) where T : class => DesignTables.Has<T>() ? tables.Find<T>(id) : null;
    public override IReadOnlyList<T> ListOf<T>() => DesignTables.Has<T>() ? tables.All<T>() : [];
}
