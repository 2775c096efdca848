/*
 * Drives the loading screen: progress bar, splash, images, server line and hints. The download
 * steps only set a target through ShowProgress, and Update moves the bar towards it frame by
 * frame. ReadKeptTables calls InitializeDefaultImages after the kept settings, files and sprites
 * were read, because the images are looked up in them. ShowSplash and ShowHints are coroutines
 * that run beside the downloads, so they must yield and never block.
 */
using System.Collections;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Visuals.Ship;

namespace Orvane.Game.Startup;

/// <summary>What the player sees meanwhile.</summary>
public sealed partial class DownloadSceneController
{
    /// <summary>
    /// DownloadTranslations passes this to ShowHints as the time each hint stays.
    /// </summary>
    private const int HintSeconds = 30;

    /// <summary>The bar never jumps, and never runs ahead.</summary>
    private const float BarSpeed = 2.5f;

    /// <summary>
    /// Nothing in this class assigns the public fields from here to engineFlame; null! only quiets
    /// the compiler. They must be set before the methods here run.
    /// </summary>
    public Canvas uiCanvas = null!;
    public Text versionText = null!, hintText = null!, debugText = null!, translationText = null!, serverText = null!;
    public Image titleImage = null!, subtitleImage = null!, shipImage = null!, leftCrewImage = null!, rightCrewImage = null!,
        barImage = null!, regionalSplashImage = null!;
    public SceneObject loadingPanel = null!, loadingBar = null!, loadingGroup = null!, loadingForeground = null!, splashBackground = null!;
    public SceneObject regionalSplash = null!, newVersionButton = null!, accountButton = null!, ageAppropriateButton = null!;
    public SceneObject announcementButton = null!, licenceText = null!;

    public Template engineFlame = null!;

    /// <summary>The length of the opening, in seconds.</summary>
    public float animTime = 1.5f;

    /// <summary>
    /// Kept by ShowAuthenticationButton so that a click can bring the panel back. It may be null or
    /// already gone, which is why the click asks Exists first.
    /// </summary>
    private SceneObject? authenticationPanel;
    /// <summary>
    /// Where the bar should get to, from 0 to 1. The bar itself lags behind in Update.
    /// </summary>
    private float shownShare;

    private DateTime LocalTime => GameRun.Current.Time.GetLocalNow().DateTime;

    /// <summary>
    /// With a RealDelta of 0.02 the bar grows by 2.5 * 0.02 = 0.05, and Math.Min stops it at the
    /// target. A target lower than the bar leaves it where it is, so it never runs back.
    /// </summary>
    protected override void Update()
    {
        if (barImage.FillAmount < shownShare)
            barImage.FillAmount = Math.Min(shownShare, barImage.FillAmount + BarSpeed * Stage.Clock.RealDelta);
    }

    private void PrepareScreen()
    {
        licenceText.Active = Edition.Current.HasChannel && !IsReturning;
        ageAppropriateButton.Active = Edition.Current.HasChannel;
        Run(SharedManager.Instance.FadePanelRoutine(loadingPanel, 1, animTime / 2, zeroAlpha: true));
        versionText.Value = $"{"versionSymbol".Translate()}{BuildInfo.Version}.{BuildInfo.BUILD_NUMBER}";
    }

    /// <summary>
    /// The fades are started with Run and not awaited, so the regional splash and the background
    /// fade out at the same time. That begins after 0.5 seconds, or after 0.5 + 4.5 = 5 where the
    /// regional splash is shown.
    /// </summary>
    private IEnumerator ShowSplash()
    {
        // The player sees the title alone for a moment.
        yield return Yielders.Get(0.5f);
        if (Edition.Current.HasChannel || UserManager.Instance.GetLanguage() == "ChineseSimplified")
        {
            const float FadeSeconds = 0.5f, ShownSeconds = 4.5f;
            if (IsReturning)
                regionalSplashImage.Sprite = Stage.Sprites.Find(Channel.GetRestartType() == RestartType.LevelUp
                    ? "story/street" : "story/lantern");
            // Reset only after the picture was chosen from it; the other way round a level-up
            // could not be told from another restart.
            Channel.SetRestartType(RestartType.Default);
            Run(SharedManager.Instance.FadePanelRoutine(regionalSplash, 1, FadeSeconds, zeroAlpha: true));
            yield return Yielders.Get(ShownSeconds);
            Run(SharedManager.Instance.FadePanelRoutine(regionalSplash, 0, 1));
        }
        Run(SharedManager.Instance.FadePanelRoutine(splashBackground, 0, 1));
        yield return null;
    }

    /// <summary>
    /// The server line shows on a public test even when debugging is off; elsewhere it follows the
    /// debug text.
    /// </summary>
    private void ShowServer()
    {
        bool isPublicTest = FeatureManager.IsPublicTest;
        debugText.Object.Active = OvsDebug.IsOn && !Edition.Current.HasChannel;
        serverText.Object.Active = isPublicTest || debugText.Object.Active;
        serverText.Value = isPublicTest ? "对外测试服".Translate() : $"Server: {Configuration.Instance.Server}";
        titleImage.Object.Active = !IsReturning;
    }

    /// <summary>
    /// Takes 0 to 100 and keeps a share: 45 becomes 0.45.
    /// </summary>
    private void ShowProgress(float percent) => shownShare = percent / 100;

    private void ShowStep(string step) => debugText.Value = $"Debug: Currently downloading {step}";

    /// <summary>Shows the images that the server wants, as far as they were there at the last start.</summary>
    private void InitializeDefaultImages()
    {
        // The regional edition keeps its own title.
        if (!Edition.Current.HasChannel && IsDrawnOrHere(Settings.LoadingTitleSprite, ignoresDate: true))
            titleImage.SetImageSprite(Settings.LoadingTitleSprite);
        else UpdateTitleImageByLanguage(LocalizationManager.Instance.CurrentServerLanguage);
        if (IsDrawnOrHere(Settings.LoadingSubtitleSprite, ignoresDate: true)) subtitleImage.SetImageSprite(Settings.LoadingSubtitleSprite);
        if (!IsReturning)
        {
            // A picture that isn't there is skipped, and the image keeps what it had. On a return
            // this whole block is left out.
            foreach ((Image image, SpriteDesign? sprite) in ((Image, SpriteDesign?)[])
                [(leftCrewImage, Settings.LeftLoadingSprite), (rightCrewImage, Settings.RightLoadingSprite),
                    (shipImage, Settings.LoadingShipSprite)])
                if (IsDrawnOrHere(sprite, ignoresDate: false)) image.SetImageSprite(sprite);
            ShowLoadingSceneObjects();
        }
    }

    /// <summary>
    /// No sprite gives false, and a drawn one needs no file. For others the file must exist; the
    /// title and subtitle pass ignoresDate as true, ship and crew as false.
    /// </summary>
    private static bool IsDrawnOrHere(SpriteDesign? sprite, bool ignoresDate) => sprite != null
        && (sprite.IsDrawn || FileManager.Instance.DoesFileExist(FileManager.Instance.GetFileById(sprite.ImageFileId), ignoresDate));

    /// <summary>A language without a title of its own gets the usual one.</summary>
    private void UpdateTitleImageByLanguage(string language) =>
        titleImage.SetImageSprite(SpriteManager.GetSpriteByKey($"ui/logo/{language}"));

    private void ShowLoadingSceneObjects()
    {
        EngineFlames.Light(shipImage, engineFlame);
        subtitleImage.Object.Active = loadingGroup.Active = loadingForeground.Active = true;
    }

    /// <summary>Shows a hint now and then, never the same one twice in a row.</summary>
    private IEnumerator ShowHints(float interval)
    {
        // Starting at -1, which no draw can give, lets any hint come first. A repeated draw goes
        // round again without waiting, and the index is stored in the same expression that shows
        // the hint.
        for (int last = -1; ;)
        {
            int next = Random.Shared.Next(hints.Length);
            if (next == last) continue;
            hintText.Value = hints[last = next].Translate(Settings.SupportEmail);
            yield return Yielders.Get(interval);
        }
    }
}
