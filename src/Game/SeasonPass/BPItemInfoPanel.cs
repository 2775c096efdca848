namespace Orvane.Game.SeasonPass;

/// <summary>The card of an item. Set the design, then show it.</summary>
public sealed class BPItemInfoPanel : BPInfoPanel
{
    public ItemDesign? itemDesign;
}
