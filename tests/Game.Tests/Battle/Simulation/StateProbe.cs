using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Tests.Battle.Simulation;

/// <summary>
/// Goes through all that a running battle keeps, changes each value by hand and sees whether the battle's number notices. It asks about
/// whatever isn't readonly in the battle's own classes; records have much that no battle changes, so there it waits for a change.
/// </summary>
internal sealed class StateProbe
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private readonly Dictionary<Type, FieldInfo[]> fields = [];
    private readonly Dictionary<object, object?[]> lastValues = new(ReferenceEqualityComparer.Instance);
    private readonly HashSet<FieldInfo> noticed = [], changing = [];

    /// <summary>What has neither mark.</summary>
    public IEnumerable<string> Missed =>
        changing.Except(noticed).Select(static changed => $"{changed.DeclaringType!.Name}.{NameOf(changed)}").Distinct().Order();

    public void Look(BattleFrameController fight)
    {
        List<object> all = AllOf(fight);
        ulong number = fight.State.Value;
        foreach (object owner in all)
        {
            FieldInfo[] own = FieldsOf(owner.GetType());
            object?[] values = [.. own.Select(field => field.GetValue(owner))];
            for (int i = 0; i < own.Length; i++)
            {
                if (own[i].DeclaringType!.Assembly == typeof(BattleFrameController).Assembly
                    || lastValues.TryGetValue(owner, out object?[]? last) && !Equals(last[i], values[i])) changing.Add(own[i]);
                if (noticed.Contains(own[i]) || !changing.Contains(own[i])) continue;
                own[i].SetValue(owner, Another(own[i].FieldType, values[i], all));
                if (Differs(fight, number)) noticed.Add(own[i]);
                own[i].SetValue(owner, values[i]);
            }
            lastValues[owner] = values;
        }
        Assert.Equal(number, fight.State.Value);
    }

    private static bool Differs(BattleFrameController fight, ulong number)
    {
        try
        {
            return fight.State.Value != number;
        }
        catch (NullReferenceException)
        {
            // It needs what was taken away.
            return true;
        }
    }

    /// <summary>Turns a number or a yes around, takes away what there is, and puts something there where nothing is.</summary>
    private static object? Another(Type type, object? value, List<object> all)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsEnum) return Enum.ToObject(type, 1 - Convert.ToInt64(value, null));
        if (value is IConvertible and not string) return Convert.ChangeType(1 - Convert.ToDouble(value, null), type, null);
        if (value == null)
            return all.Find(type.IsInstanceOfType)
                ?? (type.IsValueType || type.GetConstructor([]) != null ? Activator.CreateInstance(type) : null);
        if (!type.IsValueType) return null;
        // Of several values together, the first.
        object copy = RuntimeHelpers.GetObjectValue(value);
        FieldInfo first = type.GetFields(Own)[0];
        first.SetValue(copy, Another(first.FieldType, first.GetValue(copy), all));
        return copy;
    }

    private List<object> AllOf(BattleFrameController fight)
    {
        List<object> all = [fight];
        HashSet<object> known = new(all, ReferenceEqualityComparer.Instance);
        for (int i = 0; i < all.Count; i++)
            foreach (FieldInfo field in FieldsOf(all[i].GetType())) Add(field.GetValue(all[i]));
        return all;

        void Add(object? value)
        {
            if (value is IEnumerable many and not string)
                foreach (object? each in many) Add(each);
            else if (value != null && IsOfBattle(value.GetType()) && known.Add(value)) all.Add(value);
        }
    }

    /// <summary>Tables stay as they are.</summary>
    private static bool IsOfBattle(Type type) => type is { IsClass: true, Namespace: { } space } && !IsBeside(type)
        && (space.StartsWith("Orvane.Game", StringComparison.Ordinal) || space.StartsWith("Orvane.Model.Records", StringComparison.Ordinal));

    /// <summary>What may change in such an object. The value of a property that a class overrides isn't in use.</summary>
    private FieldInfo[] FieldsOf(Type type)
    {
        if (fields.TryGetValue(type, out FieldInfo[]? known)) return known;
        List<FieldInfo> found = [];
        HashSet<string> overridden = [];
        for (Type? level = type; level != null; level = level.BaseType)
        {
            found.AddRange(level.GetFields(Own).Where(field => !overridden.Contains(NameOf(field)) && !IsBeside(field)
                && !IsBeside(field.FieldType) && level.GetProperty(NameOf(field), Own)?.IsDefined(typeof(NoSyncAttribute)) != true
                && (!field.IsInitOnly || IsOfBattle(field.FieldType) || field.FieldType.IsAssignableTo(typeof(IEnumerable)))));
            overridden.UnionWith(level.GetProperties(Own).Select(static property => property.Name));
        }
        return fields[type] = [.. found];
    }

    private static bool IsBeside(MemberInfo member) =>
        member.IsDefined(typeof(NoSyncAttribute), false) || member.DeclaringType is { } outer && IsBeside(outer);

    /// <summary>What a property keeps has its name.</summary>
    private static string NameOf(FieldInfo field) => field.Name.Split('<', '>') is ["", var property, ..] ? property : field.Name;
}
