namespace Orvane.Model.Rules;

/// <summary>How many letters players can write in a place.</summary>
public enum TextLimit
{
    None,

    /// <summary>What captains of the regional edition can be called later: enough for Chinese names.</summary>
    RegionalName = 8,

    /// <summary>Names of captains, ships and fleets.</summary>
    Name = 24,

    /// <summary>Names of crew members, colors included.</summary>
    NameTag = 60,

    Password = 128,
    Message = 200,
    MailAddress = 254,

    /// <summary>What a fleet says of itself, and to its members.</summary>
    Notice = 300,
}
