using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew.Adventure;

namespace Orvane.Game.Adventure.Fights;

/// <summary>The menus of a fight of crew against crew: who comes along, and what they do when it is their turn.</summary>
public sealed partial class AdventureSceneUIManager : TempSingleton<AdventureSceneUIManager>, UIManagerInterface
{
    /// <summary>All of the display; menus open over it.</summary>
    public SceneObject uiLayer = null!;

    public ServerLoadIcon serverLoadIcon = null!;

    private static AdventureSceneController gameManager => AdventureSceneController.Instance!;
    private static GroundBattle Fight => gameManager.Fight;
    private Prefs Prefs => Stage.Platform.Prefs;

    public ServerLoadIcon? GetServerLoadIcon() => serverLoadIcon;

    /// <summary>Leaves before the fight.</summary>
    public void HandleEscapeButtonPress() => surrenderButton.TryClick();

    private static bool IsOwn(CharacterAdventureEntity member) => member.adventureTeam == CharacterAdventureEntity.PlayersTeam;

    public void Shake()
    {
        if (AdventureSceneController.Instance is not { } scene) return;
        foreach (SceneObject? shaken in (ReadOnlySpan<SceneObject?>)[scene.backgroundShaker, scene.groundShaker])
            if (shaken.Exists()) shaken.Jolt();
    }
}
