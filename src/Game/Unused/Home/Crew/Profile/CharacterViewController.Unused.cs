namespace Orvane.Game.Home.Crew.Profile;

public sealed partial class CharacterViewController
{
    public void SetMaterial(Material? material)
    {
        foreach (SceneObject part in Parts) part.Get<Image>()!.Material = material;
    }
}
