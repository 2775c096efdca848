namespace Orvane.Model.Shared;

/// <summary>
/// Objects that are made before anybody needs them: the frames of a battle must not allocate. When they run out, more are made.
/// </summary>
public sealed class Spares<T> where T : new()
{
    private readonly Stack<T> items;

    public Spares(int count)
    {
        items = new(count);
        for (int i = 0; i < count; i++) items.Push(new());
    }

    public T Take() => items.TryPop(out T? item) ? item : new();
}
