namespace Orvane.Game.Engine.Menus;

/// <summary>A screen was asked for by a name that no template has, which a table or a server may well do.</summary>
internal static class MissingTemplate
{
    public static void Tell(string name)
    {
        GameRun.Current.Log.Error($"There is no template '{name}'.");
        if (GameRun.Current.Stage.Templates.Has("AlertPanel")) AlertController.ShowAlert("Error".Translate(), "There is no door where this should be. We have looked.".Translate());
    }
}
