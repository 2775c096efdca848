namespace Orvane.Game.Home.Menus;

/// <summary>The gauge of seconds that fills by itself and finishes the player's works.</summary>
public sealed class BoostGaugeUI : TempSingleton<BoostGaugeUI>
{
    /// <summary>The gauge is on, and holds enough to be of use.</summary>
    public bool CanUseBoostGauge => Pending.Noted(false);

    /// <summary>A time in short, at most the cap's.</summary>
    public static string GetCappedTimeString(double seconds, double cap) => Pending.Noted("");

    /// <summary>How many seconds it holds now.</summary>
    public int GetBoostGaugeAmount() => Pending.Noted(0);

    /// <summary>How many seconds it can hold.</summary>
    public int GetBoostGaugeCap() => Pending.Noted(0);

    public BoostGauge GetBoostGauge() => Pending.Noted(default(BoostGauge));

    /// <summary>What the gauge holds, to be shown.</summary>
    public readonly record struct BoostGauge(float CapHours, float Seconds, float Minutes, float Hours)
    {
        /// <summary>The filled share.</summary>
        public float Value => CapHours > 0 ? Hours / CapHours : 0;

        public override string ToString() => GetCappedTimeString(Seconds, CapHours * 3600);
    }
}
