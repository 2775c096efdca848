using Orvane.Game.Visuals.Background;

namespace Orvane.Game.Home.Scene;

/// <summary>What lies behind the ship: a view of space and something large that the ship is in orbit of.</summary>
public partial class MainSceneController
{
    private const float WarpSpeed = 300, FarthestCamera = -MaxFocusCameraZoomDistance;

    public Camera backgroundCamera = null!;
    public Canvas backgroundCanvas = null!, orbitCanvas = null!;

    /// <summary>Each picture below it shows the view of space.</summary>
    public SceneObject background = null!;

    /// <summary>The layers on which things drift by behind the ship: far, medium and close.</summary>
    public SceneObject[] backgroundLayers = [];

    public SceneObject orbitPanel = null!, orbitImage = null!;

    /// <summary>What rushes by during a jump.</summary>
    public SceneObject warpBackground = null!, warpEffect = null!;

    private static SceneViewManager Views => SceneViewManager.Instance;
    private static OrbitAnchorAlignment OrbitPlace => Views.CurrentOvBackground?.OrbitAnchorAlignment ?? OrbitAnchorAlignment.None;

    private void CreateBackground()
    {
        Views.SetRandomBackground(BackgroundType.Main, My.User.LastLoginDate.TimeOfDay.TotalSeconds);
        OvBackground? view = Views.CurrentOvBackground;
        foreach (SceneObject picture in background.Children) picture.SetPicture(view?.BackgroundSprite);
        background.Active = true;
        background.Box.Scale = Vector2.One;
        background.Box.Position = default;
        foreach (SpriteMaterialScroller stars in background.GetAllBelow<SpriteMaterialScroller>())
            stars.backgroundCamera = backgroundCamera.Object;
        if (Homecoming != Homecoming.AtRest) Object.After(WarpDelay, BeginWarp);
        if (view?.OrbitAnimation is not { } orbit) return;
        orbitImage.Active = true;
        AnimationManager.Instance.AddAnimationToObject(orbitImage, orbit, nativeSize: false).PlayAnimation(loop: true);
        orbitPanel.Box.Pivot = CornerOf(view.OrbitAnchorAlignment);
        orbitImage.Box.Pin(CornerOf(view.OrbitAnchorAlignment));
        orbitImage.Box.Offset = default;
    }

    private void BeginWarp()
    {
        SharedManager.Instance.DoFadePanel(warpBackground, 0.75f, FadeSeconds, zeroAlpha: true);
        SharedManager.Instance.DoFadeImage(warpEffect, 1, FadeSeconds, zeroAlpha: true);
        SetWarpAnimationSpeed(WarpSpeed);
    }

    /// <summary>1 is how the stars usually drift.</summary>
    private void SetWarpAnimationSpeed(float speed)
    {
        foreach (SceneObject sky in (ReadOnlySpan<SceneObject>)[background, warpBackground])
            foreach (SpriteMaterialScroller stars in sky.GetAllBelow<SpriteMaterialScroller>()) stars.haste = speed;
    }

    /// <summary>Coming nearer makes the planet a little larger. It fills the sky along the side where it stands.</summary>
    private void UpdateOrbit()
    {
        float scale = (1 - Ratio.Of(currentScale - zoomMin, zoomMax)) * (ORBIT_MAX_SCALE - ORBIT_MIN_SCALE) + ORBIT_MIN_SCALE;
        orbitImage.Box.Scale = new(scale);
        if (orbitImage.Get<Image>()?.Sprite is not { } sprite) return;
        Vector2 picture = sprite.Source.Size, room = orbitCanvas.Box.Size;
        bool fitsWidth = OrbitPlace switch
        {
            OrbitAnchorAlignment.Top or OrbitAnchorAlignment.Bottom => true,
            OrbitAnchorAlignment.Left or OrbitAnchorAlignment.Right => false,
            _ => picture.X <= picture.Y,
        };
        orbitImage.Box.Size = picture * (fitsWidth ? room.X / picture.X : room.Y / picture.Y);
    }

    /// <summary>The planet moves against the camera, never away from the edge where it stands.</summary>
    private void ShiftOrbit(Vector2 low, Vector2 high)
    {
        if (orbitImage.Get<Image>()?.Sprite == null) return;
        Vector2 way = new Vector2(0.02f, 0.05f) * orbitImage.Box.Size;
        Vector2 place = CornerOf(OrbitPlace);
        orbitPanel.Box.Offset = new(Shift(way.X, place.X, Ratio.Of(maxViewPortPos.X - low.X, high.X - low.X)),
            Shift(way.Y, place.Y, Ratio.Of(maxViewPortPos.Y - low.Y, high.Y - low.Y)));

        float Shift(float length, float corner, float share) => OrbitPlace switch
        {
            OrbitAnchorAlignment.None or OrbitAnchorAlignment.Center => length * (0.5f - share),
            _ when corner == 0.5f => length * (1 - 2 * share),
            _ => length * (corner - share),
        };
    }

    /// <summary>The stars lag behind the ship. Each axis follows for itself, and not at the end of the way.</summary>
    private void TryLockBackgroundCameraPosition(Vector2 target, Vector2 least, Vector2 most)
    {
        Vector2 seen = focusCamera.Box.WorldPosition, place = backgroundCamera.Box.Position;
        for (int axis = 1; axis >= 0; axis--)
            if ((int)seen[axis] != (int)maxViewPortPos[axis] && Math.Abs(Math.Max(target[axis], least[axis])) < most[axis])
                place[axis] = maxViewPortPos[axis];
        backgroundCamera.Box.Position = maxViewPortPos = place;
    }

    private static Vector2 CornerOf(OrbitAnchorAlignment place) => place switch
    {
        OrbitAnchorAlignment.Top => new(0.5f, 1),
        OrbitAnchorAlignment.Bottom => new(0.5f, 0),
        OrbitAnchorAlignment.Left => new(0, 0.5f),
        OrbitAnchorAlignment.Right => new(1, 0.5f),
        OrbitAnchorAlignment.TopLeft => new(0, 1),
        OrbitAnchorAlignment.TopRight => new(1, 1),
        OrbitAnchorAlignment.BottomLeft => new(0, 0),
        OrbitAnchorAlignment.BottomRight => new(1, 0),
        _ => new(0.5f),
    };

    /// <summary>How far the camera sees from afar: from the middle of a layer to its upper right corner.</summary>
    internal Vector2 EdgeOf(SceneObject layer) =>
        new(SharedManager.Instance.GetConvertedPosXFromCameraZ(focusCamera, 100, layer, FarthestCamera),
            SharedManager.Instance.GetConvertedPosYFromCameraZ(focusCamera, 100, layer, FarthestCamera));

    /// <summary>From the middle of a layer to the upper end of what is seen where the camera usually stands.</summary>
    internal float UsualHeightOf(SceneObject layer) =>
        focusCamera.Port.Height / 2 / PixelsAt(zoomDefault, layer.Box.WorldDepth);

    /// <summary>
    /// A size on a layer at which the art has whole pixels where the camera usually stands: its patterns would shimmer otherwise. 1 is
    /// the size of the ship's pixels.
    /// </summary>
    internal float EvenSize(float size, SceneObject layer)
    {
        float ship = PixelsAt(zoomDefault);
        return Math.Clamp(MathF.Round(size * ship), 1, ship + 1) / PixelsAt(zoomDefault, layer.Box.WorldDepth);
    }
}
