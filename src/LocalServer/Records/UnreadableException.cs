namespace Orvane.LocalServer;

/// <summary>A record that an answer needs can't be read. The record is set aside, and the answer given once more without it.</summary>
internal sealed class UnreadableException(Kind kind, long id, int owner, string fault) : Exception(fault)
{
    public Kind Kind { get; } = kind;
    public long Id { get; } = id;
    public int Owner { get; } = owner;
}
