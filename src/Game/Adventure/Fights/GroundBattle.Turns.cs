using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Adventure.Fights;

/// <summary>A turn belongs to one fighter. It ends when the action has been seen, whatever becomes of the fighter meanwhile.</summary>
public sealed partial class GroundBattle
{
    /// <summary>By team: the member who stands before the others and takes the blows meant for them.</summary>
    private readonly CharacterAdventureEntity?[] defenders = new CharacterAdventureEntity?[CharacterAdventureEntity.OtherTeam + 1];

    private bool hasTurnEnded;

    /// <summary>Counts the turns of both sides.</summary>
    public int Turn { get; private set; }

    /// <summary>What the player has decided so far: with it, and the same chance, the fight goes the same way again.</summary>
    public List<GroundTurn> Turns { get; } = [];

    /// <summary>Whose turn it is.</summary>
    public CharacterAdventureEntity? currentTurnCharacter { get; private set; }

    /// <summary>The player's crew decide for themselves.</summary>
    public bool autoBattleEnabled { get; set; }

    /// <summary>A command was given, and nobody else may give one.</summary>
    public bool turnRunning { get; set; }

    public static bool HasPower(CharacterAdventureEntity member) =>
        member.Character is { Level: >= CrewLevels.FirstAbility, CharacterDesign.SpecialAbilityType: not SpecialAbilityType.None };

    /// <summary>Lets the turn's fighter act, or asks the player what to do.</summary>
    public void DecideAdventureTurn()
    {
        if (turnRunning || currentTurnCharacter is not { } member) return;
        if (member.adventureTeam == CharacterAdventureEntity.PlayersTeam && !autoBattleEnabled)
        {
            stage.AskForCommand(member);
            return;
        }
        stage.ShowOwnDecision(member);
        turnRunning = true;
        if (autoBattleEnabled) Turns.Add(new() { Number = Turn, IsAuto = true });
        GiveCharacterRandomCommand(member);
    }

    /// <summary>Does what the player has decided for whoever's turn it is.</summary>
    /// <param name="target">Whom the member strikes, or uses a power on that is ready.</param>
    public void Obey(AdventureCommandTypes command, CharacterAdventureEntity? target = null)
    {
        if (currentTurnCharacter is not { } member) return;
        Turns.Add(new() { Number = Turn, CommandType = command, Target = target == null ? -1 : battleCharacterEntities.IndexOf(target) });
        switch (command)
        {
            case AdventureCommandTypes.Attack when target != null: MoveCharacterToAttackTarget(member, target); break;
            case AdventureCommandTypes.Ability when target != null: CastCharacterAbility(member, target); break;
            case AdventureCommandTypes.Ability: Charge(member); break;
            case AdventureCommandTypes.Defend: SetCharacterToDefend(member); break;
            case AdventureCommandTypes.Wait: Wait(member); break;
        }
    }

    /// <summary>Whoever's turn it is can use something on them that is meant for those.</summary>
    public bool IsOpen(CharacterAdventureEntity target, GroundTargets targets) => target.IsAlive
        && targets.HasFlag(target == currentTurnCharacter ? GroundTargets.Self
            : target.adventureTeam == CharacterAdventureEntity.PlayersTeam ? GroundTargets.Friends : GroundTargets.Foes);

    /// <summary>Walks to the target's line and strikes. Whoever defends the target's side takes it.</summary>
    public void MoveCharacterToAttackTarget(CharacterAdventureEntity attacker, CharacterAdventureEntity target, bool isCritical = false)
    {
        turnRunning = true;
        int line = Array.FindIndex(Lines, line => line.Has(target));
        if (line < 0)
        {
            CharacterActionDone(attacker);
            return;
        }
        stage.ShowMember(target);
        CharacterAdventureEntity? defender = defenders[target.adventureTeam];
        target = defender ?? target;
        stage.MoveCharacterToSlot(attacker, defender == null ? line : 0, GroundSpot.Attack, () =>
        {
            stage.ShowMember(target);
            Action part = stage.PrepareEntitiesForCombatAction(attacker, target);
            if (isCritical) attacker.AdventureCriticalAttackAction(target, Back);
            else attacker.AdventureAttackAction(target, Back);

            void Back()
            {
                attacker.AdventureFigure?.HideItem();
                part();
                ReturnCharacterToStartPosition(attacker, () => CharacterActionDone(attacker));
            }
        });
    }

    /// <summary>Takes the place before the own side, or leaves it.</summary>
    public void SetCharacterToDefend(CharacterAdventureEntity member)
    {
        turnRunning = true;
        CharacterAdventureEntity? before = defenders[member.adventureTeam];
        if (before == member)
        {
            EndDefence(member);
            ReturnCharacterToStartPosition(member, () => Wait(member));
            return;
        }
        member.defending = true;
        if (before == null) Step();
        else
        {
            EndDefence(before);
            ReturnCharacterToStartPosition(before, Step);
        }

        void Step()
        {
            defenders[member.adventureTeam] = member;
            member.AdventureFigure?.ShowDefendShield();
            stage.MoveCharacterToSlot(member, 0, GroundSpot.Defence, () => CharacterActionDone(member));
        }
    }

    public void Charge(CharacterAdventureEntity member)
    {
        turnRunning = true;
        member.AdventureChargeAction();
        CharacterActionDone(member);
    }

    /// <summary>The next turn comes in half the time.</summary>
    public void Wait(CharacterAdventureEntity member)
    {
        turnRunning = true;
        member.AdventureWaitAction();
        ReleaseTurn(member);
    }

    public void CastCharacterAbility(CharacterAdventureEntity caster, CharacterAdventureEntity target)
    {
        turnRunning = true;
        caster.AdventureAbilityAction();
        stage.Announce(caster, () => PerformCharacterAbility(caster, target));
    }

    private void RunAdventureTurn(CharacterAdventureEntity member)
    {
        currentTurnCharacter = member;
        turnRunning = hasTurnEnded = false;
        Turn++;
        stage.BeginTurn(member);
        if (defenders[member.adventureTeam] != member)
        {
            DecideAdventureTurn();
            return;
        }
        EndDefence(member);
        ReturnCharacterToStartPosition(member, DecideAdventureTurn);
    }

    private void EndDefence(CharacterAdventureEntity member)
    {
        defenders[member.adventureTeam] = null;
        member.defending = false;
        member.AdventureFigure?.HideDefendShield();
    }

    /// <summary>Those who can't walk any more stay where they are.</summary>
    private void ReturnCharacterToStartPosition(CharacterAdventureEntity member, Action done)
    {
        int line = Array.FindIndex(Lines, line => line.Has(member));
        if (member.IsAlive && line >= 0) stage.MoveCharacterToSlot(member, line, GroundSpot.Start, done);
        else done();
    }

    /// <summary>What lasts for turns counts this one, once.</summary>
    private void EndTurn(CharacterAdventureEntity member)
    {
        if (hasTurnEnded) return;
        hasTurnEnded = true;
        member.AdventureRestartActionTimer();
    }

    private void CharacterActionDone(CharacterAdventureEntity member)
    {
        EndTurn(member);
        ReleaseTurn(member);
    }

    private void ReleaseTurn(CharacterAdventureEntity member)
    {
        currentTurnCharacter = null;
        turnRunning = false;
        stage.EndTurn(member);
    }

    /// <summary>What a fighter does whom nobody commands. On "Auto" both sides only strike.</summary>
    private void GiveCharacterRandomCommand(CharacterAdventureEntity member)
    {
        CharacterAdventureEntity[] friends = [.. Living(member.adventureTeam)];
        CharacterAdventureEntity[] foes = [.. Living(Against(member.adventureTeam))];
        if (foes.Length == 0) Wait(member);
        else if (autoBattleEnabled)
            MoveCharacterToAttackTarget(member, Reachable(foes).MinBy(foe => (foe.Hp, Crew.FindIndex(own => own == foe.Character)))!);
        else if (friends.Length > 1 && !Array.Exists(friends, static friend => friend.defending)
            && friends.All(friend => friend.Hp <= member.Hp) && Flip())
            SetCharacterToDefend(member);
        else if (!member.charged && HasPower(member) && member.Character!.CharacterDesign!.SpecialAbilityArgument != 0
            && foes.Length > 1 && Flip())
            Charge(member);
        else if (member.charged && GroundAbility.Of(member).PickTarget(member, friends, foes, chance) is { } target)
        {
            stage.ShowMember(target);
            CastCharacterAbility(member, target);
        }
        else MoveCharacterToAttackTarget(member, OneOf(Reachable(foes)));
    }

    /// <summary>Whoever is protected by glass is spared, unless all are.</summary>
    private static CharacterAdventureEntity[] Reachable(CharacterAdventureEntity[] foes) =>
        Array.FindAll(foes, static foe => !foe.IsInvulnerable) is { Length: > 0 } open ? open : foes;

    private CharacterAdventureEntity OneOf(CharacterAdventureEntity[] candidates) => candidates[chance.Next(candidates.Length)];
    private bool Flip() => chance.Next(2) == 1;
}
