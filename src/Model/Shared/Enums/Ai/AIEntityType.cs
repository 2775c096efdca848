namespace Orvane.Model.Shared.Enums;

/// <summary>Who follows a set of orders.</summary>
public enum AIEntityType
{
    None,
    Character,
    Room,
}
