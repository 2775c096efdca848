using System.Collections;
using Orvane.Game.Ai.Owners;

namespace Orvane.Game.Ai;

/// <summary>Four orders at a time, with buttons for the others. A switch from outside puts it in place of the list that scrolls.</summary>
public sealed class ClassicAIList : Component
{
    private const int Window = 4;
    private const float aiAnimationDuration = 0.5f, RowHeight = 40, ScrollPause = 0.3f, HalfSeen = 0.5f;

    public SceneObject rowHolder = null!, moveTarget = null!;
    public Button scrollUpButton = null!, scrollDownButton = null!;
    public Template rowTemplate = null!;

    private List<AIMenuSelection> aiMenuSelections = [];
    private AIMenuPanel? menu;

    /// <summary>The first order in view.</summary>
    private int topSelection;

    private int? currentDraggingAIIndex, preChangingIndex;
    private Vector2 pointer;

    public void Show(AIMenuPanel panel, List<OvAIAction> orders)
    {
        menu = panel;
        aiMenuSelections = rowTemplate.Fill(rowHolder, orders, static (AIMenuSelection row, OvAIAction order) => row.Show(order, null));
        topSelection = Math.Clamp(topSelection, 0, Math.Max(0, aiMenuSelections.Count - Window));
        Place(0);
    }

    public void AIMenuScrollUp() => Scroll(-1);
    public void AIMenuScrollDown() => Scroll(1);

    /// <summary>The order becomes pale, and a frame shows where it would go.</summary>
    public void DragMoveAICommand(int index, Vector2 pixel)
    {
        pointer = pixel;
        if (currentDraggingAIIndex == null)
        {
            currentDraggingAIIndex = index;
            aiMenuSelections[index].Object.Alpha = HalfSeen;
            Run(ScrollNearEnds());
        }
        preChangingIndex = Math.Clamp(topSelection + (int)((Top - rowHolder.Box.FromScreen(pixel).Y) / RowHeight), topSelection,
            Math.Min(topSelection + Window, aiMenuSelections.Count) - 1);
        moveTarget.Active = true;
        moveTarget.Box.WorldPosition = Vector2.Transform(new(0, Top - (((preChangingIndex.Value - topSelection) + HalfSeen) * RowHeight)),
            rowHolder.Box.ToRoot);
    }

    public void EndDragMoveAICommand(int index, bool isCanceled)
    {
        SoundManager.Click();
        int target = isCanceled ? index : preChangingIndex ?? index;
        currentDraggingAIIndex = preChangingIndex = null;
        moveTarget.Active = false;
        aiMenuSelections[index].Object.Alpha = 1;
        menu?.MoveAICommand(index, target);
    }

    private float Top => rowHolder.Box.Rect.Y + rowHolder.Box.Rect.Height;

    private void Scroll(int step)
    {
        SoundManager.Click();
        topSelection = Math.Clamp(topSelection + step, 0, Math.Max(0, aiMenuSelections.Count - Window));
        Place(aiAnimationDuration);
    }

    private void Place(float seconds)
    {
        for (int i = 0; i < aiMenuSelections.Count; i++)
        {
            SceneObject row = aiMenuSelections[i].Object;
            bool isSeen = i >= topSelection && i < topSelection + Window;
            Vector2 place = new(row.Box.Offset.X, -(Math.Clamp(i - topSelection, -1, Window) * RowHeight));
            row.AcceptsPointer = isSeen && AiOwner.MayEdit;
            if (seconds > 0) row.Slide(place, seconds);
            else row.Box.Offset = place;
            row.Fade(isSeen ? 1 : 0, seconds);
        }
        scrollUpButton.Object.Active = topSelection > 0;
        scrollDownButton.Object.Active = topSelection + Window < aiMenuSelections.Count;
    }

    private IEnumerator ScrollNearEnds()
    {
        while (currentDraggingAIIndex != null)
        {
            float height = rowHolder.Box.FromScreen(pointer).Y;
            if (height > Top && topSelection > 0) Scroll(-1);
            else if (height < rowHolder.Box.Rect.Y && topSelection + Window < aiMenuSelections.Count) Scroll(1);
            yield return Yielders.Get(ScrollPause);
        }
    }
}
