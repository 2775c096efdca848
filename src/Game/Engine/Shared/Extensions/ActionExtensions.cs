namespace Orvane.Game.Engine.Shared.Extensions;

/// <summary>Callbacks whose errors are logged and go no further.</summary>
public static partial class ActionExtensions
{
    public static void TryInvoke(this Action? action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception error)
        {
            GameRun.Current.Log.Error(error);
        }
    }
}
