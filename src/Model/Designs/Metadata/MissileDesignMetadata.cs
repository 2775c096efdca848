/*
 * Holds a missile design's volley animations, its switches and its tints. The animations are
 * looked up from their ids through links; the switches are off unless the metadata sets them.
 */
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Shared;

namespace Orvane.Model.Designs.Metadata;

/// <summary>What a missile design may change about its flight and its looks.</summary>
public sealed class MissileDesignMetadata : OvJsonObject
{
    private Link<OvAnimation> volley, volleyLaunch;

    public int VolleyAnimationId { get; set; }
    public OvAnimation? VolleyAnimation => volley.Get(VolleyAnimationId);
    public int VolleyLaunchAnimationId { get; set; }
    public OvAnimation? VolleyLaunchAnimation => volleyLaunch.Get(VolleyLaunchAnimationId);
    public bool DisableDefaultLaserAnimation { get; set; }
    public bool ExtendLaserBeamDistance { get; set; }
    public bool EnvelopExplosionSizeToShip { get; set; }
    public bool DisableFiring { get; set; }
    /// <summary>
    /// Starts white, as do the two tints below; without the initializer, metadata that names no
    /// tint would leave it transparent.
    /// </summary>
    public RgbaColor LaunchTintColor { get; set; } = RgbaColor.White;
    public RgbaColor FlightTintColor { get; set; } = RgbaColor.White;
    public RgbaColor HitTintColor { get; set; } = RgbaColor.White;
}
