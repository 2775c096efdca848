namespace Orvane.Game.Engine.Core.Singletons;

/// <summary>The base of what stands once in a scene and goes with it: controllers, UI managers and a few widgets.</summary>
public abstract class TempSingleton<T> : Component where T : TempSingleton<T>
{
    private static readonly PerRun<T?> known = new();

    /// <summary>The instance of the loaded scene; null outside its scene. It is never created here.</summary>
    public static T? Instance
    {
        get
        {
            if (known.Value.Exists()) return known.Value;
            Found<T> found = GameRun.Current.Stage.FindAll<T>();
            if (found.Count > 1) SingletonDoubles.Report();
            return known.Value = found.Count > 0 ? found[0] : null;
        }
    }
}
