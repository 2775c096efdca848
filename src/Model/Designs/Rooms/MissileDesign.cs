using Orvane.Model.Designs.Metadata;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Rooms;

/// <summary>What a weapon, a craft or a piece of ammunition fires.</summary>
public sealed class MissileDesign : OvObject
{
    private Parsed<MissileDesignMetadata?> metadata = new("");

    private Link<SpriteDesign> sprite;
    private Link<OvAnimation> flight, launch, hit;

    [Sync] [Wire] public int MissileDesignId { get; set; }
    [Wire] public int RootMissileDesignId { get; set; }
    [Wire] public string MissileDesignName { get; set; } = "";
    [Wire] public MissileType MissileType { get; set; }
    [Wire] public FlightType FlightType { get; set; }
    [Wire] public ExplosionType ExplosionType { get; set; }
    [Wire] public double SystemDamage { get; set; } // room points
    [Wire] public double DirectSystemDamage { get; set; } // room points, past the shield
    [Wire] public double HullDamage { get; set; } // hull points
    [Wire] public int HullPercentageDamage { get; set; } // percent of the whole hull
    [Wire] public double ShieldDamage { get; set; } // shield points; a Rocket wears down evasion
    [Wire] public double CharacterDamage { get; set; } // crew HP
    [Wire] public int StunLength { get; set; } // frames
    [Wire] public int EMPLength { get; set; } // frames
    [Wire] public int FireLength { get; set; } // frames
    [Wire] public double BreachChance { get; set; } // percent
    [Wire] public int BreachLength { get; set; } // frames
    [Wire] public int ExplosionRadius { get; set; } // pixels
    [Wire] public int Speed { get; set; } // pixels a frame
    [Wire] public int Volley { get; set; } // shots
    [Wire] public int VolleyDelay { get; set; } // frames between them
    [Wire] public int FlightArgumentX { get; set; } // bend of the path
    [Wire] public int FlightArgumentY { get; set; }
    [Wire] public int LogoSpriteId { get; set; }
    [Wire] public int SpriteId { get; set; }
    [Wire] public int AnimationId { get; set; } // in flight
    [Wire] public int LaunchAnimationId { get; set; }
    [Wire] public int LaunchSoundFileId { get; set; }
    [Wire] public int HitAnimationId { get; set; }
    [Wire] public int HitSoundFileId { get; set; }
    [Wire("Metadata")] public string? MetadataString { get => metadata.Text; set => metadata.Text = value; }
    public MissileDesignMetadata? Metadata => metadata.Get(OvJsonObject.Create<MissileDesignMetadata>);

    public SpriteDesign? Sprite => sprite.Get(SpriteId);
    public OvAnimation? OvAnimation => flight.Get(AnimationId);
    public OvAnimation? LaunchOvAnimation => launch.Get(LaunchAnimationId);
    public OvAnimation? HitOvAnimation => hit.Get(HitAnimationId);

    /// <summary>It wears down evasion, where others wear down shields.</summary>
    public bool IsTracking => MissileType != MissileType.Laser && FlightType is (FlightType.Linear or FlightType.Homing);

    /// <summary>The type as menus show it.</summary>
    public string ExplosionTypeName => ExplosionType switch
    {
        ExplosionType.RandomUnique => "Unique Random",
        ExplosionType.RandomOnce => "Random Once",
        _ => ExplosionType.ToString(),
    };

    /// <summary>The value by which an order compares ammunition; 0 for what a missile doesn't have.</summary>
    public double GetProperty(ConditionTypeParameter key) => key switch
    {
        ConditionTypeParameter.SystemDamage => SystemDamage,
        ConditionTypeParameter.HullDamage => HullDamage,
        ConditionTypeParameter.StunLength => StunLength,
        ConditionTypeParameter.EMPLength => EMPLength,
        ConditionTypeParameter.CharacterDamage => CharacterDamage,
        ConditionTypeParameter.FireLength => FireLength,
        ConditionTypeParameter.BreachChance => BreachChance,
        ConditionTypeParameter.Speed => Speed,
        ConditionTypeParameter.DirectSystemDamage => DirectSystemDamage,
        ConditionTypeParameter.ShieldDamage => ShieldDamage,
        _ => 0,
    };
}
