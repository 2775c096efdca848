namespace Orvane.Game.Home.Menus;

/// <summary>The gauge of free speed-ups that fills by itself.</summary>
public sealed class BoostGaugeUI : TempSingleton<BoostGaugeUI>;
