/*
 * Lets crew with spare time call on other rooms, exchange a line with somebody there and walk home
 * again. DecideWhatToDo sends a visitor home, or else tries Visit and falls back on another place.
 * Visit picks a room and a free cell, sets visitedRoom and starts the walk; Arrive then reads
 * visitedRoom to tell a visit from a return. A visitor who finds a host speaks at once and leaves
 * the reply in the host's answer and untilAnswer, which the host's own Answer counts down.
 * CurrentRoom and currentGrid aren't changed by a visit, so GoHome knows where to go.
 */
namespace Orvane.Game.Entities.Crew;

/// <summary>What the crew does at home between two orders: it works, rests, and looks in on the others.</summary>
public partial class CharacterEntity
{
    /// <summary>
    /// Next(10) yields 0 to 9, and 0 to 3 lead to an attempt, which may still fail.
    /// </summary>
    private const int VisitsInTen = 4;
    private const double WithinHearing = 40, FarFromTalk = 120, AnswerSeconds = 2.7;

    /// <summary>What a visitor says, and what they hear.</summary>
    private static readonly (string Line, string Answer)[] talks =
    [
        ("Is it always this loud in here?", "It used to be louder."),
        ("Have you seen my mug?", "Which one of the forty?"),
        ("Does this button do anything?", "It does now."),
        ("How is the view?", "Still dark in the middle."),
        ("Something smells of toast.", "That is the reactor."),
        ("I only came to look.", "Everybody says that."),
        ("Do you ever write to the star?", "Every week. No reply yet."),
        ("The lift stopped to think.", "It does that on Tuesdays."),
        ("Need a hand?", "Two would be better."),
        ("Who painted this wall?", "Nobody admits it."),
    ];

    /// <summary>
    /// Null while the member isn't on a visit.
    /// </summary>
    private RoomEntity? visitedRoom;
    private string? answer;
    private double untilAnswer;

    private bool IsInBed => visitedRoom?.RoomDesign is { RoomType: RoomType.Bedroom };

    /// <summary>Crew that is at home on the player's ship, and has time.</summary>
    protected virtual bool GoesVisiting => false;

    /// <summary>After a while in one place.</summary>
    private void DecideWhatToDo()
    {
        if (visitedRoom != null) GoHome();
        else if (!GoesVisiting || Random.Shared.Next(10) >= VisitsInTen || !Visit()) GoToAnotherPlace();
    }

    private bool Visit()
    {
        if (shipEntity is not { gridMap: { } map } ship || ship.ConvertPositionToGrid(Position) is not { } here) return false;
        // One time in three it is a room drawn from the whole ship, otherwise the room of a crew
        // member drawn at random, so crowded rooms come up more often.
        RoomEntity? goal = Random.Shared.Next(3) == 0
            ? ship.roomEntities[Random.Shared.Next(ship.roomEntities.Count)]
            : ship.characterEntities[Random.Shared.Next(ship.characterEntities.Count)].CurrentRoom;
        // A draw of the member's own room, a room of one column or one not in normal state ends
        // the attempt without a second draw.
        if (goal == null || goal == CurrentRoom || goal.RoomDesign is not { Columns: > 1 } || goal.Room is not { RoomStatus: RoomStatus.Normal }) return false;
        foreach (int place in goal.GetAvailableGridPositionNums())
        {
            // A place can be free in the room's list while somebody is already walking to it, so
            // the goals of the others are checked too.
            if (goal.GetGridByPositionNum(place) is not { } cell || ship.characterEntities.Exists(other => other != this && other.GoalIs(cell))) continue;
            List<Grid> path = map.ImproveFromStart(here, cell);
            if (path.Count < 2) return false;
            visitedRoom = goal;
            WalkTo(path);
            return true;
        }
        return false;
    }

    private void GoHome()
    {
        // Must come before visitedRoom is cleared, since IsInBed looks at that room.
        if (IsInBed) DestroyBubbleAnimation();
        visitedRoom = null;
        if (shipEntity is not { gridMap: { } map } ship || currentGrid is not { } home || ship.ConvertPositionToGrid(Position) is not { } here) return;
        List<Grid> path = map.ImproveFromStart(here, home);
        // The way may have been built over meanwhile.
        if (path.Count > 0) WalkTo(path);
        else StandOnGrid();
    }

    /// <summary>
    /// A walker's goal is the last cell of its way; one who stands counts as being at a cell less
    /// than 1 unit off.
    /// </summary>
    private bool GoalIs(Grid cell) => way.Count > 0 ? way[^1] == cell : Vector2Double.Distance(Position, cell.LocalPosition) < 1;

    private void Arrive()
    {
        if (visitedRoom == null)
        {
            // Back at work: the head follows the hands.
            if (GoesVisiting) Status = Random.Shared.Next(2) == 0 ? CharacterStatus.Action : CharacterStatus.Stand;
            return;
        }
        if (IsInBed) ShowBubbleAnimation();
        List<CharacterEntity> crew = shipEntity!.characterEntities;
        // A host stands still, under 40 units to the side and on the same floor. Nobody within 120
        // units, the visitor included, may be speaking or owe an answer.
        if (crew.Find(other => other != this && !other.IsWalking && other.IsNear(Position)) is not { } host || crew.Exists(other => other.IsHeardAt(Position))) return;
        (string line, string reply) = talks[Random.Shared.Next(talks.Length)];
        // They turn to each other: a visitor at 100 faces left to a host at 80, who faces right.
        SwitchFacing(host.Position.x < Position.x);
        host.SwitchFacing(Position.x < host.Position.x);
        ShowDialogWithMessage(line);
        (host.answer, host.untilAnswer) = (reply, AnswerSeconds);
    }

    private bool IsNear(Vector2Double place) => Math.Abs(place.x - Position.x) < WithinHearing && Math.Abs(place.y - Position.y) < 1;

    /// <summary>Two who speak at once are hard to read.</summary>
    private bool IsHeardAt(Vector2Double place) =>
        (answer != null || dialogPanel is { IsDestroyed: false, Active: true }) && Vector2Double.Distance(place, Position) < FarFromTalk;

    private void Answer(float seconds)
    {
        // The time runs only while an answer is owed. In steps of 0.5 seconds, 2.7 falls to 0.2
        // after five calls and the sixth one speaks.
        if (answer == null || (untilAnswer -= seconds) > 0) return;
        ShowDialogWithMessage(answer);
        answer = null;
    }
}
