using Orvane.Model.Designs.Pictures;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Rooms;

/// <summary>A small fighter that a hangar launches.</summary>
public sealed class CraftDesign : OvObject
{
    private Link<SpriteDesign> sprite;
    private Link<MissileDesign> missile;

    [Sync] [Wire] public int CraftDesignId { get; set; }
    [Wire] public int RootCraftDesignId { get; set; }
    [Wire] public string CraftName { get; set; } = "";
    [Wire] public string AchievementDescription { get; set; } = ""; // the craft's description
    [Wire] public double FlightSpeed { get; set; } // pixels a frame
    [Wire] public int AttackDistance { get; set; } // pixels
    [Wire] public int AttackRange { get; set; } // pixels
    [Wire] public int Reload { get; set; } // frames
    [Wire] public int Hp { get; set; } // whole points, each
    [Wire] public int EntityCount { get; set; } // how many fly as one
    [Wire] public int Volley { get; set; }
    [Wire] public int VolleyDelay { get; set; } // frames
    [Wire] public CraftAttackType CraftAttackType { get; set; }
    [Wire] public CraftTargetType CraftTargetType { get; set; }
    [Wire] public int MissileDesignId { get; set; }
    [Wire] public int SpriteId { get; set; }

    public SpriteDesign? Sprite => sprite.Get(SpriteId);

    /// <summary>The missile that the craft fires.</summary>
    public MissileDesign? MissileDesign => missile.Get(MissileDesignId);
}
