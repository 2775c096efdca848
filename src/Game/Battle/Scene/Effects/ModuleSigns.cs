using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Modules;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Rooms.Figures;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>
/// What is left of a room's modules. One that was torn out is no longer the room's, but still lies there; of one that has gone off nothing
/// is left.
/// </summary>
internal sealed class ModuleSigns
{
    private const float FadeFrames = 40;
    private const int MostSparks = 6;

    private readonly RoomBattleEntity room;
    private readonly HashSet<ModuleEntity> known = [];
    private readonly List<Sign> signs = [];

    public ModuleSigns(RoomBattleEntity room)
    {
        this.room = room;
        AddNew();
    }

    public void Refresh(float seconds)
    {
        AddNew();
        foreach (Sign sign in signs)
        {
            if (sign.Module is TurretModuleEntity { IsAlive: true, target: { } enemy } turret)
                turret.Figure?.Face(SceneBattleView.PlaceOf(enemy).X < SceneBattleView.PlaceOf(turret).X);
            sign.Refresh(seconds, isTornOut: !sign.Module.IsAlive && !room.modules.Contains(sign.Module));
        }
    }

    /// <summary>Some crew bring modules along in the middle of the fight.</summary>
    private void AddNew()
    {
        foreach (ModuleEntity module in room.modules)
        {
            if (module is not ModuleBattleEntity { Item.ItemDesign: { } design } added || !known.Add(added)) continue;
            ModuleFigure figure = ModuleFigure.Build(added, room.Figure!.moduleContainer!, design, added.Id);
            if (room.shipEntity!.isFlipped) figure.Flip();
            signs.Add(new(added));
        }
    }

    private sealed class Sign(ModuleBattleEntity module)
    {
        private readonly int sparks = 1 + Random.Shared.Next(MostSparks);
        private (bool IsBroken, bool IsPaused, int Points, int BarFrames) shown = (false, false, module.HpRemaining, 0);
        private float broken, untilSparks;

        public ModuleBattleEntity Module => module;

        public void Refresh(float seconds, bool isTornOut)
        {
            if (module.Figure is not { } figure) return;
            if (isTornOut && module.jobDone)
            {
                figure.Object.Destroy();
                return;
            }
            // One that gives way is whole until that has been seen.
            broken = module.IsAlive ? 0 : broken + seconds;
            bool isBroken = !module.IsAlive && (isTornOut || shown.IsBroken
                || broken >= SceneBattleView.EndOf(module).Duration / (float)BattleMath.FramesPerSecond);
            // Two hits can find the bar's time at the same frame.
            (bool IsBroken, bool IsPaused, int Points, int BarFrames) state =
                (isBroken, module.PauseCount > 0, module.HpRemaining, module.hideHpBarTimer);
            if (state != shown)
            {
                if ((state.IsBroken, state.IsPaused) != (shown.IsBroken, shown.IsPaused)) figure.ShowState(isBroken, state.IsPaused);
                figure.ShowHealth((float)state.Points / module.ModuleMaxHp, state.BarFrames / FadeFrames);
                shown = state;
            }
            if (isTornOut) Spark(figure, seconds);
        }

        /// <summary>What was torn out of its place burns on.</summary>
        private void Spark(ModuleFigure figure, float seconds)
        {
            const int LeastTenths = 5, MostTenths = 25;
            untilSparks -= seconds;
            if (untilSparks > 0) return;
            // Whole seconds, or none at all: now and then it sparks twice.
            untilSparks = Random.Shared.Next(LeastTenths, MostTenths) / 10;
            for (int left = sparks; left > 0; left--) RoomSigns.Spark(SceneBattleView.PlaceOf(module), figure.Box.Size);
        }
    }
}
