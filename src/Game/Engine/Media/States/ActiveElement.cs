/*
 * Sets one scene object's active flag to the value kept for a look, given or captured.
 */
namespace Orvane.Game.Engine.Media.States;

public sealed record ActiveElement(SceneObject target, bool active) : IElement
{
    public ActiveElement(SceneObject target) : this(target, target.Active) { }

    public void UpdateUI()
    {
        if (target.Exists()) target.Active = active;
    }
}
