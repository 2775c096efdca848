using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Status;

namespace Orvane.Game.Galaxy;

/// <summary>What the buttons of the resource bar and of its small menu do: the same as at home.</summary>
public sealed partial class GalaxySceneView
{
    public void ShowResourceSubMenu(ResourceEntry type) => resourcePanel.ShowResourceSubMenu(type);
    public void ResourceSubMenuButtonClicked() => ResourceCollection.Instance!.GetMore(resourcePanel);
    public void ResourceSubMenuCollectButtonClicked() => ResourceCollection.Instance!.Collect(resourcePanel);
}
