namespace Orvane.Game.Engine.Menus.Dropdowns;

/// <summary>Lets others close the drop-down on the same object.</summary>
public sealed class DropdownExitListener : Component
{
    public void Hide() => Object.Get<Dropdown>()?.Hide();
}
