using System.Reflection;

namespace Orvane.Game.Engine.Menus;

/// <summary>Opens a panel by its class, with what it is about: <c>ShopMenuPanel.Open()</c>, <c>RepairMenuPanel.Open(item)</c>.</summary>
public static class Panels
{
    extension<TPanel>(TPanel) where TPanel : MenuPanel
    {
        /// <summary>The panel of this class that is open now.</summary>
        public static TPanel? Shown
        {
            get
            {
                foreach (TPanel panel in GameRun.Current.Stage.FindAll<TPanel>())
                    if (panel.isShown) return panel;
                return null;
            }
        }

        /// <summary>Null while panels may not open, or when this one could not be shown.</summary>
        public static TPanel? Open() => Show<TPanel>(static _ => { });
    }

    extension<TPanel, TSubject>(TPanel) where TPanel : MenuPanel, IAbout<TSubject>
    {
        /// <summary>Null while panels may not open, or when this one could not be shown.</summary>
        public static TPanel? Open(TSubject subject) => Show<TPanel>(panel => panel.Take(subject));
    }

    /// <summary>The panel of a template as pictures and tests show it: about its <see cref="MenuPanel{TSubject}.Sample"/>.</summary>
    /// <exception cref="NoSampleException">The player has nothing that it could be about.</exception>
    public static MenuPanel? OpenSample(string templateName) => Show<MenuPanel>(templateName, static panel =>
    {
        try
        {
            panel.TakeSample();
        }
        catch (Exception error)
        {
            panel.Leave();
            throw new NoSampleException(panel, error);
        }
    });

    private static TPanel? Show<TPanel>(Action<TPanel> tell) where TPanel : MenuPanel =>
        Show(typeof(TPanel).GetCustomAttribute<TemplateAttribute>(inherit: false)?.Name ?? typeof(TPanel).Name, tell);

    private static TPanel? Show<TPanel>(string templateName, Action<TPanel> tell) where TPanel : MenuPanel
    {
        SceneObject? item = MenuPanelController.CreateMenuPanel(templateName, GameController.CurrentSceneController?.GetMenuPanel());
        if (item?.Get<TPanel>() is not { } panel) return null;
        tell(panel);
        return MenuPanelController.Show(panel) ? panel : null;
    }
}
