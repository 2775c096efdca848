using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Store;
using Orvane.Model.Rules;

namespace Orvane.Game.Regional.Events.DysonSphere;

/// <summary>The sphere: how large it is, what it has eaten, and what it gives for that.</summary>
public sealed class DysonSpherePanel : Component
{
    private const float Smallest = 0.5f;

    private Text _currLevText = null!, _currExp = null!, _coinText = null!, cultureText = null!;
    private Image _expImage = null!;
    private SceneObject sphere = null!;
    private SphereRewards growth = null!, harvest = null!;

    /// <summary>How large the sphere was when the player came.</summary>
    private int firstLevel;

    private static ActivityManager Activities => ActivityManager.Instance;
    private static int Level => Activities.dysonSphereInfo?.Msg?.Info?.curLevel ?? 0;

    /// <summary>Once the sphere has grown, each meal leads back to the rewards of its level.</summary>
    public void CultureButtonClick() => SendRequest("/php/activity/DysonSphere-Culture.php", 0, () =>
    {
        if (!this.Exists() || Level == firstLevel) return;
        growth.ShowReached();
        harvest.ShowReached();
    });

    /// <summary>Tells what the sphere eats.</summary>
    public void ShowInfo() =>
        InfoCards.ShowInformationOfObjectTypeCurrency(CurrencyType.Item, SphereRules.FoodItemDesignId);

    public void HelpBtnClick() => DysonSphereItemOptionsPanel.Open();

    /// <param name="page">What the player wants of the sphere. Its new state is the answer.</param>
    internal static void SendRequest(string page, int argument, Action? done = null) => ActivityManager.Take<DysonSphereInfo>(
        ended => ActivityService.Instance.RequestDysonSphereData(argument, page, ended), info =>
        {
            Activities.UpdateDysonSphereInfoData(info);
            done?.Invoke();
        });

    protected override void Start()
    {
        firstLevel = Level;
        Follow(static () => Activities.dysonSphereInfo?.Msg?.Info, info => Show(info ?? new()));
    }

    private void Show(DysonSphereUserInfo info)
    {
        DysonSphereData? levels = Activities.dysonSphereData;
        // The largest sphere has eaten all that its own level asks for.
        int goal = ((levels?.GetConfigByLev(info.curLevel + 1) ?? levels?.GetConfigByLev(info.curLevel))?.RequirementExp).ToNumber();
        _currLevText.Value = "Level {0}".Translate(info.curLevel);
        _currExp.Value = $"{info.Exp}/{goal}";
        _expImage.FillAmount = goal > 0 ? (float)info.Exp / goal : 1;
        _coinText.Value = $"{info.Coin}";
        cultureText.Color = PriceColor.Of(info.Coin > 0);
        sphere.Box.Scale = new(Smallest + (1 - Smallest) * info.curLevel / Math.Max(1, (levels?.Data.Count ?? 1) - 1));
    }
}
