namespace Orvane.Model.Shared.Wire;

/// <summary>
/// The text of an enumeration member on the wire where it isn't the
/// member's name, such as "Attacker Won". Only strict properties use it.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class WireTextAttribute(string text) : Attribute
{
    public string Text { get; } = text;
}
