using System.Diagnostics.CodeAnalysis;

namespace Orvane.Game.Engine.Core.Handlers;

/// <summary>
/// An outcome with what the request brought. Success always brings something;
/// a refusal may, such as a better name than the one that is taken.
/// </summary>
public readonly struct Outcome<T>(T? value, OvServerMessage? error = null) where T : notnull
{
    public T? Value { get; } = value;
    public OvServerMessage? Error { get; } = error;

    [MemberNotNullWhen(true, nameof(Value)), MemberNotNullWhen(false, nameof(Error))] public bool Succeeded => Error == null;

    public string Message => Error?.Message ?? "";

    public static implicit operator Outcome<T>(OvServerMessage error) => new(default, error);
    public static implicit operator Outcome(Outcome<T> outcome) => new(outcome.Error);
}
