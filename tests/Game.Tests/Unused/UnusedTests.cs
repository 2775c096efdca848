using Mono.Cecil;
using Orvane.LocalServer;

namespace Orvane.Game.Tests;

public sealed class UnusedTests
{
    private const string Attic = "/Unused/";

    /// <summary>Whoever calls something from there moves it back beside the rest of its class.</summary>
    [Fact]
    public void What_lies_among_the_unused_is_called_by_nobody_else()
    {
        string[] places = [.. new[] { typeof(SharedManager), typeof(OvShip), typeof(GameServer), typeof(Bench), typeof(UnusedTests) }
            .Select(static type => type.Assembly.Location)];
        using DefaultAssemblyResolver resolver = new();
        resolver.AddSearchDirectory(Path.GetDirectoryName(places[0]));
        ModuleDefinition[] modules = [.. places.Select(place =>
            ModuleDefinition.ReadModule(place, new() { ReadSymbols = true, AssemblyResolver = resolver }))];
        ILookup<bool, MethodDefinition> methods = modules.SelectMany(static module => module.GetTypes())
            .SelectMany(static type => type.Methods).Where(static method => method.DebugInformation.HasSequencePoints).ToLookup(IsUnused);
        Assert.NotEmpty(methods[true]);
        HashSet<string> unused = [.. methods[true].Select(static method => method.FullName)];
        IEnumerable<string> called =
            from method in methods[false]
            from instruction in method.Body.Instructions
            where instruction.Operand is MethodReference target && unused.Contains(target.GetElementMethod().FullName)
            select $"{method.DeclaringType.Name}.{method.Name} calls {((MethodReference)instruction.Operand).Name}";
        Assert.Empty(called);
        foreach (ModuleDefinition module in modules) module.Dispose();
    }

    [Fact]
    public void Its_templates_bind() => Assert.Empty(Benches.Shipped().Stage.Templates.Check());

    private static bool IsUnused(MethodDefinition method) =>
        method.DebugInformation.SequencePoints[0].Document.Url.Replace('\\', '/').Contains(Attic);
}
