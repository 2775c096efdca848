using Orvane.Game.Engine.Core.Collections;

namespace Orvane.Game.Engine.Shared.Extensions;

public static class ListExtensions
{
    /// <summary>The same list under another element type.</summary>
    public static IList<TTo> CastList<TTo, TFrom>(this IList<TFrom> list) => new CastedList<TTo, TFrom>(list);
}
