using System.Reflection;
using System.Runtime.CompilerServices;
using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Shared;
using Orvane.Model.Shared.Payloads;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>
/// A battle ends with code that has not run before. It is compiled beside the game while the ships still fight: those frames, with a ship
/// that bursts, have no time for it.
/// </summary>
internal static class EndingCode
{
    private const BindingFlags Declared = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static
        | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Each stands for its namespace and all below it.</summary>
    private static readonly Type[] needed =
    [
        typeof(BattleSceneController), typeof(BattleManager), typeof(BattleFrameController), typeof(ShipBattleEntity),
        typeof(CharacterBattleEntity), typeof(MissileEntity), typeof(CraftEntity),
        typeof(BattleVerdict), typeof(OvBattle), typeof(Currency),
    ];

    private static readonly Lazy<Task> compiled = new(static () => Task.Run(Compile));

    /// <summary>The first battle does it for all.</summary>
    public static void Prepare(OvBattle battle)
    {
        if (compiled.IsValueCreated) return;
        _ = compiled.Value;
        // How a report is written is only found out by writing one.
        BattleReportRequestApi rehearsal = new() { battleReport = new(battle) };
        _ = Task.Run(rehearsal.ToJson);
    }

    private static void Compile()
    {
        Assembly[] all = [typeof(EndingCode).Assembly, typeof(BattleReport).Assembly];
        foreach (Type type in all.SelectMany(static assembly => assembly.GetTypes()).Where(IsNeeded))
            foreach (MethodBase method in type.GetMembers(Declared).OfType<MethodBase>())
                if (!method.IsAbstract && !method.ContainsGenericParameters) RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }

    private static bool IsNeeded(Type type) =>
        !type.ContainsGenericParameters
        && needed.Any(one => $"{type.Namespace}.".StartsWith($"{one.Namespace}.", StringComparison.Ordinal));
}
