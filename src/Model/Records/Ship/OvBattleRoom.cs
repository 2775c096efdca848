using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Skins;
using Orvane.Model.Records.Items;
using Orvane.Model.Shared.BattleReports;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

/// <summary>A room inside a battle.</summary>
[Wire("Room")]
public sealed class OvBattleRoom : OvRoom
{
    private Link<CraftDesign> craft;
    private BattleReport.ShipReport.RoomReport? report;

    /// <summary>What happens to the room is counted here; null before the battle.</summary>
    public BattleReport.ShipReport.RoomReport? RoomReport => report ??= Lookups.Current.CurrentBattleReport?.GetRoomReport(ShipId, RoomId);

    /// <summary>The ammunition that is loaded.</summary>
    public OvBattleItem? AmmoItem { get; set; }

    /// <summary>The status in which the battle found the room: nothing is finished while one fights.</summary>
    public override RoomStatus RoomStatus { get => ServerRoomStatus; set => ServerRoomStatus = value; }

    public CraftDesign? CraftDesign { get => craft.Get(CraftDesignId); set => craft.Set(CraftDesignId, value); }

    /// <summary>In battle frames. Heavier ammunition takes longer to load.</summary>
    public decimal ComputedReloadTime
    {
        get
        {
            int plain = RoomDesign?.ReloadTime ?? 0;
            return AmmoItem?.ItemDesign is { ReloadModifier: not 0 } ammo ? plain * (100m / ammo.ReloadModifier) : plain;
        }
    }

    /// <summary>The look of what the room fires: that of its ammunition, or the one that belongs to the room's own look.</summary>
    public Skin? MissileSkin => AmmoItem is { } ammo ? ammo.Skin
        : DressedDesign?.MissileDesign is { } missile ? CurrentSkin!.OfSameSet(missile.SpriteId, missile.MissileDesignId) : null;

    /// <summary>The look of what the room launches, found like that of its missiles.</summary>
    public Skin? CraftSkin => AmmoItem is { } ammo ? ammo.Skin
        : DressedDesign?.CraftDesign is { } own ? CurrentSkin!.OfSameSet(own.SpriteId, own.CraftDesignId) : null;

    protected override int MissileDesignId => AmmoItem?.ItemDesign is { MissileDesignId: not 0 and var id } ? id : base.MissileDesignId;

    private int CraftDesignId => AmmoItem?.ItemDesign is { CraftDesignId: not 0 and var id } ? id : RoomDesign?.CraftDesignId ?? 0;

    /// <summary>The design that the room's own look was made for.</summary>
    private RoomDesign? DressedDesign => CurrentSkin is { } skin ? Lookups.Current.Find<RoomDesign>(skin.ReferenceId) : null;
}
