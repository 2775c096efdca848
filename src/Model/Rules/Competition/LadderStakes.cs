using Orvane.Model.Records.Battle;
using Orvane.Model.Shared.Wire;

namespace Orvane.Model.Rules.Competition;

/// <summary>What a battle for a place on the league's ladder is about. Its record travels with it as a text.</summary>
/// <param name="Arcs">What the challenge has cost.</param>
/// <param name="Attacker">The attacker's place after a win.</param>
/// <param name="Arena">The place that was fought for.</param>
/// <param name="Defender">The defender's place after the attacker's win.</param>
public readonly record struct LadderStakes(int Arcs, int Attacker, int Arena, int Defender)
{
    /// <summary>Whoever wins against somebody above changes places with them. A win against somebody below moves nobody.</summary>
    public bool MovesBoth => Attacker == Arena;

    /// <summary>Null for any other battle.</summary>
    public static LadderStakes? Of(OvBattle battle) =>
        battle.AdventureXml.Split(',') is [var arcs, var attacker, var arena, var defender]
            ? new(arcs.ToNumber(), attacker.ToNumber(), arena.ToNumber(), defender.ToNumber()) : null;

    public override string ToString() => $"{Arcs},{Attacker},{Arena},{Defender}";
}
