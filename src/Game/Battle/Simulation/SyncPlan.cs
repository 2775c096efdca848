using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Orvane.Game.Battle.Simulation;

/// <summary>How all that is marked in a class is added to a battle's number: worked out on first use and kept.</summary>
internal static class SyncPlan
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, Adder> known = new();

    private delegate void Adder(object owner, ref StateHash state);

    public static void Add(object owner, ref StateHash state) => known.GetOrAdd(owner.GetType(), Build)(owner, ref state);

    private static Adder Build(Type type)
    {
        ParameterExpression owner = Expression.Parameter(typeof(object));
        ParameterExpression state = Expression.Parameter(typeof(StateHash).MakeByRefType());
        List<Expression> steps = [];
        for (Type? level = type; level != null; level = level.BaseType)
        {
            IEnumerable<MemberInfo> marked = level.GetMembers(Own).Where(static member => member.IsDefined(typeof(SyncAttribute), false));
            foreach (MemberInfo member in marked.OrderBy(static member => member.Name, StringComparer.Ordinal))
            {
                Expression value = Expression.MakeMemberAccess(Expression.Convert(owner, level), member);
                Type form = FormOf(value.Type);
                MethodInfo add = typeof(StateHash).GetMethod(nameof(StateHash.Add), [form])!;
                steps.Add(Expression.Call(state, add, Expression.Convert(value, form)));
            }
        }
        if (steps.Count == 0) throw new NotSupportedException($"Nothing in {type.Name} is marked: it would never differ.");
        return Expression.Lambda<Adder>(Expression.Block(typeof(void), steps), owner, state).Compile();
    }

    private static Type FormOf(Type value) => value == typeof(Vector2Double) ? value : Type.GetTypeCode(value) switch
    {
        TypeCode.Boolean => typeof(bool),
        TypeCode.Int32 => typeof(long),
        TypeCode.Single or TypeCode.Double => typeof(double),
        TypeCode.Decimal => typeof(decimal),
        _ => typeof(object),
    };
}
