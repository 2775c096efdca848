/*
 * Offers a reset that calls Recycle with keepActive set.
 */
namespace Orvane.Game.Engine.Media.Animations;

public sealed partial class AnimationObjectNew
{
    public void SoftReset() => Recycle(keepActive: true);
}
