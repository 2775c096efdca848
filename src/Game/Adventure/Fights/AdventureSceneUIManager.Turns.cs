using Orvane.Game.Entities;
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
        foreach (CharacterAdventureEntity other in Fight.Fighters) other.Object?.Alpha = other == member ? 1 : Dimmed;
        bool walksInFlames = member.Character?.CharacterDesign?.SpecialAbilityType == SpecialAbilityType.FireWalk;
        if (selectedCharacter is not { adventureTeam: CharacterAdventureEntity.OtherTeam }) controlPanel.enemyStatsPanel.Deactivate();
        controlPanel.ShowCommandsPanel(GroundBattle.HasPower(member), member.charged || walksInFlames);
    }

    public void HideCommands()
    {
        controlPanel.commandsPanel.Active = controlPanel.selectTargetPanel.Active = false;
        foreach (CharacterAdventureEntity member in Fight.Fighters)
        {
            Mark(member, false);
            member.Object?.Alpha = 1;
        }
    }

    /// <summary>Only how it ended is of interest now.</summary>
    public void HideFight()
    {
        HideCommands();
        ClearCards();
        controlPanel.Object.Active = autoBattleButton.Active = gameSpeedButton.Active = false;
    }

    /// <summary>A band across the screen says what comes.</summary>
    public void DisplayAbilityAnimationScreen(CharacterAdventureEntity caster, Action endAction)
    {
        CharacterDesign design = caster.Character!.CharacterDesign!;
        abilityAnimationText.Value = design.SpecialAbilityType.ToNameString();
        abilityAnimationPortrait.SetPicture(design.ProfileSprite);
        abilityAnimationWarpEffectBack.SetPicture(SpriteManager.GetSpriteByKey(IsOwn(caster) ? "warp_effect_2" : "warp_effect_2_red"));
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

    /// <param name="index">One of <see cref="AdventureCommandTypes"/>.</param>
    private void CommandClicked(int index)
    {
        if (Fight.Current is not { } member) return;
        SoundManager.Click();
        lastCommand = (AdventureCommandTypes)index;
        Fight.IsActing = true;
        switch (lastCommand)
        {
            case AdventureCommandTypes.Attack: ShowSelectTargetPanel(GroundTargets.Foes); break;
            case AdventureCommandTypes.Ability when member.charged && GroundAbility.Of(member).Targets is var targets and not GroundTargets.None: ShowSelectTargetPanel(targets); break;
            case AdventureCommandTypes.Defend or AdventureCommandTypes.Wait:
            case AdventureCommandTypes.Ability when !member.charged:
                controlPanel.ToggleCommandsPanelInteractable(false);
                if (lastCommand == AdventureCommandTypes.Defend) Fight.Defend(member);
                else if (lastCommand == AdventureCommandTypes.Wait) Fight.Wait(member);
                else Fight.Charge(member);
                break;
            case AdventureCommandTypes.Escape:
                AlertController.ShowOptionPanel("Surrender".Translate().ToUpperInvariant(), "Are you sure you want to surrender?".Translate(), AttemptEscape, () => Fight.IsActing = false);
                break;
            // Nothing comes of it, and another command can be given.
            default: Fight.IsActing = false; break;
        }
    }

    private void ShowSelectTargetPanel(GroundTargets targets)
    {
        controlPanel.ShowSelectTargetPanel(targets switch
        {
            GroundTargets.Foes => "Select Enemy Target",
            GroundTargets.Self => "Select Self To Confirm Command",
            GroundTargets.Friends or (GroundTargets.Friends | GroundTargets.Self) => "Select Friendly Target",
            _ => "Select Target",
        });
        foreach (CharacterAdventureEntity member in Fight.Fighters)
        {
            bool isOpen = member.IsAlive && targets.HasFlag(member == Fight.Current ? GroundTargets.Self : IsOwn(member) ? GroundTargets.Friends : GroundTargets.Foes);
            Mark(member, isOpen);
            member.Object?.Alpha = isOpen || member == Fight.Current ? 1 : Dimmed;
        }
    }

    private void ChooseTarget(CharacterAdventureEntity target)
    {
        if (!target.targetAble || !controlPanel.selectTargetPanel.IsShown || Fight.Current is not { } member) return;
        SoundManager.Click();
        HideCommands();
        if (lastCommand == AdventureCommandTypes.Ability) Fight.Cast(member, target);
        else Fight.Attack(member, target);
    }

    /// <summary>Another command can be given.</summary>
    private void CancelTargeting()
    {
        foreach (CharacterAdventureEntity member in Fight.Fighters) Mark(member, false);
        if (Fight.Current is { } current) ShowCommands(current);
    }

    private static void Mark(CharacterAdventureEntity member, bool isTarget)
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
        SoundManager.Click();
        Fight.IsAutomatic = !Fight.IsAutomatic;
        Keep(AutoSetting, Fight.IsAutomatic ? 1 : 0);
        // Whoever has taken back a target still has to give a command.
        if (!Fight.IsAutomatic || Fight.IsActing || !controlPanel.commandsPanel.IsShown) return;
        controlPanel.commandsPanel.Active = false;
        Fight.Decide();
    }

    private void ToggleBattleSpeed()
    {
        SoundManager.Click();
        Fight.Speed = speeds[(Array.IndexOf(speeds, Fight.Speed) + 1) % speeds.Length];
        Keep(SpeedSetting, Fight.Speed);
    }

    private void Keep(string setting, int value)
    {
        Prefs.Set(setting, value);
        PlayerPrefsHelper.Save();
        ShowFightOptions();
    }

    private void ShowFightOptions()
    {
        autoBattleButtonText.Value = $"{"Auto-Battle".Translate()}: {(Fight.IsAutomatic ? "Enabled" : "Disabled").Translate()}".ToUpperInvariant();
        gameSpeedButtonText.Value = $"{"Battle Speed".Translate()}: x{Fight.Speed}";
    }
}
