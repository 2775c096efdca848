using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store;
using Orvane.Game.Store.Ads;
using Orvane.Model.Rules.Offers;
using static Orvane.Model.Rules.Offers.BoostGauge;

namespace Orvane.Game.Home.Menus;

/// <summary>The gauge of seconds that fills by itself and finishes the player's works. Over the ship it shows how full it is.</summary>
public sealed partial class BoostGaugeUI : TempSingleton<BoostGaugeUI>
{
    /// <summary>The research that opens the gauge.</summary>
    public const int Research = 168;

    private const int SecondsAMinute = 60, SecondsAnHour = 3600;
    private const float RefreshSeconds = 0.5f, LeastSparks = 10, MoreSparks = 40;

    public Image fill = null!;
    public Text valueText = null!;
    public Particles fillGlowPs = null!;

    public bool BoostGaugeEnabled => GetBoostGaugeCap() > 0;

    /// <summary>The gauge is on, and holds enough to be of use.</summary>
    public bool CanUseBoostGauge => BoostGaugeEnabled && GetBoostGaugeAmount() >= Least;

    /// <summary>The gauge, if it can be used.</summary>
    public static BoostGaugeUI? Ready => Instance is { CanUseBoostGauge: true } gauge ? gauge : null;

    /// <summary>The same for a wait of so many seconds. Its last minutes are free: nobody is asked about them.</summary>
    public static BoostGaugeUI? ReadyFor(double left) => left > RidudivPrices.FreeSeconds ? Ready : null;

    /// <summary>A time in short, at most the cap's.</summary>
    public static string GetCappedTimeString(double seconds, double cap) =>
        SharedManager.Instance.ConvertTimeToString((int)Math.Min(seconds, cap));

    /// <summary>How much sooner a work ends with it that still lasts so many seconds.</summary>
    public string GainOn(double left) => GetCappedTimeString(left, GetBoostGaugeAmount());

    /// <summary>Asks whether it shall hurry a work, as long as that goes on. The question has a place for how much.</summary>
    public void Offer(string title, string question, Func<double> left, Action use, bool hasFreeTime = true)
    {
        AlertController.ShowOptionPanel(title.Translate(), Ask(), use);
        RushOffer.Keep(left, () => (Ask(), ""), hasFreeTime);

        string Ask()
        {
            // A time in words is rounded up, and here that would promise more than the gauge holds.
            TimeSpan gain = TimeSpan.FromSeconds(Math.Min(left(), GetBoostGaugeAmount() / SecondsAMinute * SecondsAMinute));
            return $"{question.Translate(gain)}\n{"The boost gauge pays for it.".Translate()}";
        }
    }

    /// <summary>How many seconds it holds now.</summary>
    public int GetBoostGaugeAmount() => GetBoostGaugeAmount(My.Now);

    public int GetBoostGaugeAmount(DateTime currentTime) => Seconds(My.User, currentTime, GetBoostGaugeCap());

    /// <summary>How many seconds it can hold.</summary>
    public int GetBoostGaugeCap() => SettingsManager.Instance.settings.BoostGaugeMobile;

    public BoostGauge GetBoostGauge() => BoostGauge.Of(GetBoostGaugeAmount(), GetBoostGaugeCap());

    public void RefreshGauge()
    {
        BoostGauge gauge = GetBoostGauge();
        SetEnabled(gauge.CapHours > 0);
        fill.FillAmount = gauge.Value;
        fillGlowPs.Rate = LeastSparks + MoreSparks * gauge.Value;
        // They rise from the filled part alone.
        fillGlowPs.Area = new(fill.Box.Size.X * gauge.Value, 0);
        fillGlowPs.Box.Position = new(fill.Box.Size.X * (gauge.Value - 1) / 2, fillGlowPs.Box.Position.Y);
        int seconds = (int)Math.Min(gauge.Seconds, gauge.CapHours * SecondsAnHour);
        valueText.Value = SharedManager.Instance.ConvertTimeToString(seconds, TimeFormat.Single).Replace("+", "", StringComparison.Ordinal);
    }

    /// <summary>Without a gauge nothing of it is seen.</summary>
    public void SetEnabled(bool state)
    {
        foreach (SceneObject part in Object.Children) part.Active = state;
        Button button = Object.Get<Button>()!;
        button.Enabled = button.Interactable = state;
    }

    public void OpenBoxUI() => MainSceneUIManager.Instance?.Open<BoostGaugeMenuPanel>();

    protected override void Start() => Follow(() => (GetBoostGauge(), fill.Box.Size), _ => RefreshGauge(), RefreshSeconds);

    /// <summary>What the gauge holds, to be shown.</summary>
    public readonly partial record struct BoostGauge(float CapHours, float Seconds, float Hours)
    {
        /// <summary>The filled share of the gauge.</summary>
        public float Value => CapHours > 0 ? Hours / CapHours : 0;

        public override string ToString() => GetCappedTimeString(Seconds, CapHours * SecondsAnHour);

        internal static BoostGauge Of(int seconds, int cap)
        {
            float capHours = (float)cap / SecondsAnHour;
            return new(capHours, Math.Clamp(seconds, 0, Math.Max(cap, 0)),
                Math.Clamp((float)seconds / SecondsAnHour, 0, Math.Max(capHours, 0)));
        }
    }
}
