using System.Collections;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Transport;
using Orvane.Game.Tutorial;
using Orvane.Game.Visuals.Widgets.Bars;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Home.Crew.Hiring;

/// <summary>Somebody new steps into the light. The player keeps them, sends them away, or draws again.</summary>
public sealed partial class CrewDisplaySceneController : CanvasSceneController<CrewDisplaySceneController, Recruit>
{
    private const float FadeSeconds = 0.5f, RevealSeconds = 1, BadgeDelay = 2, StarPause = 0.5f, BadgeSize = 1.5f;

    public SceneObject crewPurchaseLight = null!, crewPurchaseContainer = null!, crewPurchaseInfoPanel = null!, crewNamePanel = null!,
        crewPurchaseRarityPanel = null!;
    public SceneObject drawsRemainingPanel = null!, ridudivPanel = null!, mineralPanel = null!, gasPanel = null!, fadePanel = null!;
    public Text crewNameText = null!, storedText = null!, heroDrawText = null!, drawsRemainingText = null!,
        crewPurchaseDoneButtonText = null!, abilityText = null!, ridudivText = null!, mineralText = null!, gasText = null!;
    public Image crewCollectionIcon = null!, abilityIcon = null!;
    public Button redrawCrewButton = null!, fireCrewButton = null!, crewPurchaseDoneButton = null!;
    public AttributeMenuItem crewPurchaseInfoStatsHp = null!, crewPurchaseInfoStatsAttack = null!;
    public AttributeMenuItem crewPurchaseInfoStatsRepair = null!, crewPurchaseInfoStatsPilot = null!;
    public AttributeMenuItem crewPurchaseInfoStatsScience = null!, crewPurchaseInfoStatsEngine = null!, crewPurchaseInfoStatsWeapon = null!;
    public Template rarityStarTemplate = null!;

    /// <summary>Null while nobody stands in the light.</summary>
    private CharacterUIEntity? displayedCharacterEntity;

    /// <summary>The stars that appear now. They may belong to whoever was there before.</summary>
    private Routine? rarityRoutine;

    /// <summary>Nobody leaves or arrives just now.</summary>
    private bool isReady;

    protected override Recruit Sample => new(My.Ship.OvMainCharacters[^1], CharacterManager.Instance.GetAllDrawDesigns()[0]);

    private static bool MayChoose => !(TutorialManager.tutorialing && TutorialManager.Instance.CurrentStep <= TutorialStep.ExpMoreRoom);

    protected override void Start()
    {
        Follow(static () => (My.Purse.Ridudiv, My.Ship.TotalMinerals, My.Ship.TotalGas, Recruiting.DrawsLeft), _ => ShowPurse());
        // At midnight there are new draws.
        Follow(() => isReady && SettingsManager.Instance.settings.MaxDailyDraws > 0 && Recruiting.DrawsLeft > 0,
            canDraw => redrawCrewButton.Interactable = canDraw);
        DisplayCrew(Subject.Character);
    }

    /// <summary>The done button.</summary>
    public void ReturnToMainScene()
    {
        TutorialManager tutorial = TutorialManager.Instance;
        if (TutorialManager.tutorialing && tutorial.CurrentStep is > TutorialStep.TapRecruit and <= TutorialStep.MidBreak)
            tutorial.DropTutorialStep(TutorialStep.MidBreak);
        SharedManager.Instance.DoFadePanel(fadePanel, 1, FadeSeconds, zeroAlpha: true);
        SoundManager.Click();
        HomeScene.Return();
    }

    public override void HandleEscapeButtonPress() => crewPurchaseDoneButton.TryClick();

    public void ExplainAbility()
    {
        if (Subject.Character is { CharacterDesign: { } design } newcomer)
            CrewCards.ExplainAbility(design, newcomer, newcomer.Level < CrewLevels.FirstAbility);
    }

    private void ShowPurse()
    {
        CurrencyType? currency = Subject.Draw.Cost?.resourceType;
        ridudivPanel.Active = currency == CurrencyType.Ridudiv;
        mineralPanel.Active = currency == CurrencyType.Mineral;
        gasPanel.Active = currency == CurrencyType.Gas;
        ridudivText.Value = My.Purse.Ridudiv.ToAmountString();
        mineralText.Value = My.Ship.TotalMinerals.ToAmountString();
        gasText.Value = My.Ship.TotalGas.ToAmountString();
        drawsRemainingPanel.Active = SettingsManager.Instance.settings.MaxDailyDraws > 0;
        drawsRemainingText.Value = "{0}/{1} draws left".Translate(Math.Max(Recruiting.DrawsLeft, 0), Recruiting.DrawsADay);
    }

    /// <summary>Teleports somebody into the light, and then tells who they are.</summary>
    private void DisplayCrew(OvMainCharacter newcomer)
    {
        ShowChoices(false);
        crewPurchaseInfoPanel.Active = crewNamePanel.Active = false;
        crewPurchaseDoneButtonText.Value = "Accept crew".Translate().ToUpperInvariant();
        crewPurchaseLight.Alpha = 0;
        displayedCharacterEntity = CrewCards.CreateFigure(crewPurchaseContainer, newcomer);
        displayedCharacterEntity.Object!.Active = false;
        Object.After(FadeSeconds, () =>
        {
            SharedManager.Instance.DoFadePanel(crewPurchaseLight, 1, FadeSeconds);
            SoundManager.Instance.PlaySound("newCharacter.ogg");
            Teleport("TeleportAnimationArrived", () => UpdateCrewDisplay(newcomer));
        });
    }

    private void Teleport(string key, Action ended) =>
        AnimationManager.Instance.CreateAnimationObject(AnimationManager.Instance.GetAnimationByKey(key), "CharacterTeleportAnimation",
            crewPurchaseContainer.Box.WorldPosition, crewPurchaseContainer, destroy: true, endAction: ended);

    private void UpdateCrewDisplay(OvMainCharacter newcomer)
    {
        CharacterDesign design = newcomer.CharacterDesign!;
        CharacterUIEntity figure = displayedCharacterEntity!;
        figure.Object!.Active = true;
        figure.MenuFigure!.FadeBlackToWhite(RevealSeconds, RevealSeconds);
        figure.InitializeAnimation();
        if (design.TapSoundFileId != 0) SoundManager.Instance.PlaySound(design.TapSoundFileId);
        crewNamePanel.Active = true;
        crewNameText.Value = newcomer.CharacterName;
        storedText.Value = Jobs.TellPlace(newcomer);
        rarityRoutine?.Stop();
        rarityRoutine = Run(ShowRarity(design.Rarity));
        crewCollectionIcon.ShowAny(design.CollectionDesign?.IconSprite);
        ShowStat(crewPurchaseInfoStatsHp, newcomer.currentStats.HP, design.FinalHp);
        ShowStat(crewPurchaseInfoStatsAttack, newcomer.currentStats.ATK, design.FinalAttack);
        ShowStat(crewPurchaseInfoStatsRepair, newcomer.currentStats.RPR, design.FinalRepair);
        ShowStat(crewPurchaseInfoStatsPilot, newcomer.currentStats.PLT, design.FinalPilot);
        ShowStat(crewPurchaseInfoStatsScience, newcomer.currentStats.SCI, design.FinalScience);
        ShowStat(crewPurchaseInfoStatsEngine, newcomer.currentStats.ENG, design.FinalEngine);
        ShowStat(crewPurchaseInfoStatsWeapon, newcomer.currentStats.WPN, design.FinalWeapon);
        abilityIcon.SetPicture(design.AbilityPicture);
        abilityText.Value = $"{design.SpecialAbilityType.ToNameString()} "
            + $"({CrewStat.Ability.Describe(newcomer)}/{design.SpecialAbilityFinalArgument.Written("0.#")})";
        crewPurchaseInfoPanel.Active = true;
        SharedManager.Instance.DoFadePanel(crewPurchaseInfoPanel, 1, RevealSeconds, zeroAlpha: true);
        ShowChoices(true);
    }

    private static void ShowStat(AttributeMenuItem row, double now, double most) =>
        row.Show($"{now.Written("0.#")}/{most.Written("0.#")}", now / most);

    /// <summary>One star after the other, and then all together; the two highest rarities have a badge that grows.</summary>
    private IEnumerator ShowRarity(Rarity rarity)
    {
        List<Image> badges = CrewCards.ShowRarity(crewPurchaseRarityPanel, rarityStarTemplate, rarity);
        foreach (Image badge in badges) badge.Object.Active = false;
        yield return Yielders.Get(BadgeDelay);
        bool isAlone = rarity is Rarity.Special or Rarity.Legendary;
        foreach ((int place, Image badge) in badges.Index())
        {
            badge.Object.Active = true;
            SoundManager.Instance.PlaySound(isAlone ? "interface/treasure" : $"interface/star-{place + 1}");
            if (isAlone) Stage.Tweens.Change(badge.Object, 1, share => badge.Box.Scale = new(share * BadgeSize));
            else Swell(badge);
            yield return Yielders.Get(StarPause);
        }
        if (isAlone) yield break;
        yield return Yielders.Get(StarPause);
        badges.ForEach(Swell);
    }

    private void Swell(Image star) =>
        Stage.Tweens.Change(star.Object, StarPause, share => star.Box.Scale = new(1 + MathF.Sin(share * MathF.PI) / 2));
}
