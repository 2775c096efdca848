/*
 * Keeps a table from event to one combined delegate, held per run. Adding a listener merges its
 * callback into the entry, broadcasting invokes the entry, and removing the last listener deletes
 * it. The first listener fixes the delegate type of an event; a different type throws until the
 * entry is gone.
 */
namespace Orvane.Game.Engine.Core;

public delegate void CallBack();
public delegate void CallBack<T>(T first);
public delegate void CallBack<T1, T2>(T1 first, T2 second);
public delegate void CallBack<T1, T2, T3>(T1 first, T2 second, T3 third);
public delegate void CallBack<T1, T2, T3, T4>(T1 first, T2 second, T3 third, T4 fourth);
public delegate void CallBack<T1, T2, T3, T4, T5>(T1 first, T2 second, T3 third, T4 fourth, T5 fifth);

/// <summary>
/// Panels tell each other here that something changed. All listeners of an event take the same arguments; they run in
/// the order in which they came. An event that no one listens to is normal.
/// </summary>
public static partial class EventManager
{
    private static readonly PerRun<Dictionary<BroadcastEventType, Delegate?>> m_EventTable = new(() => []);

    public static void AddListener(BroadcastEventType eventType, CallBack? callBack) => Add(eventType, callBack, typeof(CallBack));

    public static void RemoveListener(BroadcastEventType eventType, CallBack callBack) => Remove(eventType, callBack);

    public static void Broadcast(BroadcastEventType eventType) => Find<CallBack>(eventType)?.Invoke();

    /// <summary>
    /// The type is passed separately because callBack may be null and then can't be asked for its
    /// own.
    /// </summary>
    private static void Add(BroadcastEventType eventType, Delegate? callBack, Type type)
    {
        m_EventTable.Value.TryAdd(eventType, null);
        if (m_EventTable.Value[eventType] is { } known && known.GetType() != type)
            throw Fault("尝试为事件{0}添加不同类型的委托，当前事件所对应的委托是{1}，要添加的委托类型为{2}", eventType, known.GetType(), type);
        // Combine returns a new delegate, so a listener added during a broadcast is first called
        // by the next one.
        m_EventTable.Value[eventType] = Delegate.Combine(m_EventTable.Value[eventType], callBack);
    }

    /// <summary>
    /// Throws for an event without an entry, so taking away the last listener twice fails the
    /// second time.
    /// </summary>
    private static void Remove(BroadcastEventType eventType, Delegate callBack)
    {
        if (!m_EventTable.Value.TryGetValue(eventType, out Delegate? known)) throw Fault("移除监听错误：没有事件码{0}", eventType);
        if (known == null) throw Fault("移除监听错误：事件{0}没有对应的委托", eventType);
        if (known.GetType() != callBack.GetType())
            throw Fault("移除监听错误：尝试为事件{0}移除不同类型的委托，当前委托类型为{1}，要移除的委托类型为{2}", eventType, known.GetType(), callBack.GetType());
        // Takes out the last match only: A, B, A without A leaves A, B. A callback that isn't in
        // the list changes nothing. Null means that no listener is left.
        if (Delegate.Remove(known, callBack) is { } left) m_EventTable.Value[eventType] = left;
        else m_EventTable.Value.Remove(eventType);
    }

    private static T? Find<T>(BroadcastEventType eventType) where T : Delegate
    {
        if (!m_EventTable.Value.TryGetValue(eventType, out Delegate? known)) return null;
        return known as T ?? throw Fault("广播事件错误：事件{0}对应委托具有不同的类型", eventType);
    }

    private static InvalidOperationException Fault(string format, params object?[] arguments) => new(string.Format(format, arguments));
}
