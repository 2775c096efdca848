using System.Collections;
using System.Reflection;

namespace Orvane.Runtime;

/// <summary>What is done to each new copy of an object, with the objects from the template's root down to it.</summary>
/// <remarks>Steps stay for as long as the game runs, so each holds only what it needs and nothing of the element behind it.</remarks>
internal static class Step
{
    private static readonly MethodInfo ignoring = ((Func<Action, Action<object>>)Ignore<object>).Method.GetGenericMethodDefinition();

    /// <summary>Sets a member of one of the object's components, of its box or of itself.</summary>
    public static Action<List<SceneObject>> Set(Member member, int component, object? value) =>
        path => member.Set(OwnerOf(member, path[^1], component), value);

    public static Action<List<SceneObject>> Handle(Member member, int component, Func<List<SceneObject>, Delegate> handler) =>
        path => member.Set(OwnerOf(member, path[^1], component), handler(path));

    /// <summary>Hands the object, or one of its components, to a component above.</summary>
    public static Action<List<SceneObject>> Fill(Member member, int level, int component, int part) =>
        path => member.Set(path[level].Components[component], PartOf(path[^1], part));

    public static Action<List<SceneObject>> AddTo(Member member, int level, int component, int part) =>
        path => Add(member, path[level].Components[component], PartOf(path[^1], part));

    public static Func<List<SceneObject>, Delegate> Call(MethodInfo method, Type type, int level, int component) =>
        path => method.CreateDelegate(type, path[level].Components[component]);

    /// <summary>Calls the method with what the template gives, whatever the event tells.</summary>
    public static Func<List<SceneObject>, Delegate> Call(MethodInfo method, Type type, int level, int component, object?[] given) => path =>
    {
        Component owner = path[level].Components[component];
        void Call() => method.Invoke(owner, BindingFlags.DoNotWrapExceptions, null, given, null);
        return type.GenericTypeArguments is { Length: > 0 } told
            ? (Delegate)ignoring.MakeGenericMethod(told).Invoke(null, [(Action)Call])! : Call;
    };

    private static object OwnerOf(Member member, SceneObject item, int component) =>
        member.Owner == typeof(Box) ? item.Box : member.Owner == typeof(SceneObject) ? item : item.Components[component];

    private static object PartOf(SceneObject item, int part) => part < 0 ? item : item.Components[part];

    private static void Add(Member member, Component owner, object value)
    {
        if (member.Type.GetElementType() is not { } element)
        {
            ((IList)member.Get(owner)!).Add(value);
            return;
        }
        Array known = (Array?)member.Get(owner) ?? Array.CreateInstance(element, 0);
        Array longer = Array.CreateInstance(element, known.Length + 1);
        known.CopyTo(longer, 0);
        longer.SetValue(value, known.Length);
        member.Set(owner, longer);
    }

    private static Action<T> Ignore<T>(Action action) => _ => action();
}
