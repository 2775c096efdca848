using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.StarParty;

/// <summary>A draw among all who have signed up by then.</summary>
public sealed class StarPartyMeteorShowerSettingDesign
{
    public string? OpenTime { get; set; }

    /// <summary>What each of them holds, the first prize first.</summary>
    public string[] RewardStrings { get; set; } = [];
}

/// <summary>Somebody who has won there.</summary>
public sealed class LuckyUserListDesign
{
    /// <summary>1 for the first prize.</summary>
    public int Index { get; set; }

    public int UserId { get; set; }
    public string? Name { get; set; }
}

public sealed class JoinResultDesign : RegionalReply
{
    public int MeteorShowerJoinCount { get; set; }
}
