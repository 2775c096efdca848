using Orvane.Game.Home.Menus.Repairs;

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
        assetDownloadPanel = new("AssetDownloadPanel") { IsEnforced = true },
        aaDownloadPanel = new("AADownloadPanel"),
        loginPanel = new("LoginPanel") { AppearsAtOnce = true },
        consentDialogPanel = new("ConsentDialogPanel"),
        shipRepairsPanel = new("ShipRepairsPanel") { Leave = static () => Find<ShipRepairsPanel>(shipRepairsPanel!)?.CloseButtonClicked() },
        aiItemPanel = new("AIItemPanel") { Leave = HideAIItemPanel },
        featureLockedPanel = new("FeatureLockedPanel") { AppearsAtOnce = true, LeaveUnasked = HideFeatureLockPanel },
        chinaBroadcastMainPanel = new("ChinaBroadcastMainPanel") { AppearsAtOnce = true };

    /// <summary>The first that is open is the first that a key closes.</summary>
    private static readonly Popup[] popups =
    [
        alertPanel, optionPanel, aiItemPanel, waitPanel, disconnectPanel, assetDownloadPanel, aaDownloadPanel, rewardsAlertPanel, loginPanel,
        consentDialogPanel, shipRepairsPanel, featureLockedPanel, chinaBroadcastMainPanel,
    ];

    private static readonly PerRun<bool> isGreyAlone = new();

    /// <summary>Makes the popup if need be and puts it above all others; its component then hears what to show.</summary>
    private static T? Host<T>(Popup popup, bool dimsScreen = true) where T : class
    {
        SetupAlertCanvas();
        SceneObject? item = popup.On(Canvas.Object, dimsScreen);
        item?.BringToFront();
        return item?.Get<T>();
    }

    private static T? Find<T>(Popup popup) where T : class => popup.Item.Exists() ? popup.Item.Get<T>() : null;

    /// <summary>The grey lies just beneath the topmost popup that wants it. Called with every frame, so no way of closing can forget it.</summary>
    internal static void RefreshBackdrop()
    {
        SceneObject? top = FocusedAlert?.Object;
        foreach (Popup popup in popups)
            if (popup.DimsScreen && popup.IsOpen && (top == null || popup.Item!.Index > top.Index)) top = popup.Item;
        if (top != null) Canvas.PutScreenBlockerBelow(top);
        if (top != null || isGreyAlone.Value) Canvas.ShowScreenBlocker();
        else Canvas.HideScreenBlocker();
    }
}
