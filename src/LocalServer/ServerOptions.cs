using System.Reflection;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Requests;

namespace Orvane.LocalServer;

/// <summary>How a server runs.</summary>
/// <param name="Data">The folder that keeps what players own.</param>
/// <param name="Content">The folder with the game's content; its tables are in "designs".</param>
public sealed record ServerOptions(string Data, string Content)
{
    /// <summary>Stands in a letter for the server's own address.</summary>
    internal const string OwnAddress = "{server}";

    /// <summary>The content's tables, if this process has read them already: tests start many servers.</summary>
    public DesignTables? Tables { get; init; }

    /// <summary>The server's port; when none is given, any that is free.</summary>
    public int Port { get; init; }

    /// <summary>Serves the regional edition.</summary>
    public bool IsRegional { get; init; }

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    public ChecksumKeys Checksums { get; init; } = new();

    /// <summary>Whoever asks for a creator's code must name it.</summary>
    public string CreatorProgramKey { get; init; } = "";

    /// <summary>The words with which games of the regional edition sign what they ask of its operator.</summary>
    public OperatorWords OperatorWords { get; init; } = new();

    /// <summary>Where the answers are.</summary>
    public IReadOnlyList<Assembly> Answers { get; init; } = [typeof(ServerOptions).Assembly];

    /// <summary>Refuses an answer that leaves a record changed but not saved. It costs time, so only tests look for it.</summary>
    public bool FindsForgottenSaves { get; init; }

    /// <summary>
    /// Searches for an opponent find other players, and not only made-up captains, and whoever comes first in a month ends the last one for
    /// all. Tests side by side would fight each other, and each has a time of its own.
    /// </summary>
    public bool PlayersMeet { get; init; } = true;

    /// <summary>What was answered outlives a power cut. Tests don't wait for the disk.</summary>
    public bool WaitsForDisk { get; init; } = true;

    /// <summary>How long it takes to try a password. Those that were set with another number open nothing.</summary>
    public int PasswordRounds { get; init; } = 210_000;

    /// <summary>How long somebody may play at a stretch until the server wants to know whether they are human. Null is for ever.</summary>
    public TimeSpan? LongestStretch { get; init; }

    /// <summary>Draws the opponents of searches that begin at a moment. In tests they are always the same.</summary>
    public Func<DateTime, Random> BattleLuck { get; init; } = static _ => Random.Shared;

    /// <summary>Decides how battles end. Without one the server believes what clients tell.</summary>
    public IBattleJudge? Judge { get; init; }

    /// <summary>Gets the mails that the server writes: an address and a text. There is no post here.</summary>
    public Action<string, string> OnMail { get; init; } = static (_, _) => { };

    /// <summary>
    /// Hears the path of each request, and may turn it down by a <see cref="Refusal"/>. It is called from any thread, as are the
    /// next four.
    /// </summary>
    public Action<string> OnRequest { get; init; } = static _ => { };

    /// <summary>
    /// Tells by its path and text what becomes of an answer on its way. Null is lost; all that the answer did is kept in any case.
    /// </summary>
    public Func<string, string, string?> OnAnswer { get; init; } = static (_, text) => text;

    public Action<string> OnWarning { get; init; } = static _ => { };

    /// <summary>Hears besides when a request doesn't fit its answer: as a rule an author has mistyped a name.</summary>
    public Action<string> OnMisfit { get; init; } = static _ => { };

    public Action<string> OnError { get; init; } = static _ => { };
}
