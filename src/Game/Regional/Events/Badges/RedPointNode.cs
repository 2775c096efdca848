/*
 * Keeps a badge's name, fixed at creation, and a number that only the class itself can set.
 */
namespace Orvane.Game.Regional.Events.Badges;

/// <summary>One of these badges.</summary>
public sealed partial class RedPointNode
{
    public string nodeName { get; init; } = "";
    public int pointNum { get; private set; }
}
