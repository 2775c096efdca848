using System.Numerics;

namespace Orvane.Runtime;

/// <summary>Which text field comes after which: in the order of the tree, without those that something covers.</summary>
internal static class TabOrder
{
    public static TextField Next(TextField from, int direction)
    {
        TextField[] fields = from.Object.Scene.GetAllBelow<TextField>().Where(field => field == from || CanBeReached(field)).ToArray();
        int next = Array.IndexOf(fields, from) + direction;
        return fields[(next + fields.Length) % fields.Length];
    }

    private static bool CanBeReached(TextField field)
    {
        return field.IsRunning && field.IsUsable
            && field.Stage.DrawList.Pick(Vector2.Transform(field.Box.Rect.Middle, field.Box.ToScreen)) == field.Object;
    }
}
