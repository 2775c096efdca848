using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Store.Visitors;

/// <summary>A ridudiv that somebody has lost. Whoever touches it may keep it.</summary>
public sealed class FloatingRidudiv : Component
{
    private const float Speed = 50, FadeSeconds = 0.5f;

    private Image picture = null!;

    private float lifeTimer = 300;
    private bool isTaken;

    private static MainSceneController Home => MainSceneController.Instance!;

    public void FloatingRidudivClicked()
    {
        if (isTaken) return;
        isTaken = true;
        SoundManager.Instance.PlaySound("ridudiv.ogg");
        RewardManager.Instance.AddRiduDiv(1, AlertController.ShowFailure);
        Home.uiManager.animatingResources++;
        Flights.Instance!.FlyToDisplay(Object, Home.uiManager.resourcePanel.ridudivIcon, 0.3f, Ease.BackIn, Ease.In)
            .Then(RidudivCollectionComplete);
    }

    protected override void Start()
    {
        // Never so high that it passes behind the bar with the player's resources.
        const float BeyondView = 125, Highest = 70;
        SharedManager shared = SharedManager.Instance;
        if (My.User.FreeRidudivReceivedToday >= Configuration.FREE_RIDUDIV_LIMIT)
            picture.SetImageSprite(SpriteManager.GetSpriteByKey("Tour_Point_Icon"));
        Box.WorldPosition = Home.focusCamera.Box.WorldPosition
            + new Vector2(shared.GetCameraConvertedPosX(Home.focusCamera, BeyondView, Object),
                shared.GetCameraConvertedPosY(Home.focusCamera, float.Lerp(-Highest, Highest, Random.Shared.NextSingle()), Object));
    }

    /// <summary>From afar, the ridudiv isn't smaller than usual.</summary>
    protected override void Update()
    {
        if (isTaken) return;
        Box.Scale = new(Math.Max(1, Home.currentScale / Home.zoomDefault));
        Box.Position += new Vector2(-Speed * Stage.Clock.Delta, 0);
        lifeTimer -= Stage.Clock.Delta;
        if (lifeTimer > 0 && RidudivShooter.HasMore) return;
        isTaken = true;
        Object.Fade(0, FadeSeconds).Then(Object.Destroy);
    }

    private void RidudivCollectionComplete()
    {
        RidudivShooter.firstCollected = true;
        Home.uiManager.animatingResources--;
        Flights.Greet(Home.uiManager.resourcePanel.ridudivIcon);
        Object.Destroy();
    }
}
