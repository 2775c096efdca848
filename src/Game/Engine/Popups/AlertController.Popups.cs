namespace Orvane.Game.Engine.Popups;

/// <summary>Which popups there are, and what they have in common.</summary>
public static partial class AlertController
{
    private static readonly Popup
        alertPanel = new("AlertPanel") { Leave = LeaveAlert },
        rewardsAlertPanel = new("RewardsAlertPanel"),
        optionPanel = new("OptionPanel") { Leave = HideOptionPanel },
        waitPanel = new("WaitPanel") { IsEnforced = true },
        disconnectPanel = new("DisconnectionPanel")
        {
            IsEnforced = true,
            AppearsAtOnce = true,
            Seen = static item => item.Get<DisconnectionPanel>()!.panel,
        },
        featureLockedPanel = new("FeatureLockedPanel")
        {
            AppearsAtOnce = true,
            LeaveUnasked = static () => Find<FeatureLockedPanel>(featureLockedPanel!)?.ExternalClicked(),
        };

    /// <summary>Popups of other subjects are added with their first use. A key closes the first one that is open.</summary>
    private static readonly PerRun<List<Popup>> popups = new(static () =>
        [alertPanel, optionPanel, waitPanel, disconnectPanel, rewardsAlertPanel, featureLockedPanel]);

    private static readonly PerRun<bool> isGreyAlone = new();

    /// <summary>Makes the popup if need be and puts it above all others; its component then hears what to show.</summary>
    internal static T Host<T>(Popup popup, bool dimsScreen = true) where T : class
    {
        SetupAlertCanvas();
        SceneObject item = Place(popup, dimsScreen);
        item.BringToFront();
        return item.Get<T>()!;
    }

    /// <summary>Shows a popup that comes by itself: it neither closes the browser nor covers what the player reads.</summary>
    internal static T HostQuietly<T>(Popup popup) where T : class => Place(popup, dimsScreen: false).Get<T>()!;

    /// <summary>Nobody could answer them any more.</summary>
    internal static void DropShipPopups()
    {
        foreach (Popup popup in popups.Value)
            if (popup is { IsAboutShip: true, Item: var item } && item.Exists()) item.Destroy();
    }

    internal static T? Find<T>(Popup popup) where T : class => popup.Item.Exists() ? popup.Item.Get<T>() : null;

    /// <summary>
    /// The gray lies just beneath the topmost popup that wants it. Called with every frame, so no way of closing can forget it.
    /// </summary>
    internal static void RefreshBackdrop()
    {
        SceneObject? top = FocusedAlert?.Object;
        foreach (Popup popup in popups.Value)
            if (popup.DimsScreen && popup.IsOpen && (top == null || popup.Item!.Index > top.Index)) top = popup.Item;
        if (top != null) Canvas.PutScreenBlockerBelow(top);
        if (top != null || isGreyAlone.Value) Canvas.ShowScreenBlocker(isSeen: top is not { Alpha: 0 });
        else Canvas.HideScreenBlocker();
    }

    private static SceneObject Place(Popup popup, bool dimsScreen)
    {
        if (!popups.Value.Contains(popup)) popups.Value.Add(popup);
        return popup.On(Canvas.Object, dimsScreen);
    }
}
