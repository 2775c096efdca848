namespace Orvane.Game.Home.Menus;

/// <summary>One entry of a list of rewards.</summary>
public sealed class ItemOptionsReward : Component;
