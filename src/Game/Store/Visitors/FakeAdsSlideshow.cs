namespace Orvane.Game.Store.Visitors;

/// <summary>A board that shows one picture after the other.</summary>
public sealed class FakeAdsSlideshow : Component
{
    private const float AdInterval = 3;

    private Sprite?[] fakeAdSprites = [];
    private int currentAd;
    private float adTimer = AdInterval;

    /// <summary>Their names, with a bar between them.</summary>
    public string sprites = "";

    protected override void Start()
    {
        fakeAdSprites = [.. sprites.Split('|').Select(Stage.Sprites.Find)];
        Show();
    }

    /// <summary>Without films to advertise, the first picture stays.</summary>
    protected override void Update()
    {
        if (!Edition.Current.HasFilms) return;
        adTimer -= Stage.Clock.Delta;
        if (adTimer > 0) return;
        adTimer = AdInterval;
        currentAd = (currentAd + 1) % fakeAdSprites.Length;
        Show();
    }

    private void Show() => Object.Get<Image>()!.Sprite = fakeAdSprites[currentAd];
}
