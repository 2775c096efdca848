using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Skins;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Items;

/// <summary>A stack of items of one design.</summary>
public partial class OvItem : OvObject
{
    private Link<ItemDesign> design;
    private Link<Skin> skin;

    [Sync] [Wire] public int ItemId { get; set; }
    [Wire] public int ShipId { get; set; }
    [Wire] public int ItemDesignId { get; set; }
    [Sync] [Wire] public int Quantity { get; set; }

    /// <summary>The stack's own enhancement, on top of its design's.</summary>
    [Wire] public EnhancementType BonusEnhancementType { get; set; }

    [Wire] public double BonusEnhancementValue { get; set; }

    /// <summary>The skin that the stack stands for; 0 for none.</summary>
    [Wire("SkinKey")] public int SkinId { get; set; }

    /// <summary>Not yet seen by the player.</summary>
    [Wire] public bool IsNew { get; set => IsNewThisSession |= field = value; }

    public bool IsNewThisSession { get; set; }

    public ItemDesign? ItemDesign => design.Get(ItemDesignId);
    public Skin? Skin => skin.Get(SkinId);

    /// <summary>How many are not in use.</summary>
    public virtual int QuantityAvailable => Quantity;

    /// <summary>"3(5)": three of five are free.</summary>
    public virtual string QuantityDisplayString
    {
        get
        {
            int free = QuantityAvailable;
            return free < 0 ? $"0({Quantity - free})" : $"{free}({Quantity})";
        }
    }

    /// <summary>Takes over a newer copy of the stack.</summary>
    public virtual void MapFrom(OvItem item) => CopyFrom(item, nameof(ItemId));

    /// <summary>How many of these are in use on a ship.</summary>
    protected int UsedOn(OvShip? ship) => ship is null || ItemDesign is not { } used ? 0 : used.ItemSubType switch
    {
        ItemSubType.ShipSkin => ship.SkinItemDesignId == ItemDesignId ? 1 : 0,
        ItemSubType.Sticker => ship.GetTotalNumberOfStickersOfTypeUsed(ItemDesignId),
        ItemSubType.Module => ship.GetTotalNumberOfItemsOfTypeEquippedOnRooms(this),
        _ => ship.GetTotalNumberOfItemsOfTypeEquippedOnCharacters(this),
    };
}
