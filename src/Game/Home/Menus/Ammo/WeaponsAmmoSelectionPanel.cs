namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>Chooses the ammunition of a weapon during a battle.</summary>
public sealed class WeaponsAmmoSelectionPanel : Component;
