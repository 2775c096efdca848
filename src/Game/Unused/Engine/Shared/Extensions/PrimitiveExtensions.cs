/*
 * Copies a slice of an array; a range outside it throws.
 */
namespace Orvane.Game.Engine.Shared.Extensions;

public static partial class PrimitiveExtensions
{
    public static T[] SubArray<T>(this T[] data, int index, int length) => data.AsSpan(index, length).ToArray();
}
