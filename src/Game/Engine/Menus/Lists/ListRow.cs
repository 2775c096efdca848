namespace Orvane.Game.Engine.Menus.Lists;

/// <summary>A row of a list or a cell of a grid. It shows another record whenever the list moves.</summary>
public abstract class ListRow<T> : Component, IListRow
{
    /// <summary>Shown around the chosen record.</summary>
    public SceneObject? chosenFrame;

    private Action<T>? picked;

    public T Record { get; private set; } = default!;

    /// <summary>Called by a click on the row: its record becomes the chosen one.</summary>
    public void Pick() => Picking()();

    public void Show(T record, Action<T>? pickedAction)
    {
        Record = record;
        picked = pickedAction;
        Fill(record);
    }

    /// <summary>The same for later, such as the answer to a question: by then the row may show another record.</summary>
    protected Action Picking()
    {
        (T record, Action<T>? action) = (Record, picked);
        return () =>
        {
            Object.GetAbove<ScrollList>()?.Chosen = record;
            action?.Invoke(record);
        };
    }

    void IListRow.Mark(bool isChosen) => Mark(isChosen);

    protected virtual void Mark(bool isChosen)
    {
        chosenFrame?.Active = isChosen;
    }

    protected abstract void Fill(T record);
}
