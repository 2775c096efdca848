using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Scene;

namespace Orvane.Game.Settings.Diagnostics;

/// <summary>Hides layers of the player's ship, to see what each of them costs.</summary>
public sealed class DebugMenuPanel : MenuPanel
{
    private const string CrewKey = "character_layer", RoomKey = "room_layer";

    public SceneObject debugContainer = null!;
    public Toggle characterLayerToggle = null!, roomLayerToggle = null!;

    private static ShipEntity? Ship => MainSceneController.Instance?.playerShipEntity;

    public void OnCharacterLayerToggle() => Show(Ship?.Figure?.characterLayer, characterLayerToggle, CrewKey);
    public void OnRoomLayerToggle() => Show(Ship?.Figure?.roomLayer, roomLayerToggle, RoomKey);

    /// <summary>The bars and marks of the crew are drawn together.</summary>
    public void MoveCharacterUIToWorldTransform() => Ship?.Figure?.MoveObjectsToWorldTransform();

    protected override void Awake()
    {
        base.Awake();
        characterLayerToggle.IsOn = Stage.Platform.Prefs.GetInt(CrewKey, 1) > 0;
        roomLayerToggle.IsOn = Stage.Platform.Prefs.GetInt(RoomKey, 1) > 0;
    }

    protected override void Start() => debugContainer.Active = true;

    private void Show(SceneObject? layer, Toggle toggle, string key)
    {
        if (!layer.Exists()) return;
        layer.Active = toggle.IsOn;
        Stage.Platform.Prefs.Set(key, toggle.IsOn ? 1 : 0);
    }
}
