using Orvane.Game.Competition.Tasks;
using Orvane.Game.Net.Transport;

namespace Orvane.Game.Store.Visitors;

/// <summary>Lets a ridudiv drift past the player's ship every few minutes, so many a day.</summary>
public sealed class RidudivShooter : Component
{
    private const float Interval = 180;

    private static readonly PerRun<bool> collected = new();

    private Template shootingObjectTemplate = null!;
    private SceneObject? currentFloatingRidudiv;
    private float timer;

    /// <summary>The player knows by now what drifts there: until then the first one comes sooner.</summary>
    public static bool firstCollected { get => collected.Value; set => collected.Value = value; }

    /// <summary>After the day's last one, more of them only come while all players collect them together.</summary>
    public static bool HasMore
    {
        get
        {
            int received = My.User.FreeRidudivReceivedToday;
            if (received < SettingsManager.Instance.settings.ProBonoLimit) return true;
            return received == Configuration.FREE_RIDUDIV_LIMIT
                && TaskManager.Instance.GetCurrentGlobalTask() is { TaskDesign.ObjectiveType: ObjectiveType.Doves };
        }
    }

    public void ShootRiduDiv()
    {
        if (!currentFloatingRidudiv.Exists() && HasMore) currentFloatingRidudiv = shootingObjectTemplate.Create(Object.Parent!);
    }

    protected override void Awake() => timer = firstCollected ? Interval : Interval / 3;

    protected override void Update()
    {
        timer -= Stage.Clock.Delta;
        if (timer > 0) return;
        timer = Interval;
        ShootRiduDiv();
    }
}
