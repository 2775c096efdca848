using System.Collections;

namespace Orvane.Game.Ai;

/// <summary>Orders are dragged to another place. The list scrolls by itself near its ends.</summary>
public sealed partial class AIMenuPanel
{
    private const float ScrollPause = 0.05f, ScrollShare = 0.1f, GlideSeconds = 0.15f;

    /// <summary>Above the list, so that it can leave it.</summary>
    public SceneObject dragLayer = null!;

    private AIMenuSelection? draggedRow;
    private SceneObject? floatingRow;
    private Vector2 pointer;

    public void DragMoveAICommandEx(AIMenuSelection row, Vector2 pixel)
    {
        pointer = pixel;
        if (draggedRow == null) PickUp(row);
        if (floatingRow != null) floatingRow.Box.Position = dragLayer.Box.FromScreen(pixel);
        if (PlaceAt(pixel) is { } place) draggedRow!.Object.Index = place;
        RefreshAIContentUI();
    }

    /// <summary>The order has had the place from which it was taken until now.</summary>
    public void EndDragMoveAICommandEx(int index)
    {
        if (draggedRow is not { } row || floatingRow is not { } floating) return;
        SoundManager.Click();
        draggedRow = null;
        floatingRow = null;
        floating.Fade(0, GlideSeconds).Then(floating.Destroy);
        row.SetHighlightColor(false);
        MoveAICommand(index, row.Object.Index);
    }

    public void MoveAICommand(int origin, int target)
    {
        if (origin == target) return;
        Ask(ended => Owner.Move(origin, target, ended), ended =>
        {
            // They lie as the player wanted, but that is not how they are followed.
            if (!ended.Succeeded) InitializeAIMenu();
        });
    }

    /// <summary>The rows count themselves anew.</summary>
    public void RefreshAIContentUI()
    {
        foreach (SceneObject row in aiListContent.Children) row.Get<AIMenuSelection>()?.Refresh();
    }

    private void PickUp(AIMenuSelection row)
    {
        draggedRow = row;
        row.SetHighlightColor(true);
        AIMenuSelection copy = rowTemplate.Create<AIMenuSelection>(dragLayer);
        copy.CopyWords(row);
        floatingRow = copy.Object;
        floatingRow.AcceptsPointer = false;
        floatingRow.Box.Size = row.Box.Size;
        // It hangs where it was taken hold of.
        Rect area = row.Box.Rect;
        floatingRow.Box.Pivot = (row.Box.FromScreen(pointer) - new Vector2(area.X, area.Y)) / row.Box.Size;
        Run(ScrollNearEnds());
    }

    private int? PlaceAt(Vector2 pixel)
    {
        for (int i = 0; i < aiListContent.Children.Count; i++)
        {
            Box row = aiListContent.Children[i].Box;
            float height = row.FromScreen(pixel).Y - row.Rect.Y;
            if (height >= 0 && height < row.Size.Y) return i;
        }
        return null;
    }

    private IEnumerator ScrollNearEnds()
    {
        while (draggedRow != null)
        {
            Rect view = aiList.Box.Rect;
            float height = aiList.Box.FromScreen(pointer).Y;
            float beyond = height < view.Y ? view.Y - height : height > view.Y + view.Height ? view.Y + view.Height - height : 0;
            if (beyond != 0) aiList.Scroll += new Vector2(0, beyond * ScrollShare);
            yield return Yielders.Get(ScrollPause);
        }
    }
}
