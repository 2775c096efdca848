using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Modules;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Rooms.Figures;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>What is left of a room's modules. One that is spent is no longer the room's, but still lies there.</summary>
internal sealed class ModuleSigns
{
    private const float FadeFrames = 40;
    private const int MostSparks = 6;

    private readonly RoomBattleEntity room;
    private readonly List<ModuleBattleEntity> modules = [];
    private readonly List<(bool IsAlive, bool IsPaused, int Points, int BarFrames)> shown = [];
    private float untilSparks;

    public ModuleSigns(RoomBattleEntity room)
    {
        this.room = room;
        AddNew();
    }

    public void Refresh(float seconds)
    {
        AddNew();
        untilSparks -= seconds;
        if (untilSparks <= 0) Spark();
        for (int i = 0; i < modules.Count; i++)
        {
            ModuleBattleEntity module = modules[i];
            if (module is TurretModuleEntity { IsAlive: true, target: { } enemy })
                module.Figure?.Face(SceneBattleView.PlaceOf(enemy).X < SceneBattleView.PlaceOf(module).X);
            // Two hits can find the bar's time at the same frame.
            (bool IsAlive, bool IsPaused, int Points, int BarFrames) state =
                (module.IsAlive, module.PauseCount > 0, module.HpRemaining, module.hideHpBarTimer);
            if (state == shown[i] || module.Figure is not { } figure) continue;
            if ((state.IsAlive, state.IsPaused) != (shown[i].IsAlive, shown[i].IsPaused)) figure.ShowState(!state.IsAlive, state.IsPaused);
            figure.ShowHealth((float)state.Points / module.ModuleMaxHp, state.BarFrames / FadeFrames);
            shown[i] = state;
        }
    }

    /// <summary>What was torn out of its place, and not used up, burns on.</summary>
    private void Spark()
    {
        untilSparks = 0.5f + 1.5f * Random.Shared.NextSingle();
        foreach (ModuleBattleEntity module in modules)
        {
            if (module.IsAlive || module.jobDone || room.modules.Contains(module) || module.Figure is not { } figure) continue;
            Vector2 place = SceneBattleView.PlaceOf(module);
            for (int left = Random.Shared.Next(MostSparks); left >= 0; left--) RoomSigns.Spark(place, figure.Box.Size);
        }
    }

    /// <summary>Some crew bring modules along in the middle of the fight.</summary>
    private void AddNew()
    {
        foreach (ModuleEntity module in room.modules)
        {
            if (module is not ModuleBattleEntity { Item.ItemDesign: { } design } added || modules.Contains(added)) continue;
            ModuleFigure figure = ModuleFigure.Build(added, room.Figure!.moduleContainer!, design, added.Id);
            if (room.shipEntity!.isFlipped) figure.Flip();
            modules.Add(added);
            shown.Add((true, false, added.HpRemaining, 0));
        }
    }
}
