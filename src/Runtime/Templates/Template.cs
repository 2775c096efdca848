namespace Orvane.Runtime;

/// <summary>A template that code makes copies of. A field of this type is filled with the template's name.</summary>
public sealed class Template
{
    private readonly Stage stage;

    internal Template(Stage stage, string name)
    {
        this.stage = stage;
        Name = name;
    }

    public string Name { get; }

    public SceneObject Create(SceneObject? parent = null) => stage.Templates.Create(Name, parent);

    /// <summary>A copy, by the component that its root carries.</summary>
    public T Create<T>(SceneObject? parent = null) where T : Component => Create(parent).Get<T>()
        ?? throw new InvalidOperationException($"The template '{Name}' has no {typeof(T).Name} on its root.");
}
