namespace Orvane.Game.Store.Crates;

/// <summary>The scene in which a crate is opened. The crate is set before it is entered.</summary>
public sealed class CrateRewardSceneController : TempSingleton<CrateRewardSceneController>
{
    private static readonly PerRun<OvItem?> crate = new();

    public static OvItem? selectedItemCrate { get => crate.Value; set => crate.Value = value; }
}
