using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Simulation;

/// <summary>The rooms that somebody has aimed at before.</summary>
public sealed class TargetMemory
{
    [Sync] private readonly List<RoomBattleEntity> rooms = new(32);

    public void Add(RoomBattleEntity room)
    {
        if (!rooms.Contains(room)) rooms.Add(room);
    }

    /// <summary>
    /// Of others like the present target, leaves those whose turn it is. It comes when the target has had its own, or when the order asks
    /// about the target and the answer would be another one for them. Until then the target stays, unless there is none to keep. Where
    /// there are no others at all, nothing is left, so that the next order has its say.
    /// </summary>
    public void KeepNext(List<RoomBattleEntity> others, RoomBattleEntity? target, bool hasHadItsTurn, ConditionTypeDesign asked,
        GameEntity asker)
    {
        if (others.Count == 0) return;
        if (target != null && !hasHadItsTurn) asker.Battle.RemoveAlike(others, asked, asker);
        if (others.Count > 0) KeepNew(others, others[0].RoomDesign.RoomType);
        else if (target != null) others.Add(target);
    }

    /// <summary>
    /// Drops those that are known from rooms of one type. When all of
    /// them are, all stay, and the memory of that type begins again.
    /// </summary>
    private void KeepNew(List<RoomBattleEntity> candidates, RoomType type)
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
            if (rooms[i].RoomDesign.RoomType == type) rooms.RemoveAt(i);
    }
}
