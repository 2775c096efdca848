using Orvane.Game.Galaxy.Map;

namespace Orvane.Game.Galaxy.Panels;

/// <summary>Something that stands at the chosen star, how far it is, and what can be done about it.</summary>
public sealed class GalaxyMapInfoMarkerPanel : Component
{
    /// <summary>So long a new button, or one that was pressed, does nothing.</summary>
    private const double Guard = 1;

    public Image markerIcon = null!, progressBar = null!;
    public Text markerNameText = null!, markerProgressText = null!, markerButtonText = null!;
    public Button markerButton = null!;

    private OvSystemMarker systemMarker = null!;
    private Action? markerButtonAction;
    private double lastClickedDate;
    private bool isUnderWay;

    private bool MayPress => !isUnderWay && (systemMarker.IsGalaxyShipMarker || systemMarker.IsAtPlayer());

    /// <summary>Without a text there is no button.</summary>
    public void InitializeMarkerPanel(OvSystemMarker marker, string buttonText, Action? buttonAction)
    {
        // Rows are filled anew by the minute. What was pressed or can be pressed stays so.
        if (systemMarker?.StarSystemMarkerId != marker.StarSystemMarkerId || markerButtonText.Value != buttonText)
        {
            lastClickedDate = Stage.Clock.RealNow;
            isUnderWay = false;
        }
        systemMarker = marker;
        markerButtonAction = buttonAction;
        markerButton.Object.Active = !string.IsNullOrWhiteSpace(buttonText);
        markerButtonText.Value = buttonText;
        markerProgressText.Value = "";
        progressBar.FillAmount = 0;
        UpdateMarkerPanelDisplay();
    }

    private void UpdateMarkerPanelDisplay()
    {
        markerIcon.SetPicture(systemMarker.IsCompleted ? SpriteManager.GetSpriteByKey("NPCShipRewardBox") : systemMarker.IconSprite);
        markerNameText.Value = systemMarker.Title;
        UpdateProgressUI();
    }

    public void UpdateProgressUI()
    {
        double left = systemMarker.CompletionTimeRemaining;
        if (left < 0)
        {
            progressBar.FillAmount = 1;
            string state = (!systemMarker.IsGalaxyShipMarker ? "Completed" : systemMarker.IsCompleted ? "Defeated"
                : systemMarker is { NextStarSystemTravelTimeRemaining: > 0, IsWaitingForTravelCooldown: false } ? "Travelling" : "Idle")
                .Translate();
            // What waits there doesn't wait for ever, and the way may be long. There is no room for the sign that it is a little more.
            if (systemMarker is { IsCompleted: true, IsCollected: false, ExpiryTimeRemaining: > 0 and var rest })
                state = $"{state}. {"{0} left".Translate(
                    SharedManager.Instance.ConvertTimeToString((int)rest, TimeFormat.Single).TrimEnd('+'))}";
            markerProgressText.Value = state;
            return;
        }
        if (systemMarker.IsCollected || systemMarker.IsExpired) return;
        int total = (int)(systemMarker.CompletionDate - systemMarker.NextStarSystemArrivalDate).TotalSeconds;
        int passed = (int)-systemMarker.NextStarSystemTravelTimeRemaining;
        progressBar.FillAmount = Ratio.Of(passed, total);
        long done = total == 0 ? 0 : passed * 100L / total;
        markerProgressText.Value = $"{SharedManager.Instance.ConvertTimeToString((int)left)} ({done.Percent()})";
    }

    public void MarkerButtonClicked()
    {
        if (Stage.Clock.RealNow - lastClickedDate <= Guard) return;
        lastClickedDate = Stage.Clock.RealNow;
        isUnderWay = true;
        markerButtonAction?.Invoke();
    }

    public void ReenableButton() => isUnderWay = false;

    /// <summary>The times shown have whole seconds. Whoever arrives while they look can take what waits there.</summary>
    protected override void Start()
    {
        Follow(static () => My.Now.Second, _ => UpdateProgressUI());
        Follow(() => MayPress, mayPress => markerButton.Interactable = mayPress);
    }
}
