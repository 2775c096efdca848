namespace Orvane.Model.Shared.Wire;

/// <summary>A record that can't be read or written. The message names element, record id, attribute and value.</summary>
public sealed class WireException(string message, Exception? inner = null) : Exception(message, inner);
