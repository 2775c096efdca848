/*
 * Shakes an object through the longer overload, with 100 as its second argument.
 */
namespace Orvane.Game.Battle.Scene;

public sealed partial class CameraFXController
{
    public void Shake(SceneObject? shakeObject) => Shake(shakeObject, 100);
}
