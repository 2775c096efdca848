using System.Reflection;
using Orvane.Model.Shared.Wire;

namespace Orvane.Model.Tests.Shared.Wire;

/// <summary>Every record class of the model, those that are written tomorrow too.</summary>
public sealed class EveryRecordTests
{
    public static TheoryData<Type> Classes =>
        [.. typeof(OvObject).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(OvObject)) && !type.IsAbstract)
            .Select(type => type.IsGenericTypeDefinition ? Closed(type) : type)
            .OrderBy(type => type.FullName, StringComparer.Ordinal)];

    public EveryRecordTests() => _ = new TestWorld();

    [Theory, MemberData(nameof(Classes))]
    public void Survives_writing_reading_and_copying(Type type)
    {
        OvObject record = RecordFiller.Filled(type);
        string text = record.Serialize();

        Same(record, Records.Read(type, text));
        Same(record, record.Copy());
        Assert.Equal(text, Records.Read(type, text).Serialize());
        Assert.True(record.IsSame(record.Copy()));
        OvObject empty = (OvObject)Activator.CreateInstance(type)!;
        Assert.Equal(text == empty.Serialize(), record.IsSame(empty));
    }

    [Theory, MemberData(nameof(Classes))]
    public void Survives_with_nothing_in_it(Type type)
    {
        OvObject record = (OvObject)Activator.CreateInstance(type)!;
        Same(record, Records.Read(type, record.Serialize()));
    }

    private static void Same(OvObject expected, OvObject actual)
    {
        Assert.Equal(expected.GetType(), actual.GetType());
        foreach (PropertyInfo property in RecordFiller.MarkedProperties(expected.GetType()))
        {
            if (!property.CanRead || (!property.CanWrite && !property.IsDefined(typeof(WireListAttribute), false))) continue;
            object? wanted = property.GetValue(expected);
            object? found = property.GetValue(actual);
            if (wanted is OvObject child) Same(child, Assert.IsAssignableFrom<OvObject>(found));
            else if (wanted is IEnumerable<OvObject> list) SameList([.. list], [.. Assert.IsAssignableFrom<IEnumerable<OvObject>>(found)]);
            else if (wanted is List<int> ids) Assert.Equal(ids, found);
            else Assert.True(Equals(OnWire(wanted), OnWire(found)), $"{property.Name} was {wanted} and came back as {found}.");
        }
    }

    private static void SameList(OvObject[] expected, OvObject[] actual)
    {
        Assert.Equal(expected.Length, actual.Length);
        foreach ((OvObject wanted, OvObject found) in expected.Zip(actual)) Same(wanted, found);
    }

    /// <summary>Some dates start at the present moment, which has more than whole seconds.</summary>
    private static object? OnWire(object? value) => value is DateTime date ? GameDate.Stored(date) : value;

    /// <summary>A list of any room is tried with the plain room.</summary>
    private static Type Closed(Type type) => type.MakeGenericType(type.GetGenericArguments()[0].GetGenericParameterConstraints()[0]);
}
