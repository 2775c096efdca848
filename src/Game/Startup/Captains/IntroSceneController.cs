using System.Collections;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Store.Offers;
using Orvane.Game.Visuals.Background;

namespace Orvane.Game.Startup.Captains;

/// <summary>A new player's first minutes, one choice a page: gender, looks, name and ship. The server hears of each.</summary>
public sealed class IntroSceneController : CaptainScene<IntroSceneController>
{
    private const int GenderPage = 1, LooksPage = 3, NamePage = 4, ShipPage = 6, LastPage = 7, Greeting = 2, MostRetries = 5;

    private const float MoveSeconds = 1, ChoiceSeconds = 2, ChosenScale = 1.5f;

    /// <summary>The choices by gender, then by looks. They stand around the middle of their page.</summary>
    private readonly SceneObject[] genderPanels = [], characterOptions = [];

    private readonly Image[] characterImages = [];
    private readonly CaptainName captainName = null!;
    private readonly Image captainProfileImage = null!;
    private readonly SceneObject shipInfoPanel = null!, warpBackground = null!, blueBackground = null!;

    private readonly Dictionary<SceneObject, Vector2> places = [];
    private GenderType selectedGender;
    private RaceType selectedRace;
    private int failCount;

    /// <summary>Where the player can choose again; 0 is nowhere.</summary>
    private int PageBefore => currentStory switch { LooksPage => GenderPage, NamePage => LooksPage, ShipPage => NamePage, _ => 0 };

    private static string Token => UserManager.Instance.userLogin.accessToken;

    protected override void Start()
    {
        foreach (SceneObject option in genderPanels.Concat(characterOptions)) places[option] = option.Box.Offset;
        captainName.Confirmed = GreetCaptain;
        ships.Changed = UpdateCaptain;
        base.Start();
    }

    public override void HandleEscapeButtonPress()
    {
        if (PageBefore > 0) BackButtonClicked();
        else AlertController.ShowQuitDialog();
    }

    public void ContinueClicked()
    {
        if (animating) return;
        SoundManager.Click();
        if (currentStory == LastPage) EndStory();
        else ContinueStory();
    }

    private void BackButtonClicked()
    {
        if (animating || !storyObjects[currentStory].AcceptsPointer) return;
        SoundManager.Click();
        GoToStory(PageBefore);
    }

    protected override void ActivateCurrentStory()
    {
        base.ActivateCurrentStory();
        foreach (SceneObject option in genderPanels.Concat(characterOptions))
        {
            option.Box.Offset = places[option];
            option.Box.Scale = Vector2.One;
            option.Alpha = 1;
        }
        if (currentStory == LooksPage)
            for (int i = 0; i < characterImages.Length; i++)
                characterImages[i].SetPicture(CaptainOf(selectedGender, (RaceType)(i + 1), 0)?.ProfileSprite);
    }

    private void SelectGender(int choice)
    {
        if (!ChooseOption(genderPanels, choice, 1)) return;
        selectedGender = (GenderType)choice;
        GameHooks.Current.ReportStep(BuriedPointEnum.CRFirstStep);
        Insist(heard => UserManager.Instance.SetGenderType(heard, choice, Token), () => Run(ContinueAfterChoice()));
    }

    private void SelectCharacter(int choice)
    {
        if (!ChooseOption(characterOptions, choice, ChosenScale)) return;
        selectedRace = (RaceType)choice;
        GameHooks.Current.ReportStep(BuriedPointEnum.CRSecondStep);
        Insist(heard => UserManager.Instance.SetRaceType(heard, choice, Token), () => Run(ContinueAfterChoice()));
    }

    /// <summary>The chosen one comes to the middle, the others go. False while a page turns.</summary>
    private bool ChooseOption(SceneObject[] options, int choice, float scale)
    {
        if (animating) return false;
        animating = true;
        SoundManager.Click();
        storyObjects[currentStory].AcceptsPointer = false;
        Run(After(ChoiceSeconds, () => animating = false));
        for (int i = 0; i < options.Length; i++)
        {
            if (i != choice - 1)
            {
                options[i].Fade(0, FadeSeconds);
                continue;
            }
            options[i].Slide(options[i].Box.Offset with { X = 0 }, MoveSeconds).With(Ease.Out);
            options[i].Grow(scale, MoveSeconds).With(Ease.Out);
        }
        return true;
    }

    /// <summary>The player sees their choice for a while, however quickly the server has heard of it.</summary>
    private IEnumerator ContinueAfterChoice()
    {
        while (animating) yield return null;
        ContinueStory();
    }

    /// <summary>Asks again after a refusal, but not for ever.</summary>
    private void Insist(Action<Action<Outcome>> ask, Action then) => ask(this.WhileHere(ended =>
    {
        if (ended.Succeeded)
        {
            failCount = 0;
            then();
        }
        else if (failCount++ < MostRetries) Insist(ask, then);
        else AlertController.ShowDisconnectPanel();
    }));

    private void GreetCaptain(bool hasShip)
    {
        // Keys are still heard while the page turns.
        if (!storyObjects[NamePage].AcceptsPointer) return;
        GameHooks.Current.ReportStep(BuriedPointEnum.CRThirdStep);
        if (hasShip)
        {
            LoadAgain();
            return;
        }
        storyTexts[Greeting].Value = "Captain {0}, time to look for your first Job!".Translate(My.User.Name);
        ContinueStory();
    }

    private void UpdateCaptain() =>
        captainProfileImage.SetPicture(CaptainOf(selectedGender, selectedRace, ships.ShipChoice)?.ProfileSprite);

    private void SelectShip()
    {
        if (animating) return;
        animating = true;
        SoundManager.Click();
        GameHooks.Current.ReportStep(BuriedPointEnum.CRFourStep);
        shipInfoPanel.Interactable = false;
        storyObjects[ShipPage].AcceptsPointer = false;
        Insist(heard => ShipManager.Instance.ChooseShip(ships.ShipDesignId, (int)selectedGender, (int)selectedRace, heard), ShipChosen);
    }

    private void ShipChosen()
    {
        if (RidudivSale.IsWelcome) NotificationController.Instance().SendNotification("New Captains Welcome!".Translate(),
            "Today: New captains get a {WelcomePercent} percent bonus on first ridudiv order!".Translate(), My.DeviceTime.AddDays(1),
            NotificationType.FirstPurchaseSale, 0);
        WarpOut();
    }

    private void WarpOut()
    {
        SoundManager.Instance.PlaySound("warp_warmup.ogg");
        shipInfoPanel.Fade(0, FadeSeconds);
        foreach (SceneObject part in storyObjects[ShipPage].Children)
            if (part != ships.Object && part != warpBackground && part != blueBackground) part.Fade(0, FadeSeconds);
        ships.WarpOut(() => Run(Hasten()), ContinueStory);
    }

    /// <summary>The stars fly by quicker and quicker, until all is blue.</summary>
    private IEnumerator Hasten()
    {
        const float Haste = 60, HasteSeconds = 3, UntilBlue = 2, StarsAlpha = 0.75f;
        warpBackground.Active = true;
        warpBackground.Alpha = 0;
        warpBackground.Fade(StarsAlpha, MoveSeconds);
        SpriteMaterialScroller stars = warpBackground.Get<SpriteMaterialScroller>()!;
        Stage.Tweens.Change(warpBackground, HasteSeconds, share => stars.haste = float.Lerp(1, Haste, share)).With(Ease.In);
        yield return Yielders.Get(UntilBlue);
        SoundManager.Instance.PlaySound("warp_transition.ogg");
        blueBackground.Fade(1, MoveSeconds);
    }
}
