namespace Orvane.Game.SeasonPass;

/// <summary>The card of an item.</summary>
public sealed class BPItemInfoPanel : BPInfoPanel, IAbout<ItemDesign>
{
    private ItemDesign itemDesign = null!;

    public void Take(ItemDesign subject) => itemDesign = subject;
}
