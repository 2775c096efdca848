using Orvane.Game.Entities.Crew.Adventure;

namespace Orvane.Game.Adventure.Fights;

/// <summary>The turns of the player's crew: a command, and for most a target.</summary>
public sealed partial class AdventureSceneUIManager
{
    private const float Dimmed = 0.5f, BannerSeconds = 2;
    private static readonly int[] speeds = [1, 2, 3, 5];

    public AdventureControlPanel controlPanel = null!;
    public SceneObject autoBattleButton = null!, gameSpeedButton = null!, abilityAnimationScreen = null!, abilityAnimationContent = null!;
    public Text autoBattleButtonText = null!, gameSpeedButtonText = null!, abilityAnimationText = null!;
    public Image abilityAnimationPortrait = null!, abilityAnimationWarpEffectBack = null!;

    private AdventureCommandTypes lastCommand = AdventureCommandTypes.Wait;

    public void ShowCommands(CharacterAdventureEntity member)
    {
        foreach (CharacterAdventureEntity other in Fight.BattleCharacterEntities) other.Object?.Alpha = other == member ? 1 : Dimmed;
        // Whoever looks at somebody of their crew goes on doing so.
        if (selectedCharacter is not { adventureTeam: CharacterAdventureEntity.PlayersTeam }) ShowCard(member);
        bool walksInFlames = member.Character?.CharacterDesign?.SpecialAbilityType == SpecialAbilityType.FireWalk;
        if (selectedCharacter is not { adventureTeam: CharacterAdventureEntity.OtherTeam }) controlPanel.enemyStatsPanel.Deactivate();
        controlPanel.ShowCommandsPanel(GroundBattle.HasPower(member), member.charged || walksInFlames);
    }

    /// <summary>Somebody decides for themselves. An enemy at whom the player looks stays on the card.</summary>
    public void ShowOwnDecision(CharacterAdventureEntity member)
    {
        controlPanel.commandsPanel.Active = false;
        if (IsOwn(member) || selectedCharacter == null || selectedCharacter == member || IsOwn(selectedCharacter)) ShowCard(member);
    }

    public void HideCommandsPanel()
    {
        controlPanel.commandsPanel.Active = controlPanel.selectTargetPanel.Active = false;
        ShowEverybody();
    }

    /// <summary>Nobody is a target any more, and nobody stands back.</summary>
    public void ShowEverybody()
    {
        foreach (CharacterAdventureEntity member in Fight.BattleCharacterEntities)
        {
            SetCharacterTargetingState(member, isTarget: false);
            member.Object?.Alpha = 1;
        }
    }

    /// <summary>Hides the commands and the cards once the fight is decided.</summary>
    public void HideFight()
    {
        selectedCharacter = null;
        HideCommandsPanel();
        ClearCards();
        controlPanel.Object.Active = autoBattleButton.Active = gameSpeedButton.Active = false;
    }

    /// <summary>A band across the screen says what comes.</summary>
    public void DisplayAbilityAnimationScreen(CharacterAdventureEntity caster, Action endAction)
    {
        CharacterDesign design = caster.Character!.CharacterDesign!;
        abilityAnimationText.Value = design.SpecialAbilityType.ToNameString();
        abilityAnimationPortrait.SetPicture(design.ProfileSprite);
        abilityAnimationWarpEffectBack.SetImageSprite(SpriteManager.GetSpriteByKey(IsOwn(caster) ? "warp_effect_2" : "warp_effect_2_red"),
            nativeSize: false, ImageMode.Tiled);
        // Faces look at the other side, words don't.
        abilityAnimationContent.Box.Scale = abilityAnimationText.Box.Scale = new(IsOwn(caster) ? 1 : -1, 1);
        abilityAnimationScreen.Active = true;
        abilityAnimationScreen.Alpha = 0;
        abilityAnimationScreen.Fade(1, FadeSeconds / 2);
        Object.After(BannerSeconds, () =>
        {
            abilityAnimationScreen.Active = false;
            endAction();
        });
    }

    /// <summary>Whoever has begun to command goes on doing so until the turn ends, also where nothing came of a command.</summary>
    /// <param name="index">One of <see cref="AdventureCommandTypes"/>.</param>
    private void CommandClicked(int index)
    {
        if (Fight.currentTurnCharacter is not { } member) return;
        SoundManager.Click();
        lastCommand = (AdventureCommandTypes)index;
        Fight.turnRunning = true;
        switch (lastCommand)
        {
            case AdventureCommandTypes.Attack: ShowSelectTargetPanel(GroundTargets.Foes); break;
            case AdventureCommandTypes.Ability when member.charged
                && GroundAbility.Of(member).Targets is var targets and not GroundTargets.None: ShowSelectTargetPanel(targets); break;
            case AdventureCommandTypes.Defend or AdventureCommandTypes.Wait:
            case AdventureCommandTypes.Ability when !member.charged:
                controlPanel.ToggleCommandsPanelInteractable(false);
                Fight.Obey(lastCommand);
                break;
            case AdventureCommandTypes.Escape:
                AlertController.ShowOptionPanel("Surrender".Translate().ToUpperInvariant(),
                    "Are you sure you want to surrender?".Translate(), AttemptEscape, loses: true);
                break;
        }
    }

    private void ShowSelectTargetPanel(GroundTargets targets)
    {
        // Whoever has looked at somebody before the command may want to look again.
        lookedAt = null;
        controlPanel.ShowSelectTargetPanel(targets switch
        {
            GroundTargets.Foes => "Select Enemy Target",
            GroundTargets.Self => "Select Self To Confirm Command",
            GroundTargets.Friends or (GroundTargets.Friends | GroundTargets.Self) => "Select Friendly Target",
            _ => "Select Target",
        });
        foreach (CharacterAdventureEntity member in Fight.BattleCharacterEntities)
        {
            bool isOpen = Fight.IsOpen(member, targets);
            SetCharacterTargetingState(member, isOpen);
            member.Object?.Alpha = isOpen || member == Fight.currentTurnCharacter ? 1 : Dimmed;
        }
    }

    private void ChooseTarget(CharacterAdventureEntity target)
    {
        if (!target.targetAble || !controlPanel.selectTargetPanel.IsShown || Fight.currentTurnCharacter == null) return;
        SoundManager.Click();
        HideSelectTargetPanel(enableCommandPanel: false);
        Fight.Obey(lastCommand, target);
    }

    /// <summary>The commands come back. They can't be given while one is carried out.</summary>
    private void HideSelectTargetPanel(bool enableCommandPanel)
    {
        controlPanel.selectTargetPanel.Active = false;
        controlPanel.commandsPanel.Active = true;
        controlPanel.ToggleCommandsPanelInteractable(enableCommandPanel);
        foreach (CharacterAdventureEntity member in Fight.BattleCharacterEntities) SetCharacterTargetingState(member, isTarget: false);
    }

    /// <summary>Lets the player choose another command instead of a target.</summary>
    private void CancelTargeting()
    {
        HideSelectTargetPanel(enableCommandPanel: true);
        Fight.currentTurnCharacter?.Object?.Alpha = 1;
        foreach (CharacterAdventureEntity member in Fight.BattleCharacterEntities)
            if (!IsOwn(member)) member.Object?.Alpha = Dimmed;
        LeaveTurnToCrew();
    }

    private static void SetCharacterTargetingState(CharacterAdventureEntity member, bool isTarget)
    {
        member.targetAble = isTarget;
        member.Figure?.selectionArrow?.Active = isTarget;
    }

    private void AttemptEscape()
    {
        controlPanel.escapeButton.Interactable = false;
        Fight.Surrender();
    }

    private void ToggleAutoBattle()
    {
        Fight.autoBattleEnabled = !Fight.autoBattleEnabled;
        SaveOption(AutoSetting, Fight.autoBattleEnabled ? 1 : 0);
        LeaveTurnToCrew();
    }

    /// <summary>On "Auto" nobody waits for a command, unless one is being given.</summary>
    private void LeaveTurnToCrew()
    {
        if (!Fight.autoBattleEnabled || controlPanel.commandsPanel is not { IsShown: true, Interactable: true }) return;
        // A command that was taken back has begun the turn, and would keep anybody else from deciding it.
        Fight.turnRunning = false;
        Fight.DecideAdventureTurn();
    }

    private void ToggleBattleSpeed()
    {
        Fight.battleSpeed = speeds[(Array.IndexOf(speeds, Fight.battleSpeed) + 1) % speeds.Length];
        SaveOption(SpeedSetting, Fight.battleSpeed);
    }

    private void SaveOption(string setting, int value)
    {
        Prefs.Set(setting, value);
        PlayerPrefsHelper.Save();
        ShowFightOptions();
    }

    private void ShowFightOptions()
    {
        string autoBattle = (Fight.autoBattleEnabled ? "Enabled" : "Disabled").Translate();
        autoBattleButtonText.Value = $"{"Auto-Battle".Translate()}: {autoBattle}".ToUpperInvariant();
        gameSpeedButtonText.Value = $"{"Battle Speed".Translate()}: x{Fight.battleSpeed}";
    }
}
