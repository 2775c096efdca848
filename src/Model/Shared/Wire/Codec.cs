namespace Orvane.Model.Shared.Wire;

/// <summary>Turns one type of value into its text and back.</summary>
internal abstract class Codec<T>
{
    /// <summary>False leaves the property as it is. A text that can't be converted is an exception.</summary>
    public abstract bool Read(string text, out T value);

    /// <summary>Null when the value isn't written.</summary>
    public abstract string? Write(T value);

    public virtual T Copy(T value) => value;

    public virtual bool IsSame(T one, T other) => EqualityComparer<T>.Default.Equals(one, other);
}
