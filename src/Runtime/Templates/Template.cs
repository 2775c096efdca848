namespace Orvane.Runtime;

/// <summary>A template that code makes copies of. A field of this type is filled with the template's name.</summary>
public sealed class Template
{
    internal Template(string name) => Name = name;

    public string Name { get; }

    public SceneObject Create(SceneObject? parent = null) => (parent?.Stage ?? GameRun.Current.Stage).Templates.Create(Name, parent);

    /// <summary>A copy, by the component that its root carries.</summary>
    public T Create<T>(SceneObject? parent = null) where T : Component => Create(parent).Get<T>()
        ?? throw new InvalidOperationException($"The template '{Name}' has no {typeof(T).Name} on its root.");

    /// <summary>
    /// Shows a few records in a container, a copy for each, and gives the copies back. They serve again when other records come, so the
    /// action sets all that a copy shows. One whose record fails is left out. What can be long is a <see cref="ScrollList"/>.
    /// </summary>
    public List<TCell> Fill<TCell, TRecord>(SceneObject container, IEnumerable<TRecord> records,
        Action<TCell, TRecord> show) where TCell : Component =>
        (container.Components.OfType<Cells>().FirstOrDefault(cells => cells.Template.Name == Name)
            ?? (Cells)container.Add(new Cells { Template = this })).Show(records, show);
}
