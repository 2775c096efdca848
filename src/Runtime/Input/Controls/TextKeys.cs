namespace Orvane.Runtime;

/// <summary>What the keys do to a text that is being written. With Control they act on words, with Shift they select.</summary>
internal static class TextKeys
{
    public static void Apply(Keyboard keys, TextEdit edit, TextPane pane)
    {
        bool selects = keys.IsShiftDown;
        bool far = keys.IsControlDown;
        bool collapses = !selects && edit.Start < edit.End;
        (int lineStart, int lineEnd) = pane.EndsOfLine(edit.Caret);
        if (keys.WasStruck(Key.Left)) edit.MoveTo(collapses ? edit.Start : edit.Beside(-1, far), selects);
        if (keys.WasStruck(Key.Right)) edit.MoveTo(collapses ? edit.End : edit.Beside(1, far), selects);
        if (keys.WasStruck(Key.Up)) edit.MoveTo(pane.IndexBelow(edit.Caret, -1), selects);
        if (keys.WasStruck(Key.Down)) edit.MoveTo(pane.IndexBelow(edit.Caret, 1), selects);
        if (keys.WasStruck(Key.Home)) edit.MoveTo(far ? 0 : lineStart, selects);
        if (keys.WasStruck(Key.End)) edit.MoveTo(far ? int.MaxValue : lineEnd, selects);
        if (keys.WasStruck(Key.Backspace)) edit.DeleteTo(edit.Beside(-1, far));
        if (keys.WasStruck(Key.Delete)) edit.DeleteTo(edit.Beside(1, far));
        if (far && keys.WasPressed(Key.A)) edit.SelectAll();
    }
}
