namespace Orvane.Game.Battle.Ship;

/// <summary>The ship can't be seen for a while.</summary>
public sealed partial class ShipBattleEntity
{
    /// <summary>How many frames a cloak takes to fade.</summary>
    public const int CloakFadeFrames = 20;

    private int _cloakingFrame;

    /// <summary>How far it has faded, in frames.</summary>
    [NoSync] public int cloakFadeProgress;

    public bool Cloaking => CloakingFrame > 0;

    public override int CloakingFrame
    {
        get => _cloakingFrame;
        set
        {
            if (_cloakingFrame == 0 && value > 0) battle.View.Sound("CloakingRiser.ogg", this);
            // A radar goes below 0: what it has found appears without this sound.
            else if (_cloakingFrame != 0 && value == 0) battle.View.Sound("Cloaking.ogg", this);
            _cloakingFrame = Math.Max(value, 0);
        }
    }

    private void UpdateCloaking()
    {
        if (Cloaking) CloakingFrame--;
        cloakFadeProgress = Math.Clamp(cloakFadeProgress + (Cloaking ? 1 : -1), 0, CloakFadeFrames);
    }
}
