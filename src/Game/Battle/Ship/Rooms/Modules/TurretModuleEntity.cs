using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Battle.Ship.Rooms.Modules;

/// <summary>Shoots all enemies in its room once a second, and takes damage in place of it.</summary>
public sealed class TurretModuleEntity : SandbagModuleEntity
{
    private const int ACTION_FRAME = 40;

    /// <summary>Frames since its last volley. It goes on counting while nobody is there.</summary>
    [Sync] private int actionCounter;

    /// <summary>The turret shot at somebody in its last volley.</summary>
    [NoSync] public bool attacking;

    /// <summary>Whom it shot at last, and still looks at.</summary>
    [NoSync] public CharacterBattleEntity? target;

    public override bool IsTriggeredByEnemies => true;

    public override void RunNextFrame()
    {
        base.RunNextFrame();
        if (CanFunction && ++actionCounter >= ACTION_FRAME) Attack();
    }

    public override bool Trigger(CharacterBattleEntity triggeringCharacter)
    {
        if (!base.Trigger(triggeringCharacter)) return false;
        TellTrigger(triggeringCharacter);
        return true;
    }

    public override void ApplyEMP(int length)
    {
        if (!jobDone) base.ApplyEMP(length);
    }

    private void Attack()
    {
        using ListStack<CharacterBattleEntity>.Loan enemies = Battle.CrewLists.Lend();
        RoomBattleEntity.AddTargetableEnemies(enemies.List);
        attacking = false;
        foreach (CharacterBattleEntity enemy in enemies)
        {
            if (enemy.IsInvulnerable || enemy.Cloaking) continue;
            if (enemy.Hp > 0)
            {
                attacking = true;
                target = enemy;
                enemy.TakeDamage(this, Item!.ItemDesign!.EnhancementValue);
                Battle.View.Play(Item.ItemDesign.Animation, this);
                actionCounter = 0;
            }
            else if (!enemy.IsResurrecting) RoomBattleEntity.enemyTargetingCharacters.Remove(enemy);
        }
    }
}
