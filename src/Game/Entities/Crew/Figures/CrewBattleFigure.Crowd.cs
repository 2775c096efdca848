using Orvane.Game.Battle.Crew;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>
/// How several stand in a room so that each of them, their numbers and the room's name can be seen. All of it is asked in each frame,
/// so it takes no memory.
/// </summary>
public sealed partial class CrewBattleFigure
{
    private const float BesideMember = 16, BesideHead = 18, OverMember = 28, LowSign = 0.7f;

    /// <summary>So much of a cell is free for those who share it, a little away from the doors.</summary>
    private const float Elbowroom = 12, FromDoor = 2, SidestepSpeed = 50;

    private const float NumberWidth = 15, NumberHeight = 9;

    /// <summary>Where people pass each other, signs give way all the time: one that leaps can be neither read nor pressed.</summary>
    private const float SignSpeed = 100;

    private bool isNumberRaised;
    private float numberRise;

    /// <summary>Those who share a place stand side by side, the player's crew on the left, so that nobody hides somebody.</summary>
    private void StepAside()
    {
        float wanted = 0;
        if (Member.IsAlive && Fighter.CurrentRoom is { } room)
        {
            int before = 0, after = 0;
            CountSharers(room.friendlyCharactersInRoom, ref before, ref after);
            CountSharers(room.enemyCharactersInRoom, ref before, ref after);
            if (before + after > 0)
                wanted = Elbowroom * (before - after) / (before + after + 1)
                    + FromDoor * Math.Sign(room.LocalPosition.x - Member.LocalPosition.x);
        }
        if (Aside == wanted) return;
        float step = SidestepSpeed * Stage.Clock.Delta;
        Aside += Math.Clamp(wanted - Aside, -step, step);
        Member.PlacePicture();
    }

    private void CountSharers(List<CharacterBattleEntity> crew, ref int before, ref int after)
    {
        foreach (CharacterBattleEntity other in crew)
        {
            if (other is not { IsAlive: true, Figure: CrewBattleFigure figure } || figure == this
                || Math.Abs(other.LocalPosition.x - Member.LocalPosition.x) >= Elbowroom / 2) continue;
            if (figure.isFoe == isFoe ? other.Id < Member.Id : isFoe) before++;
            else after++;
        }
    }

    /// <summary>In a crowd every second number stands above the others, or nobody could read any.</summary>
    private void RaiseNumber()
    {
        bool isCovered = Fighter.CurrentRoom is { } room
            && (CoversNumber(room.friendlyCharactersInRoom) || CoversNumber(room.enemyCharactersInRoom));
        // Over a low room a raised one hangs in the middle of the next room, and means that.
        barText!.BlocksPointer = !isCovered || Fighter.CurrentRoom is not { RoomDesign.Rows: 1 };
        isNumberRaised = isCovered;
        float before = numberRise, step = SignSpeed * Stage.Clock.Delta;
        numberRise = Math.Clamp(isCovered ? NumberHeight : 0, before - step, before + step);
        if (numberRise != before) barText.Box.Offset += new Vector2(0, numberRise - before);
    }

    /// <summary>Asks only those on the left, so that of two never both are raised.</summary>
    private bool CoversNumber(List<CharacterBattleEntity> crew)
    {
        foreach (CharacterBattleEntity other in crew)
        {
            if (other is not { IsAlive: true, Figure: CrewBattleFigure { isNumberRaised: false } figure } || figure == this) continue;
            float distance = Box.Position.X - figure.Box.Position.X;
            if (distance is > 0 and < NumberWidth || distance == 0 && other.Id < Member.Id) return true;
        }
        return false;
    }

    /// <summary>
    /// Beside the member, where over the head it would cover the room's name. In a high room it leaves that place to whoever stands
    /// there; in a low one, where the name is close, it is smaller.
    /// </summary>
    private void PlacePower()
    {
        Box sign = powerButton!.Box;
        bool isLow = Fighter.CurrentRoom is { RoomDesign.Rows: 1 };
        sign.Scale = new(isLow ? LowSign : 1);
        Vector2 place = new(0, OverMember), step = new(SignSpeed * Stage.Clock.Delta);
        if (Fighter.CurrentRoom is { } room)
        {
            float side = Fighter.LocalPosition.x < room.LocalPosition.x ? BesideMember : -BesideMember;
            if (isLow) place = new(side, -2);
            else if (!HasNeighbor(room.friendlyCharactersInRoom, side) && !HasNeighbor(room.enemyCharactersInRoom, side))
                place = new(side, BesideHead);
        }
        sign.Offset = Vector2.Clamp(place, sign.Offset - step, sign.Offset + step);
    }

    private bool HasNeighbor(List<CharacterBattleEntity> crew, float side)
    {
        foreach (CharacterBattleEntity other in crew)
            if ((other.LocalPosition.x - Fighter.LocalPosition.x) * Math.Sign(side) is > 0 and < 1.5 * Grid.GRID_WIDTH) return true;
        return false;
    }
}
