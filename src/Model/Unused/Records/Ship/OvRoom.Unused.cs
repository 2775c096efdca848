/*
 * Resolves a room's previous skin, and the sets of its current and previous skins.
 */
using Orvane.Model.Designs.Skins;

namespace Orvane.Model.Records.Ship;

public partial class OvRoom
{
    private Link<Skin> previousSkin;
    public (float X, float Y, float Z) ExternalAngles { get; set; }
    public Skin? PreviousSkin => previousSkin.Get(PreviousSkinId);
    /// <summary>
    /// Goes from skin to set by SkinSetId; null without a skin.
    /// </summary>
    public SkinSet? CurrentSkinSet => CurrentSkin is { } skin ? Lookups.Current.Find<SkinSet>(skin.SkinSetId) : null;
    public SkinSet? PreviousSkinSet => PreviousSkin is { } skin ? Lookups.Current.Find<SkinSet>(skin.SkinSetId) : null;
}
