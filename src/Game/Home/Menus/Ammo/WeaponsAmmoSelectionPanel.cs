namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>Chooses the ammunition of a weapon during a battle: one entry of each list for a choice. The battle's display fills it.</summary>
public sealed class WeaponsAmmoSelectionPanel : Component
{
    public int weaponIndex;
    public SceneObject[] ammoSelectionButtons = [], ammoSelectionIcons = [], ammoSelectionCancelIcons = [];
    public Text[] ammoSelectionText = [];
}
