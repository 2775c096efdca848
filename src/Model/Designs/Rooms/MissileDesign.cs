using Orvane.Model.Designs.Metadata;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Rooms;

/// <summary>What a weapon, a craft or a piece of ammunition fires.</summary>
public sealed partial class MissileDesign : OvObject
{
    private Parsed<MissileDesignMetadata?> metadata = new("");

    [Wire] public int MissileDesignId { get; set; }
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
}
