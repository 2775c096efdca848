namespace Orvane.Game.Startup;

/// <summary>The packages of pictures and texts that are loaded by address.</summary>
public sealed class AddressablesManager : Singleton<AddressablesManager>
{
    /// <summary>The callback gets none when there is nothing of that kind at the address.</summary>
    public void LoadAsset<T>(string path, Action<T?>? callback) where T : class
    {
        Pending.Note();
        callback?.Invoke(null);
    }
}
