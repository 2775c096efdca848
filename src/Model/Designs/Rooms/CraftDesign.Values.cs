/*
 * Resolves a craft's picture and missile from their ids, each through a link of its own.
 */
using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Rooms;

public sealed partial class CraftDesign
{
    private Link<SpriteDesign> sprite;
    private Link<MissileDesign> missile;

    public SpriteDesign? Sprite => sprite.Get(SpriteId);

    /// <summary>What it fires.</summary>
    public MissileDesign? MissileDesign => missile.Get(MissileDesignId);
}
