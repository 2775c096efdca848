/*
 * Holds the animations under their wire name, with animations reading Records.
 */
namespace Orvane.Model.Designs.Pictures;

[Wire("Animations")]
public sealed class AnimationContainer : DesignAbstractContainer<AnimationContainer, OvAnimation>
{
    public List<OvAnimation> animations => Records;
}
