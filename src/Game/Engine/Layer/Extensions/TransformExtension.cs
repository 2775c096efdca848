namespace Orvane.Game.Engine.Layer.Extensions;

public static class TransformExtension
{
    /// <summary>Destroys the children, except those tagged "DoNotDestroy". They still count until the frame ends.</summary>
    public static void DestroyChildSceneObjects(this SceneObject parent) => SharedManager.Instance.DestroyAllChildObjects(parent);

    public static List<SceneObject> GetAllChildren(this SceneObject parent) => [.. parent.Children];

    /// <summary>The same, and the parent is empty at once: what is kept stands in the scene by itself.</summary>
    public static void PureDestroyChildren(this SceneObject target)
    {
        target.DestroyChildSceneObjects();
        foreach (SceneObject child in target.GetAllChildren()) child.MoveTo(target.Stage.Scenes.Active);
    }
}
