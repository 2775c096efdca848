/*
 * Reads the bundle of all tables that aren't dynamic.
 */
namespace Orvane.Model.Designs.Bundles;

[Wire("ListAllStaticDesigns")]
public sealed class StaticDesignsUnionContainer : AllDesignsUnionContainer
{
    public static new StaticDesignsUnionContainer? LoadFromText(string text) => Read<StaticDesignsUnionContainer>(text);

    /// <summary>
    /// True for an unknown name too, since only dynamic labels are listed.
    /// </summary>
    public override bool Covers(string table) => !IsDynamic(table);

    public override string ToString() => Summary("--List Static Designs Info--", label => !IsDynamic(label));
}
