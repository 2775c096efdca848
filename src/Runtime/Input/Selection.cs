namespace Orvane.Runtime;

/// <summary>The one object that the player is busy with. A text field gets the typed letters while it is selected.</summary>
public sealed class Selection
{
    private SceneObject? item;

    public SceneObject? Item => item is { IsShown: true } ? item : null;

    /// <summary>The player is writing, so letters are no commands now.</summary>
    public bool TakesLetters => Item?.Get<TextField>() is { IsUsable: true };

    public void Select(SceneObject? next)
    {
        if (next == item) return;
        SceneObject? before = item;
        item = next;
        Notify(before, isSelected: false);
        // Whoever was told first may have chosen something else.
        if (item == next) Notify(next, isSelected: true);
    }

    /// <summary>Nothing is selected any more, if it was this.</summary>
    internal void Release(SceneObject last)
    {
        if (item == last) Select(null);
    }

    private static void Notify(SceneObject? item, bool isSelected)
    {
        if (!item.Exists()) return;
        for (int i = 0; i < item.Components.Count; i++)
        {
            try
            {
                (item.Components[i] as ISelectable)?.OnSelect(isSelected);
            }
            catch (Exception error) when (item.Stage.Handles(error)) { }
        }
    }
}
