namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>A value of a room as its own menus tell it. The title is a key.</summary>
internal sealed record RoomFact(Func<RoomDesign, string> Title, Func<RoomDesign, double> Value, Func<RoomDesign, double, string> Words)
{
    /// <summary>The value that fills the bar, where it isn't that of the top level.</summary>
    public Func<RoomLine, double> Best { get; init; } = line => Value(line.Top);

    public bool LessIsBetter { get; init; }

    /// <summary>Told of all rooms of a line as soon as the best of them has any of it.</summary>
    public bool IsOfLine { get; init; }

    /// <summary>A kind has none.</summary>
    public bool HasBar { get; init; } = true;

    public bool IsToldOf(RoomLine line) => Value(line.Room) > 0 || IsOfLine && Best(line) > 0;
    public string NameFor(RoomDesign room) => Title(room).Translate();
    public string TextOf(RoomDesign room) => Words(room, Value(room));
    public StatLine Describe(RoomLine line) => new(NameFor(line.Room), TextOf(line.Room), HasBar ? Share(line) : null);

    /// <summary>How much of the bar is full.</summary>
    public float Share(RoomLine line) => LessIsBetter ? Ratio.Of(Best(line), Value(line.Room)) : Ratio.Of(Value(line.Room), Best(line));
}
