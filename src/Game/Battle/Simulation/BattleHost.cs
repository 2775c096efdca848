using Orvane.Game.Battle.Ship;

namespace Orvane.Game.Battle.Simulation;

/// <summary>
/// The game around a battle: what it is asked, and what it does about the battle's turns. As it stands here, nobody is there.
/// </summary>
[NoSync]
public class BattleHost
{
    /// <summary>The host of battles that run by themselves.</summary>
    public static readonly BattleHost Nobody = new();

    /// <summary>How far the player is in the tutorial, which holds back a live battle at times; null when it doesn't run.</summary>
    public virtual TutorialStep? TutorialStep => null;

    /// <summary>The player has given a command. The server should know it soon, in case the game is closed.</summary>
    public virtual void CommandGiven(OvCommand command) { }

    /// <summary>
    /// The ship is lost, unless the player uses an item. The battle stands
    /// still until <see cref="BattleFrameController.ReviveConfirm"/>.
    /// </summary>
    public virtual void AskToUseRevive(ShipBattleEntity ship, OvItem item) => ship.Battle.ReviveConfirm(yes: false, ship, item);

    /// <summary>The battle is decided. No frame follows.</summary>
    public virtual void Ended(OutcomeType outcome) { }

    /// <summary>A frame has failed, and the clock has stopped.</summary>
    public virtual void Failed(Exception error, string where) => throw new InvalidOperationException(where, error);
}
