using Orvane.Game.Battle.Ship.Rooms;

namespace Orvane.Game.Battle.Simulation;

/// <summary>The rooms that somebody has aimed at before.</summary>
public sealed class TargetMemory
{
    private readonly List<RoomBattleEntity> rooms = new(32);

    public void Add(RoomBattleEntity room)
    {
        if (!rooms.Contains(room)) rooms.Add(room);
    }

    /// <summary>
    /// Drops those that are known from rooms of one type. When all of
    /// them are, all stay, and the memory of that type begins again.
    /// </summary>
    public void KeepNew(List<RoomBattleEntity> candidates, RoomType type)
    {
        int kept = 0;
        for (int i = 0; i < candidates.Count; i++)
            if (!rooms.Contains(candidates[i])) candidates[kept++] = candidates[i];
        if (kept > 0) candidates.RemoveRange(kept, candidates.Count - kept);
        else Forget(type);
    }

    private void Forget(RoomType type)
    {
        for (int i = rooms.Count - 1; i >= 0; i--)
            if (rooms[i].RoomDesign!.RoomType == type) rooms.RemoveAt(i);
    }
}
