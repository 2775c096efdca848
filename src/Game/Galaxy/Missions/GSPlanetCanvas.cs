using Orvane.Game.Adventure;
using Orvane.Game.Galaxy.Effects;

namespace Orvane.Game.Galaxy.Missions;

/// <summary>A planet around a chosen star, with the mission that waits there.</summary>
public sealed class GSPlanetCanvas : Component
{
    private const float StartSpeed = 15, UsualSpeed = 0.1f, LockInterval = 0.5f;

    public Image planet = null!;
    public SceneObject BackgroundLock = null!;
    public Text textLock = null!;
    public GSMissionLayerCanvas MissionPanelComp = null!;

    private bool isUnlocked;

    public MissionDesign? Mission { get; private set; }

    /// <summary>The planet flies in and slows down; then its mission can be read.</summary>
    public void StartWithMissionDesign(MissionDesign missionDesign, bool alignRight)
    {
        Stage.Tweens.StopAll(Object);
        Mission = missionDesign;
        planet.SetPicture(missionDesign.Metadata?.PlanetSprite
            ?? GalaxyManager.Instance.GetStarSystemDesignById(missionDesign.StarSystemId)?.IconSprite
            ?? SpriteManager.GetSpriteByKey("StarSystemsIcon_Proxima01"));
        MissionPanelComp.Object.Active = false;
        // Nobody can land on it yet, but a lock would say that it is closed.
        SetState(false);
        BackgroundLock.Active = false;
        GSPlanetRotate orbit = Object.Get<GSPlanetRotate>()!;
        planet.Box.Scale = default;
        Stage.Tweens.Value(Object, StartSpeed, UsualSpeed, 1.3f, speed => orbit.speed = speed).With(Ease.InOut)
            .Then(() => MissionPanelComp.Object.Active = true);
        planet.Object.Grow(1, 1).Then(() =>
        {
            SetState(!missionDesign.IsLocked);
            MissionPanelComp.StartWith(missionDesign, alignRight);
        });
    }

    public void OnPlanetClicked()
    {
        if (isUnlocked) MissionPanelComp.Toggle();
    }

    /// <summary>Explorers can open a mission while the player looks at it. One that still flies in is neither open nor locked.</summary>
    protected override void Start() => Follow(() => (Mission, HasArrived: MissionPanelComp.Object.Active,
        MissionManager.Instance.StateAt(Mission?.StarSystemId ?? 0)), now =>
    {
        if (now is not { Mission: { } mission, HasArrived: true }) return;
        SetState(!mission.IsLocked);
        MissionPanelComp.OnExplorationUpdated();
    }, LockInterval);

    private void SetState(bool unlocked)
    {
        isUnlocked = unlocked;
        BackgroundLock.Active = !unlocked;
        if (!unlocked) textLock.Value = "Locked".Translate();
    }
}
