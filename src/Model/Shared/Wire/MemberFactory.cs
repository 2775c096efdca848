using System.Reflection;

namespace Orvane.Model.Shared.Wire;

/// <summary>Finds the marked properties of a record class and picks what each is read and written by.</summary>
internal static class MemberFactory
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Base members first, then the class's own. An overridden property keeps the base's mark.</summary>
    public static WireMember[] MembersOf(Type record)
    {
        List<WireMember> members = [];
        HashSet<MethodInfo> taken = [];
        foreach (Type type in Ancestry(record))
        foreach (PropertyInfo property in type.GetProperties(Declared))
        {
            WireAttribute? mark = property.GetCustomAttribute<WireAttribute>(false);
            WireListAttribute? list = property.GetCustomAttribute<WireListAttribute>(false);
            if ((mark == null && list == null) || !taken.Add((property.GetMethod ?? property.SetMethod)!.GetBaseDefinition())) continue;
            members.Add(list != null ? ListOf(property, list) : MemberOf(property, mark!));
        }
        return [.. members];
    }

    private static IEnumerable<Type> Ancestry(Type record) =>
        record.BaseType == typeof(OvObject) || record.BaseType == null ? [record] : [.. Ancestry(record.BaseType), record];

    private static WireMember MemberOf(PropertyInfo property, WireAttribute mark) =>
        property.PropertyType.IsAssignableTo(typeof(OvObject))
            ? Create(typeof(ChildMember<,>), [property.DeclaringType!, property.PropertyType], property, mark)
            : Create(typeof(ValueMember<,>), [property.DeclaringType!, ValueType(property.PropertyType)], property,
                mark, Codecs.For(property, mark));

    /// <summary>An accessor of an enumeration may be called as one of its number.</summary>
    private static Type ValueType(Type type) => type.IsEnum ? type.GetEnumUnderlyingType() : type;

    private static WireMember ListOf(PropertyInfo property, WireListAttribute mark)
    {
        Type items = property.PropertyType.GetInterfaces()
            .First(type => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(ICollection<>));
        return Create(typeof(ListMember<,,>),
            [property.DeclaringType!, property.PropertyType, items.GenericTypeArguments[0]], property, mark);
    }

    private static WireMember Create(Type open, Type[] types, params object[] arguments) =>
        (WireMember)Activator.CreateInstance(open.MakeGenericType(types), BindingFlags.DoNotWrapExceptions, null, arguments, null)!;
}
