using Orvane.Game.Battle.Crafts;
using Orvane.Model.Shared;

namespace Orvane.Game.Battle.Simulation;

/// <summary>
/// Crafts that are used again. One that was slowed or halted when it was shot down still is when it flies the next time, so which
/// one is taken is part of the battle: the first that has rested for a second, of five that are there from the start.
/// </summary>
internal sealed class CraftStore
{
    private const int MostFree = 5;

    private readonly List<CraftEntity> crafts = new(16);
    private readonly Spares<CraftEntity> hangar = new(16);

    /// <summary>Parts are never used again: somebody may still aim at one that is gone.</summary>
    public Spares<CraftPartEntity> Parts { get; } = new(24);

    /// <summary>Those that fly, and those that wait to be taken.</summary>
    public IReadOnlyList<CraftEntity> All => crafts;

    public CraftStore() => Clear();

    public void Clear()
    {
        crafts.Clear();
        for (int i = 0; i < MostFree; i++) crafts.Add(hangar.Take());
    }

    public CraftEntity Take(int frame)
    {
        foreach (CraftEntity craft in crafts)
        {
            if (craft.InUse || (craft.lastUseFrame != 0 && frame - craft.lastUseFrame <= BattleFrameController.FRAME_SIZE)) continue;
            craft.InUse = true;
            return craft;
        }
        CraftEntity made = hangar.Take();
        made.InUse = true;
        crafts.Add(made);
        return made;
    }

    public void Return(CraftEntity craft, int frame)
    {
        craft.InUse = false;
        craft.lastUseFrame = frame;
        int free = 0;
        foreach (CraftEntity other in crafts)
            if (!other.InUse) free++;
        if (free > MostFree) crafts.Remove(craft);
    }
}
