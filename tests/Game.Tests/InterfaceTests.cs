namespace Orvane.Game.Tests;

public sealed class InterfaceTests
{
    /// <summary>
    /// An interface's own answer counts for a class whose base takes the interface on, whatever methods the class itself has.
    /// </summary>
    [Fact]
    public void No_method_stands_in_the_shadow_of_an_interfaces_default()
    {
        string[] unheard = [.. typeof(Game.Startup.GameLookups).Assembly.GetTypes()
            .Where(static type => type is { IsClass: true, ContainsGenericParameters: false })
            .SelectMany(static type => type.GetInterfaces().Where(static face => !face.IsGenericType)
                .SelectMany(face => type.GetInterfaceMap(face).TargetMethods)
                .Where(method => method is { DeclaringType.IsInterface: true, IsStatic: false }
                    && type.GetMethod(method.Name, [.. method.GetParameters().Select(static taken => taken.ParameterType)]) != null)
                .Select(method => $"{type.Name}.{method.Name}"))];
        Assert.True(unheard.Length == 0, $"Let the base class have these as virtual methods: {string.Join(", ", unheard)}");
    }
}
