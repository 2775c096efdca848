/*
 * Reads the bundle of the dynamic tables alone; its log leaves out the others, whose properties it
 * inherits all the same.
 */
namespace Orvane.Model.Designs.Bundles;

[Wire("ListAllDynamicDesigns")]
public sealed class DynamicDesignsUnionContainer : AllDesignsUnionContainer
{
    public static new DynamicDesignsUnionContainer? LoadFromText(string text) => Read<DynamicDesignsUnionContainer>(text);

    public override bool Covers(string table) => IsDynamic(table);

    public override string ToString() => Summary("--List Dynamic Designs Info--", IsDynamic);
}
