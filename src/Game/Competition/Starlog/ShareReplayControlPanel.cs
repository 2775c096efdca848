using Orvane.Game.Social;

namespace Orvane.Game.Competition.Starlog;

/// <summary>Beside a battle: whom to send it to.</summary>
public sealed class ShareReplayControlPanel : Component
{
    private const float FadeSeconds = 0.1f;

    private OvBattle? _currentSelectedBattle;

    /// <summary>What goes along with a battle.</summary>
    internal static string MessageFor(OvBattle battle) => $"{battle.AttackingShipName} {"VS".Translate()} {battle.DefendingShipName}";

    /// <summary>A second click on the same place puts it away. While it fades it hears nothing.</summary>
    public void CellClickedWithBattleReplay(OvBattle theOvBattle, SceneObject buttonObject)
    {
        if (Object.Active && Object.Alpha is > 0 and < 1) return;
        if (Object.Active)
        {
            HideControlPanel();
            return;
        }
        _currentSelectedBattle = theOvBattle;
        Object.Active = true;
        Object.Alpha = 0;
        Object.Box.WorldPosition = buttonObject.Box.WorldPosition;
        // Beside it, so that the battle's other buttons stay in sight.
        Object.Box.Position -= new Vector2((buttonObject.Box.Size.X + Object.Box.Size.X) / 2, 0);
        Fade(1);
    }

    public void HideControlPanel()
    {
        if (Object.Active) Fade(0).Then(() => Object.Active = false);
    }

    /// <summary>A click beside it closes it, so that nobody sends a battle that is out of sight.</summary>
    protected override void Update()
    {
        if (Object.Alpha >= 1 && Stage.Pointer.WasReleased() && !Stage.Pointer.Holds(Object)) HideControlPanel();
    }

    private void ShareReplayToFriend()
    {
        SoundManager.Click();
        HideControlPanel();
        if (_currentSelectedBattle is { } battle) ShareReplayFriendPanel.Open(battle);
    }

    private void ShareReplayToFleet()
    {
        SoundManager.Click();
        if (_currentSelectedBattle is not { } battle) return;
        MessageManager.Instance.ShareAllianceReplay(My.User.AllianceId, MessageFor(battle), battle.BattleId,
            AlertController.WaitThen(() =>
            {
                AlertController.ShowAlert("Replay Shared".Translate(),
                    "You have successfully shared this battle replay with your Fleet.".Translate());
                if (this.Exists()) HideControlPanel();
            }));
    }

    private Tween Fade(float alpha) => Stage.Tweens.Value(Object, Object.Alpha, alpha, FadeSeconds, value => Object.Alpha = value);
}
