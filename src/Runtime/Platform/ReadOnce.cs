using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace Orvane.Runtime;

/// <summary>
/// What was read of the content, whose files don't change while a program runs. All games that are given the same folder share it.
/// </summary>
public static class ReadOnce
{
    private static readonly ConditionalWeakTable<IFiles, ConcurrentDictionary<object, Lazy<object>>> known = [];

    /// <summary>Whoever asks for the same gets the same, and may not change it.</summary>
    public static T Once<T>(this IFiles content, object what, Func<T> read) where T : class =>
        (T)known.GetOrCreateValue(content).GetOrAdd(what, _ => new(read)).Value;
}
