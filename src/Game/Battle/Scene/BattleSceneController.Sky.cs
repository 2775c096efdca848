using Orvane.Game.Battle.Service;
using Orvane.Game.Visuals.Background;

namespace Orvane.Game.Battle.Scene;

/// <summary>The space behind both ships: what happens in it tells where the battle is.</summary>
public sealed partial class BattleSceneController
{
    private void InitializeBackgroundCamera()
    {
        SceneViewManager views = SceneViewManager.Instance;
        if (views.CurrentOvBackground == null)
            views.SetRandomBackground(BackgroundType.Main, Battle?.BattleDate.TimeOfDay.TotalSeconds ?? 1);
        OvBackground? place = BattleManager.Instance.missionEvent?.BackgroundDesign
            ?? (Battle is { BackgroundId: not 0 } battle ? battle.Background : null) ?? views.CurrentOvBackground;
        if (place?.BackgroundSprite is { } picture) space.SetPicture(picture);
        foreach (SpriteMaterialScroller stars in battleBackground.GetAllBelow<SpriteMaterialScroller>())
            stars.backgroundCamera = gameCamera.Object;
    }
}
