/*
 * Gives the gallery its samples of alerts, waits, curtains, battle screens and notifications. Most
 * entries are a single call to AlertController with made-up content. Toasts take the way through
 * ShowToast, which creates, fills and announces them, and the two battle screens share ShowVersus.
 * No entry depends on another having been pressed before.
 */
using Orvane.Game.Battle.Scene;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Social.Chat.Inbox;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Gallery;

public sealed partial class EngineGallery
{
    /// <summary>
    /// Some samples are there to strain the layout: "Long message" joins fourteen copies of a
    /// sentence with spaces, and "Many options" makes twelve buttons, Deck 1 to Deck 12. The busy
    /// sign and the curtains are only ever switched on here; no entry passes false to end them.
    /// Static lambdas can't reach the gallery itself, so "Regional", which needs Create, is not
    /// static.
    /// </summary>
    private (string Name, Action Show)[] Popups() =>
    [
        ("Message", static () =>
            AlertController.ShowAlert("Refit done", "The Heron has a fourth deck now. The fitters say it was there all along.")),
        ("Long message", static () => AlertController.ShowAlert("News from the yard", string.Join(' ', Enumerable.Repeat(
            "The crane is back. It does not say where it was, and nobody has asked, because the paint is still wet.", 14)))),
        ("Full message", static () => AlertController.ShowAlert(new("Moving the pilot",
            "Una Wick sits here already. She can keep her mug.", Sprite: SpriteManager.GetSpriteByKey("iconCash"),
            CheckBoxAction: static _ => { }, CheckBoxMessage: "Do not ask again", Delay: 9, UrlString: "How seats work",
            UrlLink: "https://orvane.example/seats"))),
        ("Failure", static () =>
            AlertController.ShowAlert("Oops", "The server did not answer. Check your connection and try again.", isError: true)),
        ("Regional", () => Create<ChinaAlertPanel>("ChinaAlertPanel").ShowAlertPanel("Mailbox",
            "Three prizes wait for you. The fourth has left by itself.", checkBoxMessage: "Not today", newCheckBoxAction: static _ => { })),
        ("Rewards", static () => AlertController.ShowRewardsAlert("A parcel", "It was for you. The others were for you too.",
            [.. OvResourceGroup.ParseRewardStrings("ridudiv:25|mineral:1400|gas:900")])),
        ("Wait", static () => AlertController.ShowWaitPanel("Please wait...")),
        ("Over a wait", static () =>
        {
            // The wait panel is opened first and left open, so that the error has to show while a
            // wait is still up.
            AlertController.ShowWaitPanel("Please wait...");
            AlertController.ShowAlert("Oops", "Somebody else bought it. They say thank you.", isError: true);
        }),
        ("Connection lost", static () => AlertController.ShowDisconnectPanel(messageText: "The server has not been heard of for a while.")),
        ("Missing", static () => AlertController.ShowMissingResourceOptionPanel("Not enough minerals", new(CurrencyType.Mineral, 1200),
            new(CurrencyType.Ridudiv, 33), null)),
        ("Many options", static () => AlertController.ShowOptionPanel("Which deck?", "The lift has opinions, too.",
            [.. Enumerable.Range(1, 12).Select(static deck => new AlertOptionButton($"Deck {deck}", null))])),
        ("Quit", static () => AlertController.ShowQuitDialog()),
        ("Busy", static () => AlertController.ToggleStaticLoadingIndicator(shouldShow: true, "Joining...")),
        ("Curtain", static () => AlertController.ToggleTransitionScreen(true, "On the way to Thin Ice", "Hold on to your tea.")),
        ("Half curtain",
            static () => AlertController.ToggleTransitionScreenHalfFade(true, "", "Processing Last Incomplete Battle. Please wait...")),
        ("Versus", static () => ShowVersus(BattleType.PVP)),
        ("League versus", static () => ShowVersus(BattleType.NewLeague)),
        ("Alarm", static () =>
        {
            // This may be the first entry pressed, so it doesn't count on another one having set
            // up the canvas before the alarm is shown.
            AlertController.SetupAlertCanvas();
            AlertController.ShowTemporaryAlarm();
        }),
        ("Task", static () => ShowToast<TaskProgressNotification>("TaskProgressNotification", AlertType.Task, static toast =>
        {
            // A static lambda has no access to the gallery's own Stage, hence the way through the
            // current run.
            toast.icon.SetImageSprite(GameRun.Current.Stage.Sprites.Find("item/weapon/wrench/32"), nativeSize: false);
            toast.descriptionText.Value = "Win 5 battles against captains. Somewhere a window lights up for each of them.";
            toast.progressText.Value = "3/5";
            // Set by hand to match the text above: 3 of 5 is 0.6. Nothing derives one from the
            // other, so change both together.
            toast.progressBar.FillAmount = 0.6f;
        })),
        ("Mail", static () => ShowToast<InboxChatCell>("ChatMenuInboxChatCellNotificationVariant", AlertType.Inbox, static toast =>
            toast.Show(new()
            {
                MessageType = MessageType.System,
                UserName = "Kettle Nine",
                MessageString = "The parcel that ticks has stopped. Is that good? Please write back before tea.",
            }, null))),
    ];

    /// <summary>
    /// Takes a toast through its three steps; fill gets the component of type T that sits on the
    /// toast's own object.
    /// </summary>
    private static void ShowToast<T>(string template, AlertType type, Action<T> fill) where T : Component
    {
        // The template must carry a T on its top object. The "!" below only silences the compiler,
        // it checks nothing.
        AlertNotification toast = AlertController.CreateNotification(template, type);
        fill(toast.sceneObject.Get<T>()!);
        // Announced last, so that the content is in place before the toast is handed over to be
        // shown.
        AlertController.Announce(toast);
    }

    /// <summary>
    /// Both sides get the same ship under different names, so one saved ship is enough, and the two
    /// entries differ only in the battle type.
    /// </summary>
    private static void ShowVersus(BattleType type)
    {
        // Without a player ship an empty text is passed on instead of null.
        string own = Lookups.Current.PlayerShip?.Serialize() ?? "";
        AlertController.ToggleVSTransitionScreen(true, new()
        {
            BattleType = type,
            AttackingShipName = "Heron",
            AttackingShipXml = own,
            DefendingShipName = "Last Word",
            DefendingShipXml = own,
        });
    }
}
