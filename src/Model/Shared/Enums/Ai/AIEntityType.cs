namespace Orvane.Model.Shared.Enums;

/// <summary>Who follows a set of AI lines.</summary>
public enum AIEntityType
{
    None,
    Character,
    Room,
}
