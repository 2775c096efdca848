/*
 * Wraps actions with parameters in a closure for the plain TryInvoke; a null action does nothing.
 */
namespace Orvane.Game.Engine.Shared.Extensions;

public static partial class ActionExtensions
{
    public static void TryInvoke<T>(this Action<T>? action, T param) => TryInvoke(() => action?.Invoke(param));
    public static void TryInvoke<T1, T2>(this Action<T1, T2>? action, T1 param1, T2 param2) =>
        TryInvoke(() => action?.Invoke(param1, param2));
}
