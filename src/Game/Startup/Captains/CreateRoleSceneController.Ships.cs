using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Startup.Captains;

/// <summary>Three ships glide past; the one in the middle is chosen.</summary>
public sealed partial class CreateRoleSceneController : IPointerListener
{
    private const float shipDefaultAnimTime = 0.5f;
    private const float ChosenScale = 0.5f, OtherScale = 0.15f, OtherAlpha = 0.5f;

    /// <summary>Further than a click's tremble.</summary>
    private const float SwipePixels = 50;

    private readonly Image[] shipImages = [];
    private readonly int[] shipDesignIds = [];
    private readonly string[] raceNames = [];

    /// <summary>Each ship in the yard from which it sets off.</summary>
    private readonly string[] yardSprites = [];

    private readonly SceneObject[] shipPositionReferenceObjects = [];
    private Template engineFlame = null!;
    private Text shipNameText = null!, shipDescriptionText = null!, raceText = null!;
    private float beginDragX;
    private int shipChoice;

    private void InitShips()
    {
        foreach (Image ship in shipImages) EngineFlames.Light(ship, engineFlame);
        shipChoice = Random.Shared.Next(shipImages.Length);
        PlaceShips(0);
    }

    public void NextShip() => ChangeShipSelection(1);
    public void PreviousShip() => ChangeShipSelection(-1);

    public void OnPointer(PointerEvent e)
    {
        if (currentStory != ChoicePage) return;
        if (e.Moment == PointerMoment.DragStart) beginDragX = e.Pixel.X;
        if (e.Moment != PointerMoment.DragEnd) return;
        float way = e.Pixel.X - beginDragX;
        if (MathF.Abs(way) > SwipePixels) ChangeShipSelection(MathF.Sign(way));
    }

    private void ChangeShipSelection(int modifier)
    {
        if (animating) return;
        SoundManager.Click();
        shipChoice = (shipChoice + modifier + shipImages.Length) % shipImages.Length;
        animating = true;
        PlaceShips(shipDefaultAnimTime);
        Run(After(shipDefaultAnimTime, () => animating = false));
    }

    /// <summary>The chosen ship comes to the first place; those before and after it wait at its sides.</summary>
    private void PlaceShips(float seconds)
    {
        for (int i = 0; i < shipImages.Length; i++)
        {
            int place = (i - shipChoice + shipImages.Length) % shipImages.Length;
            SceneObject ship = shipImages[i].Object;
            ship.Slide(shipPositionReferenceObjects[place].Box.Offset, seconds).With(Ease.InOut);
            ship.Grow(place == 0 ? ChosenScale : OtherScale, seconds);
            ship.Fade(place == 0 ? 1 : OtherAlpha, seconds / 2);
        }
        UpdateShipInfo();
        UpdateCaptains();
    }

    private void UpdateShipInfo()
    {
        ShipDesign? design = ShipManager.Instance.GetShipDesignById(shipDesignIds[shipChoice]);
        shipNameText.Value = design?.ShipDesignName.Translate() ?? "";
        shipDescriptionText.Value = design?.ShipDescription.Translate() ?? "";
        raceText.Value = raceNames[shipChoice].Translate();
    }
}
