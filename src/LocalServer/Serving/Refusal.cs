using System.Diagnostics.CodeAnalysis;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The answer is no, for a reason that the player reads as it stands. Nothing that the answer did is kept.</summary>
[SuppressMessage("Naming", "CA1710", Justification = "Answers throw it on every other line.")]
public sealed class Refusal(string message, ErrorCode code = ErrorCode.NoError) : Exception(message)
{
    public ErrorCode Code { get; } = code;
}
