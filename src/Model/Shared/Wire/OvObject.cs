namespace Orvane.Model.Shared.Wire;

/// <summary>The base of every record that travels between game and server.</summary>
public abstract class OvObject
{
    /// <summary>The record as XML, under the element name of its actual class.</summary>
    public string Serialize() => throw new NotSupportedException();

    /// <summary>Reads one record; the empty text gives none. A bad value fails the whole record with a <see cref="WireException"/>.</summary>
    public static T? Deserialize<T>(string text) where T : OvObject, new() => throw new NotSupportedException();

    /// <summary>Takes over all marked members that both records have, except those named (use nameof). Children are copied too, never shared.</summary>
    public void CopyFrom(OvObject other, params ReadOnlySpan<string> except) => throw new NotSupportedException();
}
