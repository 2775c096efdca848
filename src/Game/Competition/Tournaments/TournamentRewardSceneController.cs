/*
 * Shows the important messages one at a time before the next scene is loaded. Start fetches the
 * files that the tournament results need, and only then does StartScene put up the first message.
 * CollectRewardsPressed settles the message on screen, and GoOn removes it and calls StartScene
 * again, until no message is left and Leave picks the scene to go to. The field current ties these
 * steps together: it is the message on screen, and delayed work compares itself with it before
 * touching the view.
 */
using System.Text.Json;
using Orvane.Game.Adventure.Story;
using Orvane.Game.Social;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Competition.Tournaments;

/// <summary>Before the player comes home: how a tournament has gone, that their fleet is in one, or that somebody calls for help.</summary>
public sealed class TournamentRewardSceneController : CanvasSceneController<TournamentRewardSceneController>, IKeyListener
{
    private const float SecondsToPrizes = 1.5f, SecondsBetweenPrizes = 0.2f, PopSeconds = 0.3f;

    public TournamentRewardItem[] rewardItems = [];

    private SceneObject rewardContainer = null!, qualifyContainer = null!, messageContainer = null!;
    private Text rewardTopPanelText = null!, rewardNoteText = null!, rewardBannerText = null!, qualifyBannerText = null!,
        messageText = null!, missionTitle = null!, missionDescription = null!, continueButtonText = null!;
    private Image background = null!, rewardBannerImage = null!, qualifyBannerImage = null!;
    private Button continueButton = null!;
    /// <summary>
    /// Null before the first message and once there are none left.
    /// </summary>
    private OvMessage? current;
    /// <summary>
    /// The last mission found in a message that was passed; Leave goes there instead of to the main
    /// scene.
    /// </summary>
    private ToldMission? visit;

    /// <summary>The button is called after the first message.</summary>
    private string? caption;

    private static MessageManager Messages => MessageManager.Instance;

    public override void HandleEscapeButtonPress() => AlertController.ShowQuitDialog();

    /// <summary>
    /// Both keys belong to the one pattern, so either of them still needs an uncovered scene and a
    /// button that takes the click.
    /// </summary>
    public bool OnKey(Key key) =>
        key is Key.Enter or Key.PadEnter && !AlertController.IsCovered(Object) && continueButton.TryClick();

    protected override void Start()
    {
        SoundManager.Instance.PlayMusic("CheerfulAmbient");
        // Notes would lie over what the month has brought.
        Messages.BlockInboxAlertMessages = true;
        SceneViewManager.Instance.SetRandomBackground(BackgroundType.Main, My.User.LastLoginDate.TimeOfDay.TotalSeconds);
        background.SetPicture(SceneViewManager.Instance.CurrentOvBackground?.BackgroundSprite);
        // A set, so that a file shared by several divisions or prizes is listed once.
        HashSet<int> files = [];
        IEnumerable<OvMessage> results = Messages.importantMessageDict.Values.Where(static message =>
            message.MessageType == MessageType.Tournament);
        foreach (OvMessage result in results)
        {
            AssetDownloadHelper.ExtractFileIds(files, DivisionOf(Read(result.Argument)));
            foreach (OvResourceGroup prize in OvResourceGroup.ParseRewardStrings(result.ActivityArgument))
                AssetDownloadHelper.ExtractFileIds(files, prize);
        }
        this.Fetch(files, () =>
        {
            // StartScene has to come first, since it sets current, from which Greet chooses the
            // sound.
            StartScene();
            Greet();
        });
    }

    /// <summary>Only the first message is heard.</summary>
    private void Greet() => SoundManager.Instance.PlaySound(current?.ActivityType switch
    {
        ActivityType.Reward => "Victory.ogg",
        ActivityType.AllianceQualified => "Qualify.ogg",
        _ => null,
    });

    /// <summary>A message that can't be read keeps nobody from home.</summary>
    private void StartScene()
    {
        current = Messages.NextImportantMessage;
        if (current is not { } message)
        {
            Leave();
            return;
        }
        // The views switch on only their own parts, so whatever the previous message showed has to
        // be hidden here.
        rewardContainer.Active = qualifyContainer.Active = messageContainer.Active = false;
        foreach (TournamentRewardItem item in rewardItems) item.Object.Active = false;
        // CollectRewardsPressed switched the button off for the previous message.
        continueButton.Interactable = true;
        caption ??= (message.ActivityType == ActivityType.Reward ? "Collect" : "Continue").Translate();
        continueButtonText.Value = caption;
        if (message.MessageType == MessageType.Tournament) ShowTournament(message);
        else ShowMessageView(message);
    }

    private void ShowTournament(OvMessage message)
    {
        Dictionary<string, string> argument = Read(message.Argument);
        DivisionDesign? division = DivisionOf(argument);
        if (message.ActivityType == ActivityType.AllianceQualified)
        {
            qualifyContainer.Active = true;
            qualifyBannerImage.SetPicture(SpriteManager.Instance.GetSpriteById(division?.LogoSpriteId ?? 0));
            qualifyBannerText.Value = message.MessageString;
            return;
        }
        rewardContainer.Active = true;
        int rank = ReadNumber(argument, "rank");
        // Ids of 0 are dropped, so the array holds only banners that can be looked up, best rank
        // first.
        int[] banners = [.. (division?.BannerSpriteIds ?? "").Split(',').Select(static id => id.ToNumber()).Where(static id => id != 0)];
        bool isAlone = division?.DivisionType == DivisionType.Individual;
        // Rank 1 takes the first banner, and ranks past the end share the last. With 3 banners,
        // rank 2 gets index 1 and rank 7 is clamped to index 2; a missing rank of 0 is clamped to
        // index 0.
        rewardBannerImage.SetPicture(banners.Length == 0
            ? null : SpriteManager.Instance.GetSpriteById(banners[Math.Clamp(rank - 1, 0, banners.Length - 1)]));
        // The number is written only from the last banner on, as that one serves several ranks.
        // With 3 banners, ranks 1 and 2 show no number, while ranks 3 and 7 show "#3" and "#7".
        rewardBannerText.Value = isAlone || rank < 1 || rank < banners.Length ? "" : $"#{rank}";
        // When isAlone is true the division can't be null, as it was compared through its type.
        // The message's own text then moves down to the note.
        rewardTopPanelText.Value = isAlone ? "Ranked #{0} in {1}".Translate(rank, division!.DivisionName) : message.MessageString;
        rewardNoteText.Value = isAlone ? message.MessageString : "";
        Object.After(SecondsToPrizes, () =>
        {
            // Whoever is quick sees the next result by now.
            if (current == message) ShowRewards([.. OvResourceGroup.ParseRewardStrings(message.ActivityArgument)]);
        });
    }

    private void ShowRewards(OvResourceGroup[] prizes)
    {
        // The shorter of the two arrays sets the end, so prizes without a slot aren't shown.
        for (int i = 0; i < rewardItems.Length && i < prizes.Length; i++)
        {
            TournamentRewardItem item = rewardItems[i];
            item.Object.Active = true;
            item.SetReward(prizes[i].GetSpriteForReward(), prizes[i].quantity.ToWholeString());
            // Shrunk at once and not only by the tween, because later items wait for their turn
            // and would stand there in full size until then. The third item, with i = 2, starts
            // after 0.4 seconds.
            item.Object.Box.Scale = new(0.01f);
            Stage.Tweens.Value(item.Object, 0.01f, 1f, PopSeconds, scale => item.Object.Box.Scale = new(scale))
                .After(i * SecondsBetweenPrizes);
        }
    }

    private void ShowMessageView(OvMessage message)
    {
        messageContainer.Active = true;
        messageText.Value = message.MessageString;
        // StartScene has set caption before it calls this, so it isn't null here.
        continueButtonText.Value = caption!.ToUpperInvariant();
        // A message without a mission gives null, and the title and description are then hidden.
        MissionDesign? design = ToldMission.Of(message)?.Design;
        missionTitle.Object.Active = missionDescription.Object.Active = design != null;
        missionTitle.Value = design?.MissionTitle ?? "";
        missionDescription.Value = design?.MissionDescription ?? "";
    }

    private void CollectRewardsPressed()
    {
        if (current is not { } message) return;
        // Stays off until StartScene shows the next message, so the same message can't be sent
        // twice by clicking again while the answer is awaited.
        continueButton.Interactable = false;
        // Only tournament messages are reported through MessageManager. Others are passed at once.
        if (message.MessageType != MessageType.Tournament) GoOn(message);
        else Messages.ActionMessage(message.MessageId, this.WaitForAnswer(ended =>
        {
            // A failure is shown, but GoOn follows either way, so a failed collection doesn't hold
            // the player in this scene.
            AlertController.ShowFailure(ended);
            GoOn(message);
        }));
    }

    private void GoOn(OvMessage message)
    {
        // A message without a mission keeps the earlier one, so a call for help isn't forgotten
        // when other messages follow it.
        visit = ToldMission.Of(message) ?? visit;
        // Has to happen before StartScene, which asks for the next important message and shouldn't
        // be given this one again.
        Messages.importantMessageDict.Remove(message.MessageId);
        Messages.inboxMessageDict.Remove(message.MessageId);
        StartScene();
    }

    private void Leave()
    {
        // The mission's files are fetched before its scene is entered.
        if (visit is { } call) this.Fetch(AssetDownloadHelper.FilesOf(call.Design), () => StorySceneController.Enter(call));
        else LoadNextScene(nameof(GameSceneName.MainScene), "");
    }

    /// <summary>
    /// Null when no division has the id, which ShowTournament allows for with its fallbacks.
    /// </summary>
    private static DivisionDesign? DivisionOf(Dictionary<string, string> argument) =>
        TournamentManager.Instance.divisionDesignDict.GetValueOrDefault(ReadNumber(argument, "divisionDesignId"));

    private static int ReadNumber(Dictionary<string, string> argument, string name) => argument.GetValueOrDefault(name).ToNumber();

    /// <summary>
    /// Gives an empty dictionary for the JSON text null as well as for text that can't be parsed.
    /// The values must be JSON strings: {"rank":"3"} is read, while {"rank":3} throws a
    /// JsonException and loses the other entries too.
    /// </summary>
    private static Dictionary<string, string> Read(string argument)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(argument) ?? [];
        }
        catch (JsonException error)
        {
            GameRun.Current.Log.Warning($"A tournament's result can't be read: {error.Message}");
            return [];
        }
    }
}
