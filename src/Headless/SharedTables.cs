using System.Collections.Concurrent;
using Orvane.LocalServer;
using Orvane.Model.Designs.Bundles;
using Orvane.Model.Shared.Apis.Designs;
using Orvane.Model.Shared.Payloads;
using Orvane.Model.Shared.Wire;

namespace Orvane.Headless;

/// <summary>
/// The tables as games have them, read once for all games of a program: with its own, each takes twice as long to start. Fails a test
/// program in which somebody has changed them.
/// </summary>
public sealed class SharedTables : IDisposable
{
    private const int Shown = 100;

    private static readonly ConcurrentDictionary<(string Versions, string Language), Lazy<(AllDesignsUnionContainer Tables, string Text)>>
        known = new();

    /// <summary>In two bundles: only the tables whose rows come and go with the days are read again for another day.</summary>
    internal static IEnumerable<AllDesignsUnionContainer> At(DateTime moment, string language)
    {
        DesignTables tables = TestServer.Tables.At(moment);
        foreach (IGrouping<bool, string> part in new ListAllDesignsApi().Tables.ToLookup(
            static table => Turn.Of(table.Table) != null, static table => table.Table))
        {
            yield return known.GetOrAdd((string.Join(' ', part.Select(tables.VersionOf)), language),
                _ => new(() => Read(tables.BundleOf("ListAllDesigns", [.. part], language)))).Value.Tables;
        }
    }

    public void Dispose()
    {
        foreach ((AllDesignsUnionContainer tables, string text) in known.Values.Select(static read => read.Value))
        {
            string now = tables.Serialize();
            if (now == text) continue;
            int place = Math.Max(0, text.AsSpan().CommonPrefixLength(now) - Shown);
            throw new InvalidOperationException("A test has changed the tables that all games share. Its player wants HasOwnTables. "
                + $"Now it says: {now.AsSpan(place, Math.Min(2 * Shown, now.Length - place))}");
        }
    }

    private static (AllDesignsUnionContainer Tables, string Text) Read(string packed)
    {
        AllDesignsUnionContainer tables =
            AllDesignsUnionContainer.LoadFromText(GZipHelper.DecompressToStringFromBase64String(packed, out _))!;
        // No game keeps a copy of what has no version.
        foreach ((_, IDesignContainer? list) in tables.Lists) list?.Version = 0;
        return (tables, tables.Serialize());
    }
}
