using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Entities.Crew;
using Orvane.Game.SeasonPass;
using Orvane.Game.Settings.Account;
using Orvane.Game.Visuals.Effects;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>How the battle begins and ends on the screen.</summary>
public sealed partial class BattleSceneUIManager
{
    private const float FadeSeconds = 0.5f, StampSeconds = 1.5f, BurstSeconds = 1, StampSize = 3, InnerSize = 1.5f,
        OuterSize = 2, WarningSeconds = 3;

    public SceneObject chatUILayer = null!, battleStartPanel = null!, battleStartImageInner = null!, battleStartImageOuter = null!;

    /// <summary>Over everything, while the space around the ships strikes.</summary>
    public Image hazardEffect = null!;

    private EndPhase? ending;

    /// <summary>What the server's answer brings before the result can be read.</summary>
    private Action? afterResult;

    private bool isResultShown;

    /// <summary>Null until the battle is decided. Nothing of it is booked yet.</summary>
    private BattleEnd? end;

    /// <summary>
    /// The ship whose end is told: the player's own, and of others the attacker, also when the captain who was attacked has shared it.
    /// </summary>
    private ShipBattleEntity Hero => defender.IsOwn ? defender : attacker;

    /// <summary>Who has fought on that side: those with a post, who are its captain's own.</summary>
    private IEnumerable<CharacterEntity> Fighters => Hero.characterEntities.Where(static member => member is CharacterBattleEntity
    {
        CurrentRoom: not null, Character: { IsBorrowedCrew: false, IsAvailable: true, CharacterDesign: { } design },
    } && design.HasFlag(CharacterDesignFlagType.IsCrew));

    /// <summary>How the battle leads out. Whoever watches an old one, or is in the league, need not wait for the season.</summary>
    private EndPhase Ending =>
        ending ??= new(LeaveBattle, IsReplay || !My.Place.Battles.CountForSeason || !Configuration.Instance.BattlePassProgressUIEnabled);

    /// <summary>A sign falls on the battle and bursts, and the screen with both ships goes.</summary>
    public void AnimateStartImages()
    {
        SoundManager.Instance.PlaySound("alarm.ogg");
        SoundManager.Instance.PlayMusic("Battle");
        battleStartPanel.Active = true;
        battleStartPanel.Box.Scale = new(StampSize);
        battleStartPanel.Grow(1, StampSeconds).With(Ease.Linear);
        battleStartImageInner.Grow(InnerSize, BurstSeconds).After(StampSeconds);
        battleStartImageOuter.Grow(OuterSize, BurstSeconds).After(StampSeconds);
        battleStartImageOuter.Fade(0, BurstSeconds).After(StampSeconds);
        battleStartImageInner.Fade(0, BurstSeconds).After(StampSeconds + FadeSeconds).Then(() => battleStartPanel.Active = false);
        AlertController.ToggleVSTransitionScreen(false);
        hazardEffect.SetPicture(Frames.CurrentBattle!.Background?.HazardEffectSprite);
        if (Frames.Rules.HazardCategory != HazardCategory.None) ShowHazardEffect(WarningSeconds - FadeSeconds);
    }

    /// <summary>A call while the effect is there lets it stay as long again.</summary>
    public void ShowHazardEffect(float lifeTime)
    {
        if (Frames.frameSkipping || hazardEffect.Sprite == null) return;
        HazardEffectTimedLife life = hazardEffect.Object.Get<HazardEffectTimedLife>()!;
        life.lifetime = lifeTime;
        hazardEffect.Object.Active = true;
        life.Reset();
        hazardEffect.Object.Alpha = 0;
        hazardEffect.Object.Fade(1, FadeSeconds);
    }

    /// <summary>Tells how it has ended.</summary>
    public void ShowEnd(OutcomeType outcome)
    {
        battleUILayer.Active = false;
        if (!IsReplay) BrawlScore.Book(Frames.CurrentBattle!, outcome);
        ILookup<bool, OvCharacter> crew = Fighters.ToLookup(static member => member.IsAlive, static member => member.Character!);
        ((end ?? new(Frames.CurrentBattle!, outcome, IsReplay, GameOverButtonClicked)) with
        {
            Survivors = [.. crew[true]], Fallen = [.. crew[false]], Phase = Ending, Cause = TellCause(outcome),
        }).Show();
        isResultShown = true;
        afterResult?.Invoke();
    }

    /// <summary>Null for an end that speaks for itself, and where others have fought.</summary>
    private string? TellCause(OutcomeType outcome)
    {
        if (Frames.CurrentBattle!.BattleType >= BattleType.NewLeague
            || outcome is not (OutcomeType.AttackerWon or OutcomeType.DefenderWon)) return null;
        return Frames.HasTriedToEscape && outcome == OutcomeType.DefenderWon
            ? (defender.IsOwn ? "They tried to escape, and lost the fight with it."
                : "The escape failed, and the fight was lost with it.").Translate()
            : IsReplay && Frames.CurrentBattle is { IsOwnAttack: false, IsOwnDefence: false } ? null
            : FightCause.Of(BattleManager.Instance.currentBattleReport, Hero.OvShip!.ShipId,
                hasWon: outcome == (defender.IsOwn ? OutcomeType.DefenderWon : OutcomeType.AttackerWon),
                couldAim: !IsLeftAlone)?.Translate();
    }

    /// <summary>Brings the captains' talk, or ends it.</summary>
    public void SetChatUIState(bool state)
    {
        if (chatUILayer.Active == state) return;
        if (state) chatUILayer.Alpha = 0;
        chatUILayer.Active = true;
        chatUILayer.Fade(state ? 1 : 0, FadeSeconds).Then(() => chatUILayer.Active = state);
    }

    /// <summary>From now on the server may book the battle at any moment.</summary>
    public void StartFinalizeBattle(OvBattle battle)
    {
        end = new(battle, battle.OutcomeType, IsReplay: false, GameOverButtonClicked);
        Ending.StartFinalizeBattle();
    }

    public void SyncEnd() => Ending.SyncEnd();

    /// <summary>The player has seen enough. What the server still has to say is waited for.</summary>
    public void GameOverButtonClicked()
    {
        if (Ending.finalizing) AlertController.ToggleTransitionScreen(true, "", "Syncing Data...".Translate());
        Ending.Tap();
    }

    /// <summary>A lost battle may bring an offer.</summary>
    public void ShowDefeatGift(int battleID, bool isWin, OutcomeType outcomeType) =>
        ShowOverResult(() => DefeatOffer.OfferAfter(battleID, isWin, outcomeType));

    /// <summary>Shows what the battle has brought in the season. Without anything new, or without a panel for it, nobody waits.</summary>
    public bool BattlePassProgressUpdate()
    {
        ShowOverResult(() =>
        {
            if (SeasonManager.Instance.HasNewRewardUnlocked() && BPProgressTimelineUpdateController.Open() is { } progress)
                progress.OnCloseCallback = Ending.SeasonShown;
            else Ending.SeasonShown();
        });
        return true;
    }

    /// <summary>Writes to the people who look after the game about the other captain's name.</summary>
    public void ReportPlayer()
    {
        OvBattle battle = Frames.CurrentBattle!;
        string reported = battle.IsOwnDefence ? battle.AttackingShipName : battle.DefendingShipName;
        SupportDesk.WriteToSupport("Reporting Inappropriate Username",
            $"Reported Player Username: {reported}\n\nReporting Player Username: {My.ShipIfAny?.ShipName}");
    }

    /// <summary>A developer's test has halted the battle.</summary>
    public void UnpauseBattle()
    {
        debugUnpauseButton?.Active = false;
        Frames.UnpauseBattle();
    }

    /// <summary>Waits until the result is shown: what lies below that could not be closed.</summary>
    private void ShowOverResult(Action show)
    {
        if (isResultShown) show();
        else afterResult += show;
    }

    /// <summary>After a won mission its people speak before the player goes home.</summary>
    private void LeaveBattle()
    {
        bool isWon = !IsReplay && Frames.Outcome == OutcomeType.AttackerWon;
        if (isWon && BattleManager.Instance.missionEvent is { EndDescriptionTexts: { Count: > 0 } texts })
        {
            AlertController.ToggleTransitionScreen(false);
            if (BattleStoryPanel.Open(new BattleStory(texts, ExitBattleScene)) != null) return;
        }
        ExitBattleScene();
    }

    private void ExitBattleScene()
    {
        BattleManager.Instance.ClearBattleData();
        BattleSceneController.Instance?.ReturnToMainSceneAfterBattle();
    }
}
