using System.Runtime.CompilerServices;
using Orvane.Headless;

[assembly: AssemblyFixture(typeof(FittingRequests))]
[assembly: AssemblyFixture(typeof(SharedTables))]

namespace Orvane.Tests;

/// <summary>What the test programs have in common that play with the real server.</summary>
internal static class WithServer
{
    /// <summary>Players meet within a class of tests.</summary>
    [ModuleInitializer]
    internal static void ShareServers() => TestServer.TestsHere = static () => TestContext.Current.TestClass?.TestClassName ?? "";
}
