using Orvane.Game.Visuals.Crew;

namespace Orvane.Game.Store.Visitors.Merchants;

/// <summary>A merchant who flies past the player's ship. Called closer, they open their hold, and fly on when it is closed.</summary>
public sealed class DropShipBehavior : Visitor
{
    private const int SecondsADay = 86_400;

    /// <summary>So long the day's box is out of sight before it comes by once more.</summary>
    private const float SecondsBetweenFlights = 300;

    public NPCShipType shipType;

    /// <summary>Tells from afar that somebody rare is aboard.</summary>
    public SceneObject? specialEffect;

    private MerchantPanel? hold;

    protected override int Heading => 1;
    protected override float shipSpeed => 30;
    protected override int Side => 1;
    protected override bool IsWaiting => hold is { isShown: true };
    protected override bool IsInHurry => hold is { IsDismissed: true };

    /// <summary>The setting with the time, in seconds, until which the player knows what is there.</summary>
    private string SeenKey => $"DropShip{Object.Name}Notification";

    public override void Visit()
    {
        if (IsWaiting || IsInHurry) return;
        hold = shipType == NPCShipType.Dropship ? DropShipPanel.Open() : CargoShipPanel.Open();
        if (hold != null) ToggleHighlight(true);
    }

    /// <summary>The free box comes by until somebody has opened it, and so does tomorrow's.</summary>
    protected override void Leave()
    {
        if (shipType != NPCShipType.Dropship)
        {
            base.Leave();
            return;
        }
        Home.ShowCargoShip();
        hold = null;
        Show(isThere: false);
        Home.Object.After(SecondsBetweenFlights, ComeAgain);
    }

    protected override void Start()
    {
        base.Start();
        if (!Object.Active) return;
        SoundManager.Instance.PlaySoundAt("engine.ogg", Box.WorldPosition);
        ToggleHighlight(false);
        if (shipType == NPCShipType.Dropship && specialEffect is { } effect)
            Follow(static () => CharacterSaleController.IsSomebodyRareAboard, isRare => effect.Active = isRare, interval: 1);
    }

    private void ComeAgain()
    {
        if (!this.Exists()) return;
        if (My.User.UserHasDailyRewardStatus(DailyRewardStatus.Box))
        {
            Home.Object.After(SecondsBetweenFlights, ComeAgain);
            return;
        }
        Show(isThere: true);
        Appear();
        ToggleHighlight(false);
    }

    private void Show(bool isThere) => Object.Active = Indicator!.Object.Active = isThere;

    private void ToggleHighlight(bool clicked)
    {
        int now = (int)(My.Now - Configuration.Instance.OriginDate).TotalSeconds;
        bool isKnown = clicked || now < Stage.Platform.Prefs.GetInt(SeenKey);
        Indicator!.HasHint = !isKnown;
        SpriteOutline highlight = Object.Get<SpriteOutline>()!;
        if (!isKnown)
        {
            highlight.OutlineColor = Color.White;
            return;
        }
        highlight.UnsetMaterial();
        Stage.Platform.Prefs.Set(SeenKey, now + SecondsADay);
        PlayerPrefsHelper.Save();
    }
}
