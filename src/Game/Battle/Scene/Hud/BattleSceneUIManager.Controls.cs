using System.Globalization;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Home.Scene;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>The ways out of the battle, its speed, and where the player looks.</summary>
public sealed partial class BattleSceneUIManager
{
    /// <summary>Ships below this level fight twice as fast as others, unless their captain chooses another speed.</summary>
    private const int battleAccelerationLeve = 5, defaultCombatSpeed = 2;

    private const TutorialStep LastLessonInFight = TutorialStep.ShipUpgradingExplaination;
    private const int FastestSpeed = 3, ReplaySpeed = 3;
    private const float ViewSeconds = 0.5f, LateSeconds = 1;

    /// <summary>The part of the view that no display covers.</summary>
    public SceneObject clearView = null!;

    public Button escapeButton = null!, battleAccelerationButton = null!, viewPlayerShipButton = null!, viewEnemyShipButton = null!;
    public Text battleAccelerationText = null!, attackerCaption = null!, defenderCaption = null!;
    public SceneObject replayOptionsPanel = null!;
    public Button replaySpeedUpButton = null!;

    /// <summary>Hides the buttons of a replay, so that nothing covers the battle.</summary>
    public SceneObject replayOptionsFrame = null!;

    public Image replayPanelArrow = null!, replayPauseIcon = null!;

    /// <summary>The view is at the attacker's ship.</summary>
    public bool viewingPlayerShip;

    private int viewIndex;

    /// <summary>Until this moment, a press was meant for the button whose place something else has taken.</summary>
    private double lateUntil;

    /// <summary>In a replay the escape button leads back. Whoever is still learning to fight can't use it.</summary>
    public void SetBattleButtonsState(bool state) => escapeButton.Interactable = IsReplay
        || (state && !IsLeftAlone && BattleManager.unfinalizedBattle == null
            && !(TutorialManager.tutorialing && TutorialManager.Instance.CurrentStep <= LastLessonInFight));

    public void EscapeButtonClicked()
    {
        if (IsReplay)
        {
            Frames.StopBattleImmediate();
            BattleManager.Instance.ClearBattleData();
            HomeScene.Return();
        }
        else if (IsLeftAlone)
            AlertController.ShowAlert("No Escape".Translate(), "You can't escape during a Challenge Battle.".Translate(), isError: true);
        else if (!My.Place.Battles.Escapes)
            AlertController.ShowOptionPanel("No Escape".Translate(), "Do you wish to surrender?".Translate(), ConfirmAttemptEscape,
                loses: true);
        else if (attacker.GetEscapeProbability(defender) >= 1)
            AlertController.ShowOptionPanel("ESCAPE".Translate(),
                $"{"Attempt to escape from this battle?".Translate()}\n\n{"If it fails, the battle is lost.".Translate()}",
                ConfirmAttemptEscape, loses: true);
        else AskToSurrender("No Escape", "You have a 0% chance of escaping this battle.", ConfirmAttemptEscape);
    }

    public void DodgeInfoClicked()
    {
        AlertController.ShowAlert("Evasion".Translate(),
            "The total chance of completely evading an opponent's missile attack.".Translate());
    }

    public void OnBattleAccelerationButtonClicked()
    {
        Frames.UpdateFrameSizeModifier(Frames.frameSizeModifier >= FastestSpeed ? 1 : (int)Frames.frameSizeModifier + 1);
    }

    public void ViewPlayerShip() => ShowOnRequest(attacker, TutorialStep.ShowSelfShip);
    public void ViewEnemyShip() => ShowOnRequest(defender, TutorialStep.ShowEnemyShip);

    /// <summary>
    /// Whoever carries a command over the place of both buttons wants to bring it to the other ship. Many press there all the same.
    /// </summary>
    public void ViewButtonEntered()
    {
        if (!mouseAttached) return;
        lateUntil = 0;
        if (viewingPlayerShip) ViewEnemyShipButtonEntered();
        else ViewPlayerShipButtonEntered();
        lateUntil = Stage.Clock.RealNow + LateSeconds;
    }

    public void ViewPlayerShipButtonEntered()
    {
        if (mouseAttached && !viewingPlayerShip) ViewPlayerShip();
    }

    public void ViewEnemyShipButtonEntered()
    {
        if (mouseAttached && viewingPlayerShip) ViewEnemyShip();
    }

    /// <summary>Shows the attacker, both ships, the defender, and then the attacker again.</summary>
    public void OnClickChangeView()
    {
        if (IsViewLocked) return;
        viewIndex = (viewIndex + 1) % 3;
        if (viewIndex == 1) View(attacker);
        else if (viewIndex == 0) View(defender);
        else
        {
            SoundManager.Click();
            viewingPlayerShip = false;
            BattleSceneController.Instance?.SetFocusOnField(ViewSeconds);
        }
    }

    public void PauseResumeReplay()
    {
        if (!IsReplay) return;
        SoundManager.Click();
        Frames.replayPause = !Frames.replayPause;
    }

    public void RestartReplay()
    {
        if (!IsReplay) return;
        SoundManager.Click();
        BattleSceneController.Instance?.RestartReplay(0);
    }

    /// <summary>One frame, then the battle stands still.</summary>
    public void ForwardFrameByFrameClick()
    {
        if (!IsReplay) return;
        SoundManager.Click();
        Frames.replayPause = false;
        Frames.forwardFrameByFrameFlag = true;
    }

    public void ToggleReplaySpeed()
    {
        if (!IsReplay) return;
        SoundManager.Click();
        Frames.UpdateFrameSizeModifier(Frames.frameSizeModifier > 1 ? 1 : ReplaySpeed);
    }

    public void ToggleReplayPanel()
    {
        if (!IsReplay) return;
        SoundManager.Click();
        replayOptionsFrame.Active = !replayOptionsFrame.Active;
        replayPanelArrow.FlipY = !replayOptionsFrame.Active;
    }

    private void ShowControls()
    {
        Follow(() => Frames.battleRunning, isRunning =>
        {
            SetBattleButtonsState(isRunning);
            if (!isRunning) ClearInputUI();
        });
        replayOptionsPanel.Active = IsReplay;
        bool isBeginner = My.ShipIfAny?.ShipDesign?.ShipLevel < battleAccelerationLeve;
        battleAccelerationButton.Object.Active = isBeginner;
        if (isBeginner) Frames.UpdateFrameSizeModifier(defaultCombatSpeed);
        Follow(() => Frames.frameSizeModifier, speed =>
        {
            battleAccelerationText.Value = "战斗加速x{0}".Translate().Replace("{0}", speed.ToString(CultureInfo.InvariantCulture));
            replaySpeedUpButton.Color = battleAccelerationText.Color = speed > 1 ? ColorHelper.Yellow : Color.White;
        });
        Follow(() => Frames.replayPause,
            isPaused => replayPauseIcon.SetPicture(SpriteManager.GetSpriteByKey(isPaused ? "replay_Play" : "replay_Pause")));
        attackerCaption.Value = NameOf(attacker, "Attacker");
        defenderCaption.Value = NameOf(defender, "Defender");
        Follow(() => (IsAtAttacker: viewingPlayerShip, IsMoving: BattleSceneController.Instance is { IsViewMoving: true },
            IsRunning: Frames.battleRunning), view =>
        {
            viewPlayerShipButton.Object.Active = !view.IsMoving && !view.IsAtAttacker;
            viewEnemyShipButton.Object.Active = !view.IsMoving && view.IsAtAttacker;
            if (view is (true, false, true) && !IsReplay && attacker == uiShipEntity) TellOfCrew();
        });
    }

    /// <summary>In a replay of a battle between others, nobody is the enemy.</summary>
    private string NameOf(ShipBattleEntity side, string role)
    {
        bool isAmongOthers = IsReplay && !uiShipEntity.IsOwn;
        return (isAmongOthers ? role : side == uiShipEntity ? "My ship" : "Enemy").Translate();
    }

    /// <summary>Players who see their own crew in a fight for the first time hear what it can do.</summary>
    private void TellOfCrew()
    {
        TutorialManager.Instance.ShowTip(TutorialTip.CrewOrder);
        if (attacker.characterEntities.Exists(static member => CrewCell.HasPower(member.Character)))
            TutorialManager.Instance.ShowTip(TutorialTip.SpecialAbility);
    }

    /// <summary>The tutorial keeps the enemy in view while it shows how to aim.</summary>
    private static bool IsViewLocked => TutorialManager.Instance is { ScreenLock: true, CurrentStep: WeaponsTaught };

    private void ShowOnRequest(ShipBattleEntity ship, TutorialStep step)
    {
        if (IsViewLocked || Stage.Clock.RealNow < lateUntil) return;
        View(ship);
        TutorialManager.Instance.StepComplete(step);
    }

    private void View(ShipBattleEntity ship)
    {
        SoundManager.Click();
        LookAt(ship);
    }

    public void LookAt(ShipBattleEntity ship)
    {
        viewingPlayerShip = ship == attacker;
        BattleSceneController.Instance?.SetFocusTargetNew(ship.Object, animate: true, ViewSeconds, !ship.IsAlive);
    }

    private void ConfirmAttemptEscape()
    {
        if (!Frames.battleRunning) return;
        if (ShipBattleEntity.CheckReactorsCritical(attacker))
            AskToSurrender("Reactor Critical", "Your reactors are critically damaged! You are unable to escape!", Escape);
        else Escape();
    }

    private void Escape()
    {
        escapeButton.Interactable = false;
        Command(attacker, attacker, BattleCommandType.Escape);
        TutorialManager.Instance.DropTutorialStep(TutorialStep.FirstBattleStart);
        TutorialManager.Instance.DropTutorialStep(TutorialStep.AdvancedBattleIntro);
        TutorialManager.Instance.FadeOutTutorial();
    }

    private static void AskToSurrender(string title, string reason, Action answer) =>
        AlertController.ShowOptionPanel(title.Translate(), $"{reason.Translate()}\n\n{"Do you wish to surrender?".Translate()}", answer,
            loses: true);
}
