/*
 * Resolves a training's picture from its TrainingSpriteId through a link.
 */
using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Research;

public sealed partial class TrainingDesign
{
    private Link<SpriteDesign> sprite;

    public SpriteDesign? Sprite => sprite.Get(TrainingSpriteId);
}
