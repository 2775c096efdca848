using System.Diagnostics.CodeAnalysis;

namespace Orvane.Game.Engine.Core.Handlers;

/// <summary>How something ended that was asked for. Failures are values: without an error it went well.</summary>
public readonly struct Outcome(OvServerMessage? error)
{
    public OvServerMessage? Error { get; } = error;

    [MemberNotNullWhen(false, nameof(Error))] public bool Succeeded => Error == null;

    /// <summary>What the player is told; empty when it went well.</summary>
    public string Message => Error?.Message ?? "";

    public static implicit operator Outcome(OvServerMessage? error) => new(error);
}
