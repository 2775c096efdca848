using System.Reflection;
using Orvane.Model.Shared.Wire;

namespace Orvane.Model.Tests.Shared.Wire;

/// <summary>Gives every marked property of a record a value of its own that isn't the one it starts with.</summary>
internal static class RecordFiller
{
    /// <summary>Texts that their class takes apart at once and would refuse otherwise.</summary>
    private static readonly Dictionary<string, string> texts = new()
    {
        ["OvShip.StickerString"] = "12@1-2-3",
        ["OvUser.DrawsString"] = """{"Draws":{"5":2}}""",
        ["ItemDesign.IngredientsString"] = "12x3|15x1",
        ["NewsDesign.ExpiryDateString"] = "2021-05-06T07:08:09",
    };

    public static OvObject Filled(Type type, int depth = 0)
    {
        OvObject record = (OvObject)Activator.CreateInstance(type)!;
        int seed = 10;
        foreach (PropertyInfo property in MarkedProperties(type))
        {
            if (property.GetCustomAttribute<WireListAttribute>() != null) FillList(record, property, depth);
            else if (property.PropertyType == typeof(List<int>) && !property.CanWrite) ((List<int>)property.GetValue(record)!)
                .AddRange([seed++, seed++]);
            else if (property.CanWrite) Set(record, property, seed++, depth);
        }
        return record;
    }

    public static IEnumerable<PropertyInfo> MarkedProperties(Type type)
    {
        for (Type at = type; at != typeof(OvObject); at = at.BaseType!)
        {
            const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            foreach (PropertyInfo property in at.GetProperties(Own))
                if (property.IsDefined(typeof(WireAttribute), false) || property.IsDefined(typeof(WireListAttribute), false))
                    yield return property;
        }
    }

    private static void FillList(OvObject record, PropertyInfo property, int depth)
    {
        Type items = property.PropertyType.GetInterfaces()
            .First(type => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(ICollection<>));
        object? list = property.GetValue(record);
        if (list == null) property.SetValue(record, list = Activator.CreateInstance(property.PropertyType));
        if (depth > 2) return;
        for (int i = 0; i < 2; i++) items.GetMethod("Add")!.Invoke(list, [Filled(items.GenericTypeArguments[0], depth + 1)]);
    }

    private static void Set(OvObject record, PropertyInfo property, int seed, int depth)
    {
        object? initial = property.CanRead ? property.GetValue(record) : null;
        object? value = Value(property, initial, seed, depth);
        property.SetValue(record, value);
        if (property.CanRead && !Equals(value, initial) && Equals(property.GetValue(record), initial))
            Assert.Fail($"{property.DeclaringType!.Name}.{property.Name} stays {initial} when it is set to {value}.");
    }

    private static object? Value(PropertyInfo property, object? initial, int seed, int depth)
    {
        Type type = property.PropertyType;
        return type == typeof(string) ? texts.GetValueOrDefault($"{property.DeclaringType!.Name}.{property.Name}") ?? seed.ToString()
            : type == typeof(int) || type == typeof(int?) ? seed
            : type == typeof(long) ? seed + (1L << 40)
            : type == typeof(float) ? seed + 0.1f
            : type == typeof(double) ? seed + 0.1
            : type == typeof(decimal) ? seed + 0.1m
            : type == typeof(bool) ? initial is false
            : type == typeof(DateTime) ? new DateTime(2021, 5, 6, 7, 8, seed % 60)
            : type == typeof(List<int>) ? new List<int> { seed, seed + 1 }
            : type.IsEnum ? Enum.GetValues(type).Cast<Enum>().LastOrDefault(member => !member.Equals(initial)) ?? initial
            : depth > 2 ? null : Filled(type, depth + 1);
    }
}
