using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Home.Items;

/// <summary>All items of the game, and what the player does with theirs.</summary>
public sealed partial class ItemManager : DesignManager<ItemManager>
{
    private readonly DesignTable<ItemDesign> designs;
    private readonly DesignTable<ItemDesignAction> designActions;

    public ItemManager()
    {
        designs = Table("ItemDesigns", ItemDesignContainer.LoadFromText, all => all.ItemDesignsContainer, design => design.ItemDesignId);
        designActions = Table("ItemDesignActions", ItemDesignActionContainer.LoadFromText, all => all.ItemDesignActionContainer,
            action => action.ItemDesignActionId);
    }

    public ItemDesign? GetItemDesignByID(int itemDesignID) => designs.Find(itemDesignID);

    /// <summary>The item that a research unlocks.</summary>
    public ItemDesign? GetItemDesignByResearchDesignId(int researchDesignId) =>
        designs.Rows.Find(design => design.RequiredResearchDesignId == researchDesignId);

    public List<ItemDesign> GetItemDesignsList() => [.. designs.Rows];

    public int GetHighestItemReloadModifierByRootItemDesignId(int rootItemDesignId) =>
        (int)HighestOf(rootItemDesignId, static item => item.ReloadModifier);

    public double GetHighestMissileSystemDamageByRootItemDesignId(int rootItemDesignId) =>
        HighestOf(rootItemDesignId, static item => item.MissileDesign?.SystemDamage);

    public double GetHighestMissileCharacterDamageByRootItemDesignId(int rootItemDesignId) =>
        HighestOf(rootItemDesignId, static item => item.MissileDesign?.CharacterDamage);

    public double GetHighestCraftSystemDamageByRootItemDesignId(int rootItemDesignId) =>
        HighestOf(rootItemDesignId, static item => item.CraftDesign?.MissileDesign?.SystemDamage);

    public double GetHighestCraftCharacterDamageByRootItemDesignId(int rootItemDesignId) =>
        HighestOf(rootItemDesignId, static item => item.CraftDesign?.MissileDesign?.CharacterDamage);

    /// <summary>The orders that a book of orders holds.</summary>
    public List<ItemDesignAction> GetItemDesignActionsByItemDesignId(int itemDesignId) =>
        [.. designActions.Rows.Where(action => action.ItemDesignId == itemDesignId).OrderBy(action => action.ItemDesignActionIndex)];

    /// <summary>The player has fewer items of that root than the maximum.</summary>
    public bool CanPurchaseItem(int itemDesignId, int maxQuantity) => GetItemDesignByID(itemDesignId) is { } design
        && My.ShipIfAny is { } ship && PurchaseLimits.AllowItem(ship, design, maxQuantity);

    /// <summary>The highest value of a line of items, never below 0.</summary>
    private double HighestOf(int rootItemDesignId, Func<ItemDesign, double?> value) =>
        designs.Rows.Where(design => design.RootItemDesignId == rootItemDesignId).Select(design => value(design) ?? 0).Append(0).Max();
}
