/*
 * Lets listeners take one to five typed arguments from an event. Each overload only names the
 * matching CallBack type and hands over to Add, Remove or Find, so the rules for storing listeners
 * belong there. The type arguments are part of the match: Broadcast asks Find for exactly the
 * delegate type built from its own arguments, so a listener and its event must agree on their
 * number, order and types.
 */
namespace Orvane.Game.Engine.Core;

public static partial class EventManager
{
    /// <summary>
    /// The type goes along separately because callBack may be null, and a null delegate can't tell
    /// its type at run time.
    /// </summary>
    public static void AddListener<T1, T2>(BroadcastEventType eventType, CallBack<T1, T2>? callBack) =>
        Add(eventType, callBack, typeof(CallBack<T1, T2>));
    public static void AddListener<T1, T2, T3>(BroadcastEventType eventType, CallBack<T1, T2, T3>? callBack) =>
        Add(eventType, callBack, typeof(CallBack<T1, T2, T3>));
    public static void AddListener<T1, T2, T3, T4>(BroadcastEventType eventType, CallBack<T1, T2, T3, T4>? callBack) =>
        Add(eventType, callBack, typeof(CallBack<T1, T2, T3, T4>));
    public static void AddListener<T1, T2, T3, T4, T5>(BroadcastEventType eventType, CallBack<T1, T2, T3, T4, T5>? callBack) =>
        Add(eventType, callBack, typeof(CallBack<T1, T2, T3, T4, T5>));
    public static void RemoveListener<T1, T2>(BroadcastEventType eventType, CallBack<T1, T2> callBack) => Remove(eventType, callBack);
    public static void RemoveListener<T1, T2, T3>(BroadcastEventType eventType, CallBack<T1, T2, T3> callBack) =>
        Remove(eventType, callBack);
    public static void RemoveListener<T1, T2, T3, T4>(BroadcastEventType eventType, CallBack<T1, T2, T3, T4> callBack) =>
        Remove(eventType, callBack);
    public static void RemoveListener<T1, T2, T3, T4, T5>(BroadcastEventType eventType, CallBack<T1, T2, T3, T4, T5> callBack) =>
        Remove(eventType, callBack);
    /// <summary>
    /// When Find gives null, nothing happens. The types are inferred from the arguments unless they
    /// are written out: sending 1 and "a" looks for CallBack&lt;int, string&gt;, which is not the
    /// type of a CallBack&lt;long, string&gt;.
    /// </summary>
    public static void Broadcast<T1, T2>(BroadcastEventType eventType, T1 first, T2 second) =>
        Find<CallBack<T1, T2>>(eventType)?.Invoke(first, second);
    public static void Broadcast<T1, T2, T3>(BroadcastEventType eventType, T1 first, T2 second, T3 third) =>
        Find<CallBack<T1, T2, T3>>(eventType)?.Invoke(first, second, third);
    public static void Broadcast<T1, T2, T3, T4>(BroadcastEventType eventType, T1 first, T2 second, T3 third, T4 fourth) =>
        Find<CallBack<T1, T2, T3, T4>>(eventType)?.Invoke(first, second, third, fourth);
    public static void Broadcast<T1, T2, T3, T4, T5>(BroadcastEventType eventType, T1 first, T2 second, T3 third, T4 fourth, T5 fifth) =>
        Find<CallBack<T1, T2, T3, T4, T5>>(eventType)?.Invoke(first, second, third, fourth, fifth);

    public static void AddListener<T>(BroadcastEventType eventType, CallBack<T>? callBack) => Add(eventType, callBack, typeof(CallBack<T>));
    public static void RemoveListener<T>(BroadcastEventType eventType, CallBack<T> callBack) => Remove(eventType, callBack);
    /// <summary>
    /// Invoke runs the listeners before it returns, so an exception from one reaches the caller.
    /// </summary>
    public static void Broadcast<T>(BroadcastEventType eventType, T first) => Find<CallBack<T>>(eventType)?.Invoke(first);
}
