using System.Reflection;
using System.Runtime.CompilerServices;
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

    private static readonly string[] subjects =
        ["Orvane.Game.Battle", "Orvane.Model.Rules.Battle", "Orvane.Model.Records.Battle", "Orvane.Model.Shared"];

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
        !type.ContainsGenericParameters && subjects.Any(subject => type.Namespace?.StartsWith(subject, StringComparison.Ordinal) == true);
}
