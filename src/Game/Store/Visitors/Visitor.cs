using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Store.Visitors;

/// <summary>
/// Somebody who comes out of a jump, flies slowly past the player's ship and leaves on the other side. An arrow leads to them while they
/// are out of sight.
/// </summary>
public abstract class Visitor : Component
{
    /// <summary>The visitor appears so many times half the width of the view before its middle.</summary>
    private const float FarAway = 5;

    private const float WarpSpeed = 1000;

    /// <summary>Whoever still learns the game on a small ship is left alone.</summary>
    private const int LastTutorialStatus = (int)TutorialStep.TapOption, ShipLevelForAll = 3;

    private Vector2 reach;
    private bool warping, wasInHurry;

    public Template indicatorTemplate = null!;

    /// <summary>What the arrow shows, and what it says until the player has followed it.</summary>
    public string indicatorSprite = "", hint = "";

    /// <summary>Art pixels of the player's ship for one of the visitor's: drawings that are seen from nearby, too, are finer.</summary>
    public float scale = 1;

    protected DropshipIndicator? Indicator { get; private set; }

    protected static MainSceneController Home => MainSceneController.Instance!;

    /// <summary>1 to the right, -1 to the left.</summary>
    protected abstract int Heading { get; }

    protected abstract float shipSpeed { get; }

    /// <summary>1 above the ship, -1 below it.</summary>
    protected abstract int Side { get; }

    /// <summary>The visitor is being looked at, and doesn't fly on meanwhile.</summary>
    protected virtual bool IsWaiting => false;

    /// <summary>Leaves as quickly as it came.</summary>
    protected virtual bool IsInHurry => false;

    protected virtual bool MayCome =>
        My.User.TutorialStatus > LastTutorialStatus || My.ShipLevel >= ShipLevelForAll;

    private static Box Ship => Home.playerShipEntity!.Object!.Box;

    /// <summary>The player has touched the visitor, or its arrow.</summary>
    public abstract void Visit();

    /// <summary>The visitor has passed, or was sent away.</summary>
    protected virtual void Leave() => Object.Destroy();

    protected override void Start()
    {
        if (!MayCome)
        {
            Object.Active = false;
            return;
        }
        Indicator = indicatorTemplate.Create<DropshipIndicator>(Home.uiManager.uiLayer);
        Indicator.Object.SendToBack();
        Indicator.Lead(Object, indicatorSprite, hint.Translate(), Visit);
        Appear();
    }

    protected override void OnDestroy() => Indicator?.Object.Destroy();

    /// <summary>The visitor comes out of a jump, far in front of the player's ship.</summary>
    protected void Appear()
    {
        Box.Scale = new(Home.SizeOnShip(scale));
        Vector2 own = Box.Size * Box.Scale;
        Vector2 ship = Home.playerShipEntity!.Figure!.shipExterior!.Box.Size;
        reach = ship / 2 + own;
        Box.WorldPosition = new(Home.focusCamera.Box.WorldPosition.X - Heading * FarAway * HalfView,
            Ship.WorldPosition.Y + Side * (ship.Y / 2 + 1.5f * own.Y));
        warping = true;
        SoundManager.Instance.PlaySoundAt("warp_transition.ogg", Box.WorldPosition);
    }

    protected override void Update()
    {
        Object.Alpha = IsWaiting ? 0 : 1;
        Object.AcceptsPointer = !IsWaiting && MainSceneUIManager.Instance is { mouseAttached: false };
        if (IsWaiting || !Indicator.Exists()) return;
        const float BeyondView = 1.25f;
        Vector2 place = Box.WorldPosition;
        if (IsInHurry && !wasInHurry) SoundManager.Instance.PlaySoundAt("warp_transition.ogg", place);
        wasInHurry = IsInHurry;
        float past = (place.X - Ship.WorldPosition.X) * Heading;
        float seen = (place.X - Home.focusCamera.Box.WorldPosition.X) * Heading;
        warping &= past < -reach.X;
        Box.WorldPosition = place with { X = place.X + Heading * (warping || IsInHurry ? WarpSpeed : shipSpeed) * Stage.Clock.Delta };
        if (past > reach.X && seen > BeyondView * HalfView) Leave();
    }

    private float HalfView => SharedManager.Instance.GetCameraConvertedPosX(Home.focusCamera, 100, Object);
}
