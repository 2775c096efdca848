namespace Orvane.Game.Engine.Config;

/// <summary>The regional operator's services know their requests by these words, which are signed with them.</summary>
public sealed record OperatorWords
{
    public string Code { get; init; } = "";
    public string SignInByCode { get; init; } = "";
    public string SignInByPassword { get; init; } = "";
    public string NewPassword { get; init; } = "";
    public string NameCheck { get; init; } = "";
    public string Renewal { get; init; } = "";
}
