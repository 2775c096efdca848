using Orvane.Game.Regional.LiveOps.Badges;
using Orvane.Game.Regional.LiveOps.Windows;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Regional.LiveOps.Entrances;

/// <summary>One button in the column of activities at home.</summary>
public sealed class ActivityButton : Component
{
    private Image icon = null!;
    private Text timerText = null!;
    private SceneObject redPointImage = null!;
    private ActivityEntrance entrance;

    public void Show(ActivityEntrance shown)
    {
        entrance = shown;
        timerText.Value = shown.Title;
        ActivityPictures.Load(PictureOf(shown.Type), picture =>
        {
            if (icon.Exists() && entrance == shown) icon.Sprite = picture;
        });
    }

    public void ShowInfoButtonClicked() => ActivityMenus.Open(entrance.Type);

    protected override void Start() => Follow(() => RedPointSystem.IsShowRedPoint(entrance.Badge), isNew => redPointImage.Active = isNew);

    private static string PictureOf(ChinaActivityType type) => type switch
    {
        ChinaActivityType.RiduDivStore => "ridudivIcon",
        ChinaActivityType.Theme => "halloweenNightIcon",
        ChinaActivityType.DysonSphere => "turkeymanIcon",
        ChinaActivityType.PurchasePanel => "levelgiftIcon",
        ChinaActivityType.NovicePanel => "noviceIcon",
        ChinaActivityType.StarPartyPanel => "starpartyIcon",
        ChinaActivityType.FirstSale => "firstsaleIcon",
        ChinaActivityType.BankPanel => "bankIcon",
        ChinaActivityType.DoveStore => "doveIcon",
        _ => "bindicon",
    };
}
