using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Orvane.Game.Tests;

public sealed class StaticsTests
{
    /// <summary>Two games in one process would share it.</summary>
    [Fact]
    public void No_static_holds_what_belongs_to_one_game()
    {
        Assembly[] assemblies = [typeof(Game.Startup.GameLookups).Assembly, typeof(GameRun).Assembly,
            typeof(Model.Shared.Enums.ErrorCode).Assembly];
        string[] mutable = assemblies.SelectMany(assembly => assembly.GetTypes())
            .Where(type => !type.IsDefined(typeof(CompilerGeneratedAttribute)))
            .SelectMany(type =>
                type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .Where(field => !field.IsLiteral && (!field.IsInitOnly || IsChangeable(field.FieldType)))
            .Select(field => $"{field.DeclaringType!.FullName}.{field.Name}").Except(ofTheProcess).ToArray();
        Assert.True(mutable.Length == 0, $"Make these a PerRun<T>, or read-only: {string.Join(", ", mutable)}");
    }

    /// <summary>Numbers given to slots and to names: equal for all games.</summary>
    private static readonly string[] ofTheProcess = ["Orvane.Runtime.PerRunSlots.count", "Orvane.Runtime.ValueNames.ids"];

    /// <summary>Arrays and frozen tables are data; maps from types and members hold what is true of the program, not of a game.</summary>
    private static bool IsChangeable(Type type) =>
        !type.IsArray && type.IsGenericType
        && type.GetInterfaces().Any(face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(ICollection<>))
        && !type.FullName!.StartsWith("System.Collections.Frozen", StringComparison.Ordinal)
        && !(type.GetGenericTypeDefinition() == typeof(ConcurrentDictionary<,>) && IsOfTheProgram(type.GenericTypeArguments[0]));

    private static bool IsOfTheProgram(Type key) => key.IsAssignableTo(typeof(MemberInfo)) || key == typeof(Assembly)
        || key.IsAssignableTo(typeof(ITuple)) && IsOfTheProgram(key.GenericTypeArguments[0]);
}
