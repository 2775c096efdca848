using System.Collections.Frozen;
using Orvane.Model.Rules;
using static Orvane.Model.Shared.Enums.SpecialAbilityType;

namespace Orvane.Game.Engine.Shared;

/// <summary>What the crew's special abilities do, as the player reads it. In adventures some of them do something else.</summary>
public static class AbilityTexts
{
    private const double Second = 1.0 / BattleMath.FramesPerSecond;
    private const string FireNote = "Fire damage dealt is proportional to the remaining fire duration.";

    /// <summary>On foot the fight stands still while the player chooses: nobody sees a second pass.</summary>
    private const string TurnNote = "With speed 1, a turn comes every {TurnSeconds} seconds.";

    private static readonly Line idle = new("Works aboard ships only.");

    private static readonly FrozenDictionary<SpecialAbilityType, (Line Battle, Line Adventure)> lines =
        new Dictionary<SpecialAbilityType, (Line, Line)>
        {
            [HealSelfHp] = (new("Restores {0} hp to self.") { Heals = true },
                new("Restores {0} hp to self.") { Heals = true }),
            [HealSameRoomCharacters] = (new("Restores {0} hp to all friendly crews in the current room.") { Heals = true },
                new("Restores {0} hp to all friendly targets.", 0.5) { Heals = true }),
            [AddReload] = (
                new("Instantly increases reload progress of the current room by {0}% divided by the room's max power.", 2) { Base = 100 },
                new("Increases friendly target's speed by {0}% for {Turns} turns.")),
            [DeductReload] = (
                new("Delays the current room's reload progress by {0} seconds. Will not trigger on unpowered rooms.", Second),
                new("Delays target enemy's speed by {0} seconds for {Turns} turns.", Second / 10) { Note = TurnNote }),
            [HealRoomHp] = (new("Repairs current room for {0} damage.") { Heals = true },
                new("Removes all debuffs and decreases the damage taken by all friendly targets by {0}% for {Turns} turns.")
                    { Heals = true, Format = "##.0" }),
            [DamageToRoom] = (new("Deals {0} damage to the current room and all of its barrier modules and mines."),
                new("Increases damage taken by target enemy by {0}% for {Turns} turns.")),
            [DamageToSameRoomCharacters] = (new("Deals {0} damage to all enemy crews in the current room."),
                new("Deals {0} damage to all enemies.", 0.5)),
            [DamageToCurrentEnemy] = (new("Deals {0} damage to the current targeted enemy crew."),
                new("Deals {0} damage to the targeted enemy.")),
            [SetFire] = (new("Sets the current room on fire for {0} seconds.", Second) { Note = FireNote },
                new("Sets all enemy targets on fire, dealing 1 damage per second for {0} seconds.", Second) { Note = TurnNote }),
            [Freeze] = (new("Stops the actions of all enemy crews in the current room for {0} seconds.", Second),
                new("Stops all enemy targets for {0} seconds.", Second) { Note = TurnNote }),
            [FireWalk] = (
                new("Automatically sets the current room on fire for {0} seconds.", Second) { Note = FireNote },
                new("Automatically sets everyone on fire, dealing {0} damage every turn.", 0.01)),
            [Invulnerability] = (
                new("Forms a shield that prevents status effects from affecting this crew for {0} seconds.", Second),
                new("Forms a shield that prevents status effects from affecting this crew. The shield will last for {0} seconds.",
                    Second) { Note = TurnNote }),
            [ProtectRoom] = (
                new("Shields the current room from all attacks and abilities for {0} seconds. The affected room cannot be activated for the duration of the ability.",
                    Second),
                new("Creates a shield on all other friendly targets that prevents the next attack or ability targeting them. The effect will last for {0} seconds.",
                    Second) { Note = TurnNote }),
            [Bloodlust] = (new("Doubles combat speed for {0} seconds.", Second),
                new("Doubles combat speed for {0} seconds.", Second) { Note = TurnNote }),
            [PoisonRoom] = (
                new("Inflicts a lingering cloud of poison on the room that will in turn inflict a poisoned state on passing crews over time for {0} seconds.",
                    Second) { Note = "Poison damage dealt is proportional to the remaining poison duration on the poisoned crew." },
                idle),
            [RemoveDebuffsFromSameRoomCharacters] = (
                new("Reduces the duration of all negative status effects by {0} seconds on all friendly crews in the current room.", Second),
                idle),
            [SelfDestruct] = (
                new("Instantly reduces current hp to 0 and immediately deals {0} damage to all enemy crews in the current room."),
                idle),
            [XmasExplosion] = (
                new("Drops a special gift for your enemies, which will explode after a {0} seconds delay, dealing {1} damage to all enemy crews in the current room.")
                { Delay = 0.5 },
                idle),
            [Teleport] = (new("Boards the chosen room of the other ship at once, without a Teleport room."), idle),
        }.ToFrozenDictionary();

    /// <summary>Empty for an ability that has no text.</summary>
    public static string Of(SpecialAbilityType ability, bool isAdventure, double stat) => Find(ability, isAdventure)?.Write(stat) ?? "";

    private static Line? Find(SpecialAbilityType ability, bool isAdventure) =>
        lines.TryGetValue(ability, out (Line Battle, Line Adventure) line)
            ? isAdventure ? line.Adventure : line.Battle : null;

    /// <summary>A sentence around a number, which is the ability's stat times a factor.</summary>
    private sealed record Line(string Text, double Factor = 1)
    {
        public double Base { get; init; }
        public string Format { get; init; } = "0.0";
        public bool Heals { get; init; }

        /// <summary>A number that stands before the other one and is always the same.</summary>
        public double? Delay { get; init; }

        /// <summary>A sentence that follows the description.</summary>
        public string? Note { get; init; }

        public string Write(double stat)
        {
            string number = $"<color={(Heals ? "lime" : "yellow")}>{(stat * Factor + Base).Written(Format)}</color>";
            string text = Text.Translate(Delay?.Written("0.0") ?? number, number);
            return Note == null ? text : $"{text} {Note.Translate()}";
        }
    }
}
