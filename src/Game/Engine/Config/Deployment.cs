using Orvane.Model.Rules;

namespace Orvane.Game.Engine.Config;

/// <summary>
/// What a deployment of the game sets and its servers must know as well. An address that is left empty stands for no server.
/// The local server has the address of <see cref="TapTapURL"/>.
/// </summary>
public sealed record Deployment
{
    public string DevURL { get; init; } = "";
    public string StagingURL { get; init; } = "";
    public string TestURL { get; init; } = "";
    public string BackupURL { get; init; } = "";
    public string ProdURL { get; init; } = "";
    public string Prod2URL { get; init; } = "";

    /// <summary>The production server without the content delivery before it: the way out when that fails.</summary>
    public string ProdRawURL { get; init; } = "";

    public string ChinaURL { get; init; } = "";
    public string ChinaDevURL { get; init; } = "";
    public string ChinaDevURL2 { get; init; } = "";
    public string TapTapURL { get; init; } = "";

    /// <summary>The regional edition, with its activities and its sign-in.</summary>
    public bool IsRegional { get; init; }

    public ChecksumKeys Keys { get; init; } = new();
}
