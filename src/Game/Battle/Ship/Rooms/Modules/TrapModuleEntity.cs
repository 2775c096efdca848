using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Battle.Ship.Rooms.Modules;

/// <summary>Goes off a second after the first enemy has come in.</summary>
public class TrapModuleEntity : ModuleBattleEntity
{
    /// <summary>The frame in which somebody set the trap off; 0 before that.</summary>
    [Sync] private int triggerFrame;

    public override bool IsTriggeredByEnemies => true;

    /// <summary>The time from the trigger to the effect, in frames.</summary>
    protected virtual int TriggerTime => 40;

    public override void RunNextFrame()
    {
        base.RunNextFrame();
        if (!jobDone && triggerFrame != 0 && CanFunction && Battle.currentFrame >= triggerFrame + TriggerTime) ActivateModule();
    }

    public override bool Trigger(CharacterBattleEntity triggeringCharacter)
    {
        if (!base.Trigger(triggeringCharacter) || triggerFrame != 0) return false;
        TellTrigger(triggeringCharacter);
        triggerFrame = Battle.currentFrame;
        Battle.View.Sound("Beep.ogg", this);
        return true;
    }

    /// <summary>A pulse stops the trap's clock.</summary>
    public override void ApplyEMP(int length)
    {
        if (jobDone) return;
        base.ApplyEMP(length);
        if (triggerFrame > 0) triggerFrame += length;
    }
}
