using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Orvane.Game.Tests;

public sealed class FloorsTests
{
    private const string Game = "Orvane.Game.";

    private static readonly string[] battleRules =
        ["Battle.Simulation", "Battle.Ship", "Battle.Crew", "Battle.Crafts", "Battle.Missiles"];

    private static readonly Floor[] floors =
    [
        new("Engine", ["Engine"], ["Engine"]),
        new("Visuals", ["Visuals"], ["Visuals", "Engine"]),
        new("Entities", ["Entities"], ["Entities", "Visuals", "Engine", .. battleRules]),
        new("Battle rules", battleRules, [.. battleRules, "Entities"]),
    ];

    [Fact]
    public void Lower_floors_use_nothing_of_those_above_them()
    {
        using AssemblyDefinition assembly = AssemblyDefinition.ReadAssembly(typeof(SharedManager).Assembly.Location);
        string breaches = string.Join('\n',
            floors.SelectMany(floor => BreachesOf(floor, assembly.MainModule)).Order(StringComparer.Ordinal));
        Assert.True(breaches == "",
            $"The upper floor should use the lower, not the other way round. {nameof(GameHooks)} tells the game what the engine has to say:\n{breaches}");
    }

    private static IEnumerable<string> BreachesOf(Floor floor, ModuleDefinition module) =>
        from type in module.Types
        where floor.Holds(type.Namespace)
        from used in UsedBy(type).Select(OutermostOf)
            .Where(used => used.Namespace.StartsWith(Game, StringComparison.Ordinal) && !floor.MayUse(used.Namespace))
            .Select(used => used.Name).Distinct()
        select $"{floor.Name}: {type.Name} uses {used}";

    private static IEnumerable<TypeReference> UsedBy(TypeDefinition type) =>
    [
        .. type.Interfaces.Select(each => each.InterfaceType).Append(type.BaseType).OfType<TypeReference>(),
        .. type.Fields.Select(field => field.FieldType),
        .. type.Methods.SelectMany(method => method.Parameters.Select(parameter => parameter.ParameterType).Append(method.ReturnType)),
        .. type.Methods.Where(method => method.HasBody).SelectMany(method => method.Body.Instructions).SelectMany(TypesIn),
        .. type.NestedTypes.SelectMany(UsedBy),
    ];

    private static IEnumerable<TypeReference> TypesIn(Instruction instruction) => instruction.Operand switch
    {
        TypeReference type => [type],
        MethodReference method => [method.DeclaringType, .. method is GenericInstanceMethod generic ? generic.GenericArguments : []],
        MemberReference member => [member.DeclaringType],
        _ => [],
    };

    private static TypeReference OutermostOf(TypeReference type)
    {
        type = type.GetElementType();
        while (type.DeclaringType != null) type = type.DeclaringType;
        return type;
    }

    private sealed record Floor(string Name, string[] Places, string[] Allowed)
    {
        public bool Holds(string name) => Places.Any(place => IsIn(name, place));
        public bool MayUse(string name) => Allowed.Any(place => IsIn(name, place));

        private static bool IsIn(string name, string place) =>
            name == Game + place || name.StartsWith(Game + place + ".", StringComparison.Ordinal);
    }
}
