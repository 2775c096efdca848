/*
 * Assigns the caller's number to the current tab, nothing more.
 */
namespace Orvane.Game.Engine.Menus;

public abstract partial class TabbedMenuPanel
{
    public void SetCurrentTab(int tab) => currentTab = tab;
}
