using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Engine.Config;

/// <summary>
/// What a deployment of the game sets and its servers must know as well. Addresses have no slash at their end; an empty one
/// stands for nothing. The local server has the address of <see cref="TapTapURL"/>.
/// </summary>
public sealed record Deployment
{
    /// <summary>The regional edition, with its activities and its sign-in.</summary>
    public bool IsRegional { get; init; }

    /// <summary>How the game came to its players.</summary>
    public PlatformType Channel { get; init; } = PlatformType.TapTap_HaoYou;

    /// <summary>
    /// Under this name the keys to the accounts are kept on servers that have no name of their own. That of the game's own server is empty.
    /// </summary>
    public string Name { get; init; } = "";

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

    /// <summary>Where pictures, sounds and texts are fetched: everywhere, in the region, from its storage and in development.</summary>
    public string FileHost { get; init; } = "";

    public string RegionalFileHost { get; init; } = "";
    public string StorageFileHost { get; init; } = "";
    public string DevFileHost { get; init; } = "";

    /// <summary>The application keys of the realtime service by server name; "" is that of all others.</summary>
    public IReadOnlyDictionary<string, string> PusherKeys { get; init; } = new Dictionary<string, string>
    {
        ["China"] = "e04b7a1d93c6f258a0b7",
        ["ChinaDev"] = "3f8c21d0a9e47b65c2d1",
        ["ChinaTapTap"] = "a7d0e3b94c1f86205e9b",
        ["Dev"] = "60b9f2e17a3d4c08b5f6",
        [""] = "d2c84e0b1f97a63e5041",
    };

    /// <summary>The game's page in the store of each channel, and the one of all others.</summary>
    public IReadOnlyDictionary<PlatformType, string> StorePages { get; init; } = new Dictionary<PlatformType, string>();

    public string StorePage { get; init; } = "";

    /// <summary>The community's page for a language; "en" is that of all others.</summary>
    public IReadOnlyDictionary<string, string> CommunityPages { get; init; } = new Dictionary<string, string> { ["en"] = "" };

    /// <summary>Pages with more about the game. What leads to one that isn't here is hidden, or shown by the game itself.</summary>
    public IReadOnlyDictionary<WebPage, string> WebPages { get; init; } = new Dictionary<WebPage, string>();

    /// <summary>How the operator's community knows the game, and what its addresses are signed with.</summary>
    public string CommunityAppId { get; init; } = "";

    public string CommunityServerId { get; init; } = "";
    public string CommunitySignPrefix { get; init; } = "";
    public string FeedbackKey { get; init; } = "";

    /// <summary>
    /// The regional operator's web site and services: accounts, codes for phones, checks of real
    /// names, who is playing, payments, and statistics of games that are played or tried out.
    /// </summary>
    public string OperatorSite { get; init; } = "";

    public string OperatorAccounts { get; init; } = "";
    public string OperatorMessages { get; init; } = "";
    public string OperatorNameChecks { get; init; } = "";
    public string OperatorPresence { get; init; } = "";
    public string OperatorPayments { get; init; } = "";
    public string OperatorStatistics { get; init; } = "";
    public string OperatorTrials { get; init; } = "";

    /// <summary>The pages that number payments for the two pay apps, without the ends of their names.</summary>
    public string WeChatPayments { get; init; } = "/sdk/pay/wx";

    public string AlipayPayments { get; init; } = "/sdk/pay/zfb";

    /// <summary>The socket that brings the operator's notices; none: that of the game's own server.</summary>
    public string OperatorNotices { get; init; } = "";

    /// <summary>
    /// Phrase and salt of the key with which the device enciphers what it keeps
    /// of the operator's sign-in. The salt is made of hexadecimal digits.
    /// </summary>
    public string StoredValuePhrase { get; init; } = "QuietLampsOverHarbour";

    public string StoredValueSalt { get; init; } = "b1a94e07d35c8f2260e7194bda3c75f8";

    public OperatorWords OperatorWords { get; init; } = new();

    /// <summary>Where players of the regional edition find help.</summary>
    public string ServiceContact { get; init; } = "";

    public string ServiceInvitation { get; init; } = "";

    /// <summary>The program in which those are who make something for the game, and the secret that it is asked with.</summary>
    public string CreatorProgram { get; init; } = "";

    public string CreatorProgramKey { get; init; } = "";

    /// <summary>The site's servers write mails, so that accounts can be checked. Elsewhere all accounts count as checked.</summary>
    public bool VerifiesAccounts { get; init; }

    /// <summary>Players who want it get news by mail.</summary>
    public bool MailsNews { get; init; }

    /// <summary>Where this computer keeps the player's progress; empty where another one does.</summary>
    public string ProgressFolder { get; init; } = "";

    /// <summary>Names the other players for whom the game's own server is there as long as the game.</summary>
    /// <remarks>It is told who asks. Whoever hasn't chosen a name yet has an empty one.</remarks>
    public Func<int, string[]> Guests { get; init; } = static _ => [];

    public ChecksumKeys Keys { get; init; } = new();

    /// <summary>One server for everything: the one that runs in the game's own process, or another of its kind.</summary>
    public static Deployment At(string address, bool isRegional = false)
    {
        string files = $"{address}/assets";
        string services = isRegional ? address : "";
        return new()
        {
            IsRegional = isRegional,
            TapTapURL = address,
            CreatorProgram = address,
            FileHost = files,
            RegionalFileHost = files,
            DevFileHost = files,
            OperatorAccounts = services,
            OperatorMessages = services,
            OperatorNameChecks = services,
            OperatorPresence = services,
            OperatorPayments = services,
            OperatorStatistics = services,
            OperatorTrials = services,
        };
    }
}
