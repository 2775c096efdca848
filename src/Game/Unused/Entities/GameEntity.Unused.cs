namespace Orvane.Game.Entities;

public abstract partial class GameEntity
{
    /// <summary>Fits its picture to the parts that it shows.</summary>
    public virtual void ResizeSceneObject() { }
}
