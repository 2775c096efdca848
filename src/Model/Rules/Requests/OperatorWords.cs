namespace Orvane.Model.Rules.Requests;

/// <summary>
/// The regional operator's services know their requests by these words, which are signed with them. A deployment sets its own; none of them
/// is ever logged.
/// </summary>
public sealed record OperatorWords
{
    public string Code { get; init; } = "lantern code";
    public string SignInByCode { get; init; } = "lantern sign in";
    public string SignInByPassword { get; init; } = "lantern password";
    public string NewPassword { get; init; } = "lantern new password";
    public string NameCheck { get; init; } = "lantern name";
    public string Renewal { get; init; } = "lantern renewal";
    public string SignInByStore { get; init; } = "lantern store";

    /// <summary>Stands for the device where a store signs somebody in.</summary>
    public string StoreDevice { get; init; } = "store";

    /// <summary>Begins what is signed of a purchase; 16 characters.</summary>
    public string Payment { get; init; } = "kettleandlantern";

    /// <summary>Ends what is signed of the statistics; 14 characters.</summary>
    public string Statistics { get; init; } = "countedlantern";
}
