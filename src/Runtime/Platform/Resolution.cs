/*
 * Compares by value: two are equal when all three numbers match.
 */
namespace Orvane.Runtime;

public readonly record struct Resolution(int Width, int Height, int RefreshRate);
