using System.Collections;

namespace Orvane.Game.Ai;

/// <summary>Orders are dragged to another place. The list scrolls by itself near its ends.</summary>
public sealed partial class AIMenuPanel
{
    private const float ScrollPause = 0.05f, ScrollShare = 0.1f, GlideSeconds = 0.15f;

    /// <summary>The layer above the list, so that the order can leave the list.</summary>
    public SceneObject dragLayer = null!;

    /// <summary>As the orders lie on the screen, also while the player moves one.</summary>
    private List<OvAIAction> shown = [];

    private OvAIAction? dragged;
    private SceneObject? _fakeDragObject;
    private Vector2 pointer;

    public void DragMoveAICommandEx(AIMenuSelection row, Vector2 pixel)
    {
        pointer = pixel;
        if (dragged == null) PickUp(row);
        _fakeDragObject!.Box.Position = dragLayer.Box.FromScreen(pixel);
        MakeRoom();
    }

    /// <summary>Until now, the order has kept the place from which it was taken.</summary>
    public void EndDragMoveAICommandEx(int index, bool isCanceled)
    {
        if (dragged is not { } order || _fakeDragObject is not { } floating) return;
        SoundManager.Click();
        if (isCanceled) MoveTo(index);
        dragged = null;
        _fakeDragObject = null;
        Land(floating, PlaceOf(order));
        MoveAICommand(index, PlaceOf(order));
    }

    /// <summary>The list may have scrolled under the pointer. A row out of view would never hear that it is let go.</summary>
    protected override void LateUpdate()
    {
        if (dragged != null) MakeRoom();
    }

    public void MoveAICommand(int origin, int target)
    {
        if (origin == target) return;
        SendAndWait(ended => Owner.Move(origin, target, ended), ended =>
        {
            // They lie as the player wanted, but that is not how they are followed.
            if (!ended.Succeeded) InitializeAIMenu();
        });
    }

    private int PlaceOf(OvAIAction order) => shown.IndexOf(order);

    private void PickUp(AIMenuSelection row)
    {
        dragged = row.Record;
        aiList.Chosen = dragged;
        AIMenuSelection copy = aiList.Row!.Create<AIMenuSelection>(dragLayer);
        copy.Show(dragged, null);
        _fakeDragObject = copy.Object;
        _fakeDragObject.AcceptsPointer = false;
        _fakeDragObject.Box.Size = row.Box.Size;
        // It hangs where it was taken hold of.
        Rect area = row.Box.Rect;
        _fakeDragObject.Box.Pivot = (row.Box.FromScreen(pointer) - new Vector2(area.X, area.Y)) / row.Box.Size;
        Run(ScrollNearEnds());
    }

    /// <summary>What has hung on the pointer glides to the place that was made for it.</summary>
    private void Land(SceneObject floating, int place)
    {
        Box row = (aiList.RowOf(place) ?? floating).Box;
        Vector2 hold = new Vector2(row.Rect.X, row.Rect.Y) + floating.Box.Pivot * row.Size;
        floating.MoveInWorld(Vector2.Transform(hold, row.ToRoot), GlideSeconds).With(Ease.In).Then(() =>
        {
            floating.Destroy();
            if (dragged == null) aiList.Chosen = null;
        });
    }

    /// <summary>The other orders close up around the place over which the middle of this one hangs, wherever it is held.</summary>
    private void MakeRoom()
    {
        Rect view = aiList.Box.Rect;
        float middle = aiList.Box.FromScreen(pointer).Y + ((0.5f - _fakeDragObject!.Box.Pivot.Y) * aiList.RowHeight);
        float fromTop = Math.Clamp(view.Y + view.Height - middle, 0, view.Height - 1);
        int place = Math.Clamp((int)((aiList.Scroll.Y + fromTop) / (aiList.RowHeight + aiList.Gap.Y)), 0, shown.Count - 1);
        if (place != PlaceOf(dragged!)) MoveTo(place);
    }

    private void MoveTo(int place)
    {
        shown.Remove(dragged!);
        shown.Insert(place, dragged!);
        aiList.Show(shown);
    }

    private IEnumerator ScrollNearEnds()
    {
        while (dragged != null)
        {
            Rect view = aiList.Box.Rect;
            float height = aiList.Box.FromScreen(pointer).Y;
            float beyond = height < view.Y ? view.Y - height : height > view.Y + view.Height ? view.Y + view.Height - height : 0;
            if (beyond != 0) aiList.Scroll += new Vector2(0, beyond * ScrollShare);
            yield return Yielders.Get(ScrollPause);
        }
    }
}
