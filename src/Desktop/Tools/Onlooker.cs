using System.Numerics;
using System.Text.RegularExpressions;
using Orvane.Game.Engine.Menus;
using Orvane.Runtime;

namespace Orvane.Desktop.Tools;

/// <summary>
/// Sees what anybody would stumble over who looks at the screen: words that nobody has finished, and in the topmost menu also words that
/// lie over others, are cut off or run out of their place.
/// </summary>
/// <param name="language">What all but names is to be written in.</param>
internal sealed partial class Onlooker(string language)
{
    private const float Slack = 3, Faint = 0.3f, Opaque = 0.9f, SharedHeight = 0.4f;

    private HashSet<string> last = [];

    /// <summary>Of what lies badly only what stays so: much moves a little while it appears.</summary>
    public IEnumerable<string> Look(Stage stage, MenuPanel? menu)
    {
        HashSet<string> now = menu == null ? [] : [.. FindMisplaced(stage, menu)];
        string[] lasting = [.. now.Intersect(last)];
        last = now;
        Text[] shown = [.. stage.FindAll<Text>().Where(static text => text.Object.IsShown)];
        return shown.Where(text => Unfinished().IsMatch(text.Value) || language != "en" && English().IsMatch(text.Value))
            .Select(static text => $"{text.Object} reads \"{text.Value}\"")
            // Names may be cut: the whole one shows under the pointer.
            .Concat(shown.Where(static text => text.IsCut && Figure().IsMatch(text.Value))
                .Select(static text => $"{text.Object} has no room for \"{text.Value}\"")).Concat(lasting);
    }

    private static IEnumerable<string> FindMisplaced(Stage stage, MenuPanel menu)
    {
        bool isMoving = stage.FindAll<MenuPanel>()
            .Any(static panel => !panel.isShown || panel.Object.Get<Animator>() is { IsPlaying: true });
        if (isMoving) yield break;
        DrawList list = stage.DrawList;
        List<Line> lines = LinesOf(list);
        foreach (Line line in lines)
        {
            if (list.Pick(line.Middle) is not { } ground || !Owns(menu, line)
                || IsCovered(list, line.Number, list.Count, line.Middle)) continue;
            string name = $"{menu.Object.Name}: \"{line.Words}\" at {line.Middle:0}";
            if (ground.Get<GreyScreen>() != null && LiesOver(list, line, ground)) yield return $"{name} lets clicks through";
            if (ground.GetAbove<MenuPanel>() != menu) continue;
            if ((line.Area.X < line.Clip.X - Slack || line.Area.Right > line.Clip.Right + Slack)
                && ground.GetAbove<ScrollArea>() is not { Horizontal: true }) yield return $"{name} is cut off at its side";
            if (line.Ends.Any(end => IsBeyond(menu, end))) yield return $"{name} runs out of its menu";
            if (ground.GetAbove<Control>() is { } control && Owns(control, line) && line.Ends.Any(end => IsBeyond(control, end)))
                yield return $"{name} runs out of {control.Object.Name}";
            foreach (Line other in lines)
                if (other.Number > line.Number && LieOver(line, other) is { } place && !IsCovered(list, line.Number, other.Number, place)
                    && !IsCovered(list, other.Number, list.Count, place)) yield return $"{name} lies below \"{other.Words}\"";

            bool IsBeyond<T>(T owner, Vector2 end) where T : Component => line.Clip.Contains(end)
                && !IsCovered(list, line.Number, list.Count, end) && list.Pick(end)?.GetAbove<T>() != owner;
        }
    }

    private static List<Line> LinesOf(DrawList list)
    {
        List<Line> lines = [];
        for (int i = 0; i < list.Count; i++)
        {
            ref readonly DrawCommand command = ref list[i];
            if (command is not { Kind: DrawKind.Text, Tint.A: > Faint } || string.IsNullOrWhiteSpace(command.Text)) continue;
            Rect area = new Rect(0, 0, command.Size.X, command.Size.Y).Around(command.ToScreen);
            if (!area.Intersect(command.Clip).IsEmpty) lines.Add(new(i, command.Text, area, command.Clip));
        }
        return lines;
    }

    /// <summary>The middle of what two lines share, when it is more than the feet of some letters.</summary>
    private static Vector2? LieOver(Line one, Line other)
    {
        Rect shared = one.Area.Intersect(other.Area).Intersect(one.Clip).Intersect(other.Clip);
        float lower = Math.Min(one.Area.Height, other.Area.Height);
        return shared.Width > Slack && shared.Height > lower * SharedHeight ? shared.Middle : null;
    }

    private static bool LiesOver(DrawList list, Line line, SceneObject ground)
    {
        for (int i = 0; i < line.Number; i++)
            if (list[i].Target == ground) return true;
        return false;
    }

    /// <summary>Something between the two places of the draw list hides that pixel.</summary>
    private static bool IsCovered(DrawList list, int from, int to, Vector2 pixel)
    {
        for (int i = from + 1; i < to; i++)
        {
            ref readonly DrawCommand command = ref list[i];
            if (command is { Kind: DrawKind.Sprite, Tint.A: > Opaque } && command.Covers(pixel)) return true;
        }
        return false;
    }

    private static bool Owns(Component place, Line line) =>
        place.Object.GetAllBelow<Text>().Any(text => text.Value.Contains(line.Words, StringComparison.Ordinal));

    /// <summary>
    /// What no player should read: a place for a number that nobody has filled, a number that one can't write, or a time or part below
    /// zero.
    /// </summary>
    [GeneratedRegex(@"\{\d|\bNaN\b|∞|Infinity|\b(Orvane|System)\.[A-Z]|(?<![\w%.)])-\d+([smhd]\b|/)")]
    private static partial Regex Unfinished();

    /// <summary>A number that is no part of a new captain's name.</summary>
    [GeneratedRegex(@"(?<!Captain )\b\d")]
    private static partial Regex Figure();

    /// <summary>Words that hardly any name has.</summary>
    [GeneratedRegex(@"\b([Yy]our?|left|have|been|with)\b")]
    private static partial Regex English();

    /// <summary>A line of words on the screen.</summary>
    /// <param name="Number">Its place in the draw list.</param>
    private sealed record Line(int Number, string Words, Rect Area, Rect Clip)
    {
        public Vector2 Middle => Area.Intersect(Clip).Middle;
        public Vector2[] Ends => [new(Area.X + Slack, Middle.Y), new(Area.Right - Slack, Middle.Y)];
    }
}
