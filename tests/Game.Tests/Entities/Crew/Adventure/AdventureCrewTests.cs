/*
 * Tests the turn rules of CharacterAdventureEntity: frames until an action, ability modifiers,
 * defence, shields, fire and death. Members come from Member with full hit points, and the tests
 * call the per-frame and per-turn methods by hand where a fight would do so. Hit points count in
 * hundredths of the dealt amount, so a damage of 10 takes 1000.
 */
using Orvane.Game.Entities.Crew.Adventure;

namespace Orvane.Game.Tests.Entities.Crew.Adventure;

/// <summary>The rules of those who fight in turns. Nobody has to see it.</summary>
public sealed class AdventureCrewTests
{
    private readonly Bench bench = Benches.With();

    [Theory]
    [InlineData(4, 1, 0, 20)]
    [InlineData(4, 2, 0, 10)]
    [InlineData(4, 1, -30, 1)]
    [InlineData(0, 1, 0, int.MaxValue / 2)]
    public void The_fast_act_more_often(int speed, double factor, int frames, int expected) => bench.Do(() =>
    {
        CharacterAdventureEntity member = Member(speed);
        member.AddAbilityModifier(new() { speedModifier = factor, frameModifier = frames });
        Assert.Equal(expected, member.RequiredFramesForAction);
        // Speed 0 asks for about a billion frames, far too many to loop through.
        if (expected > 100) return;
        for (int i = 0; i < expected; i++) Assert.False(member.AdventureCheck());
        Assert.True(member.AdventureCheck());
        member.AdventureWaitAction();
        // Waiting keeps half of the progress: 20 gives 10, while 1 gives 1 instead of 0.
        Assert.Equal(Math.Max(1, expected / 2), member.actionProgress);
    });

    [Fact]
    public void An_ability_works_once_at_a_time_and_ends_with_its_turns() => bench.Do(() =>
    {
        CharacterAdventureEntity member = Member();
        member.AddAbilityModifier(new() { abilityType = SpecialAbilityType.Bloodlust, speedModifier = 0.1, turnsLeft = 3 });
        member.AddAbilityModifier(new()
            { abilityType = SpecialAbilityType.Freeze, speedModifier = 0.05, turnsLeft = 1, damageReceived = 100 });
        // 0.1 times 0.05 is 0.005, which is raised to the floor of 0.01.
        Assert.Equal(0.01, member.speedModifier);
        member.AddAbilityModifier(new() { abilityType = SpecialAbilityType.Bloodlust, speedModifier = 2, turnsLeft = 3 });
        // The second Bloodlust takes the place of the first in the list and doesn't multiply with
        // it.
        Assert.Equal([2, 0.05], member.AbilityModifiers.Select(modifier => modifier.speedModifier));

        double before = member.Hp;
        // Freeze has one turn left: it deals its 100 damage and goes, which leaves the factor 2
        // alone.
        member.TurnEnd();
        Assert.Equal((before - 100, 2.0), (member.Hp, member.speedModifier));
        member.ClearAbilityModifiers(positive: false);
        Assert.Equal(1, member.speedModifier);
    });

    [Theory]
    [InlineData(false, false, 1000)]
    [InlineData(true, false, 500)]
    [InlineData(true, true, 1000)]
    public void A_defence_halves_what_hits_it(bool defends, bool ignores, double lost) => bench.Do(() =>
    {
        CharacterAdventureEntity victim = Member();
        victim.defending = defends;
        double before = victim.Hp;
        Member().DealDamage(victim, 10, ignores);
        Assert.Equal(before - lost, victim.Hp);
    });

    [Fact]
    public void A_shield_of_glass_keeps_away_one_plain_attack_and_no_ability() => bench.Do(() =>
    {
        CharacterAdventureEntity victim = Member(), attacker = Member();
        victim.InvulnerableCount = 100;
        double before = victim.Hp;
        attacker.DealDamage(victim, 4, ignoreDefense: false);
        // Damage dealt directly passes the shield and leaves its count. The plain attack below
        // costs no hit points but uses up the whole 100.
        Assert.Equal((before - 400, 100), (victim.Hp, victim.InvulnerableCount));
        attacker.AdventureAttackAction(victim, null);
        Assert.Equal((before - 400, 0), (victim.Hp, victim.InvulnerableCount));
    });

    [Fact]
    public void Rage_that_has_run_out_lasts_until_the_turn_ends() => bench.Do(() =>
    {
        CharacterAdventureEntity member = Member();
        member.AddAbilityModifier(new() { useFramesDuration = true, framesRemaining = 3, speedModifier = 2 });
        // Three checks use up the frames and the fourth finds the modifier gone. Its factor still
        // holds until the timer restarts, so the speed doesn't change in the middle of a turn.
        for (int i = 0; i < 4; i++) member.AdventureCheck();
        Assert.Equal((0, 2.0), (member.AbilityModifiers.Count, member.speedModifier));
        member.AdventureRestartActionTimer();
        Assert.Equal(1, member.speedModifier);
    });

    [Fact]
    public void Fire_hurts_until_it_is_out_and_the_dead_have_no_turn() => bench.Do(() =>
    {
        CharacterAdventureEntity member = Member();
        member.fireLength = 45;
        double before = member.Hp;
        for (int i = 0; i < 100; i++) member.PassiveStatusCheck();
        // The loop runs well past the 45 frames, so a fire that didn't stop would cost more than
        // 100.
        Assert.Equal(before - 100, member.Hp);

        int deaths = 0;
        member.characterDeathDelegate = _ => deaths++;
        member.SetHP(-5);
        member.SetHP(-5);
        // The value is held at 0, and hitting the dead again reports no second death.
        Assert.Equal((false, 0.0, 1, false), (member.IsAlive, member.Hp, deaths, member.AdventureCheck()));
    });

    private static CharacterAdventureEntity Member(int speed = 4)
    {
        CharacterDesign design = new() { WalkingSpeed = speed, RunSpeed = speed, Hp = 20, FinalHp = 20, MaxCharacterLevel = 40 };
        CharacterAdventureEntity member = new() { Character = new OvBattleCharacter(design) { Level = 1 } };
        // Filled only after Character is set, as the maximum depends on it.
        member.Hp = member.MaxHp;
        return member;
    }
}
