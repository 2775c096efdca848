using Orvane.Model.Designs.Metadata;

namespace Orvane.Model.Records.Regional;

/// <summary>What the regional services answer: 0, or an error with a text for the player.</summary>
public abstract class RegionalReply : OvJsonObject, IRegionalReply
{
    public int errorCode { get; set; }
    public string? errorMessage { get; set; }
}

/// <summary>Records that are at times a reply of their own.</summary>
public interface IRegionalReply
{
    int errorCode { get; }
    string? errorMessage { get; }
}
