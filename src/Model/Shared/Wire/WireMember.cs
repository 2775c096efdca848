namespace Orvane.Model.Shared.Wire;

/// <summary>One marked property of a record class.</summary>
internal abstract class WireMember(string name, string property, bool isElement)
{
    public string Name { get; } = name;

    public string Property { get; } = property;

    public bool IsElement { get; } = isElement;

    public abstract void Copy(OvObject from, OvObject to);

    public abstract bool IsSame(OvObject one, OvObject other);
}
