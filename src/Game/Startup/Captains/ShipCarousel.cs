using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Visuals.Ship;

namespace Orvane.Game.Startup.Captains;

/// <summary>Three ships glide past; the one in the middle is chosen.</summary>
public sealed class ShipCarousel : Component, IPointerListener
{
    private const float shipDefaultAnimTime = 0.5f;
    private const float maxShipScale = 0.5f, OtherAlpha = 0.5f;

    /// <summary>How far a swipe has to go, beyond a click's tremble.</summary>
    private const float SwipePixels = 50;

    private readonly Image[] shipImages = [];
    private readonly int[] shipDesignIds = [];
    private readonly string[] raceNames = [];

    /// <summary>Each ship in the yard from which it sets off.</summary>
    private readonly string[] yardSprites = [];

    private readonly SceneObject[] shipPositionReferenceObjects = [];
    private readonly SceneObject turnButtons = null!, touchScreen = null!;
    private readonly Template engineFlame = null!;
    private readonly Text shipNameText = null!, shipDescriptionText = null!, raceText = null!;
    private float beginDragX;
    private bool isMoving, isWaiting;

    /// <summary>How large the ships at the sides are.</summary>
    public float minShipScale = 0.15f;

    /// <summary>Hears of each choice, and of the first one.</summary>
    public Action? Changed { get; set; }

    public int ShipChoice { get; private set; }
    public int ShipDesignId => shipDesignIds[ShipChoice];
    public Sprite? YardPicture => Stage.Sprites.Find(yardSprites[ShipChoice]);

    /// <summary>Nobody is steered to one of them: each time another one may wait in the middle.</summary>
    protected override void OnEnable()
    {
        ShipChoice = Random.Shared.Next(shipImages.Length);
        PlaceShips(0);
    }

    /// <summary>The ships glide on once by themselves. Until then nobody turns them.</summary>
    public void Introduce(float seconds)
    {
        isWaiting = true;
        Object.After(seconds, () =>
        {
            isWaiting = false;
            ChangeShipSelection(1);
        });
    }

    public void NextShip() => ChangeShipSelection(1);
    public void PreviousShip() => ChangeShipSelection(-1);

    /// <summary>The chosen ship comes to the middle, lights its engines, falls back a little and jumps out of the picture.</summary>
    public void WarpOut(Action leaving, Action gone)
    {
        const float Seconds = 1, RunUpSeconds = 2, FarAway = 1200, RunUp = 0.35f, LeavingScale = 0.75f;
        turnButtons.Active = Object.AcceptsPointer = false;
        for (int i = 0; i < shipImages.Length; i++)
            if (i != ShipChoice) shipImages[i].Object.Fade(0, shipDefaultAnimTime);
        SceneObject ship = shipImages[ShipChoice].Object;
        ship.Grow(LeavingScale, Seconds).With(Ease.Out);
        ship.Slide(default, Seconds).With(Ease.Out).Then(() =>
        {
            LightEngines();
            leaving();
            ship.Slide(new(-RunUp * Box.Size.X, 0), RunUpSeconds).With(Ease.Out)
                .Then(() => ship.Slide(new(FarAway, 0), Seconds).With(Ease.In).Then(gone));
        });
    }

    private void LightEngines()
    {
        if (ShipManager.Instance.GetShipDesignById(ShipDesignId) is not { } hull) return;
        foreach (SceneObject engine in EngineFlames.Light(shipImages[ShipChoice], engineFlame))
        {
            ThrusterAnimator1 flame = engine.GetBelow<ThrusterAnimator1>()!;
            flame.BurnLike(hull);
            flame.particleLayer = engine;
            flame.Initialize();
            flame.Object.Alpha = 0;
            flame.Object.Fade(1, shipDefaultAnimTime);
        }
    }

    void IPointerListener.OnPointer(PointerEvent e)
    {
        switch (e.Moment)
        {
            case PointerMoment.Click when e.Target == touchScreen:
                ChangeShipSelection(Box.FromScreen(e.Pixel).X > 0 ? -1 : 1);
                break;
            case PointerMoment.DragStart when e.Target == touchScreen:
                beginDragX = e.Pixel.X;
                e.IsHandled = true;
                break;
            case PointerMoment.DragEnd when !e.IsCanceled && e.Pixel.X - beginDragX is var way && MathF.Abs(way) > SwipePixels:
                ChangeShipSelection(MathF.Sign(way));
                break;
        }
    }

    private void ChangeShipSelection(int modifier)
    {
        if (isMoving || isWaiting) return;
        SoundManager.Click();
        ShipChoice = (ShipChoice + modifier + shipImages.Length) % shipImages.Length;
        isMoving = true;
        PlaceShips(shipDefaultAnimTime);
    }

    /// <summary>The chosen ship comes to the first place; those before and after it wait at its sides.</summary>
    private void PlaceShips(float seconds)
    {
        for (int i = 0; i < shipImages.Length; i++)
        {
            int place = (ShipChoice - i + shipImages.Length) % shipImages.Length;
            SceneObject ship = shipImages[i].Object;
            ship.Slide(shipPositionReferenceObjects[place].Box.Offset, seconds).With(Ease.InOut).Then(() => isMoving = false);
            ship.Grow(place == 0 ? maxShipScale : minShipScale, seconds);
            ship.Fade(place == 0 ? 1 : OtherAlpha, seconds / 2);
        }
        ShipDesign? design = ShipManager.Instance.GetShipDesignById(ShipDesignId);
        shipNameText.Value = design?.ShipDesignName ?? "";
        shipDescriptionText.Value = design?.ShipDescription ?? "";
        raceText.Value = raceNames[ShipChoice].Translate();
        Changed?.Invoke();
    }
}
