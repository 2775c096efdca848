using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using Orvane.Headless;
using Orvane.Tests;
using Xunit.v3;

[assembly: AssemblyFixture(typeof(FittingRequests))]
[assembly: AssemblyFixture(typeof(SharedTables))]
[assembly: SwitchesOff]

namespace Orvane.Tests;

/// <summary>What the test programs have in common that play with the real server.</summary>
internal static class WithServer
{
    /// <summary>Players meet within a class of tests.</summary>
    [ModuleInitializer]
    internal static void ShareServers()
    {
        TestServer.TestsHere = static () => TestContext.Current.TestClass?.TestClassName ?? "";
        Bench.Started = static game =>
        {
            game.ReadsAll = true;
            SwitchesOffAttribute.Note(game);
        };
    }
}

/// <summary>
/// Ends the games that a test has started: while they listen to the server, they stay in memory. Those of a class begin before its tests.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly)]
internal sealed class SwitchesOffAttribute : BeforeAfterTestAttribute
{
    // A bag would hold on to each game for the thread that has put it in.
    private static readonly ConcurrentDictionary<string, ConcurrentQueue<Bench>> running = new();

    /// <summary>Those that a class shares start before its first test.</summary>
    internal static void Note(Bench game)
    {
        if (TestContext.Current.Test is { } test) running.GetOrAdd(test.UniqueID, static _ => new()).Enqueue(game);
    }

    public override void After(MethodInfo methodUnderTest, IXunitTest test)
    {
        if (running.TryRemove(test.UniqueID, out ConcurrentQueue<Bench>? games))
            foreach (Bench game in games) game.Game.Close();
    }
}
