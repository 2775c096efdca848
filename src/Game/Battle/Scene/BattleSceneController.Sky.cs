/*
 * Chooses the picture behind the battle and gives the scrolling star layers below it the game
 * camera's object.
 */
using Orvane.Game.Battle.Service;
using Orvane.Game.Visuals.Background;

namespace Orvane.Game.Battle.Scene;

/// <summary>The space behind both ships: a mission's own, or that around the player's home.</summary>
public sealed partial class BattleSceneController
{
    private void InitializeBackgroundCamera()
    {
        SceneViewManager views = SceneViewManager.Instance;
        // A background already chosen stays. This comes before the picture is looked up, since
        // that falls back on CurrentOvBackground when the mission brings none.
        if (views.CurrentOvBackground == null)
            views.SetRandomBackground(BackgroundType.Main, Battle?.BattleDate.TimeOfDay.TotalSeconds ?? 1);
        SpriteDesign? picture = BattleManager.Instance.missionEvent?.BackgroundDesign?.BackgroundSprite
            ?? views.CurrentOvBackground?.BackgroundSprite;
        if (picture != null) space.SetPicture(picture);
        foreach (SpriteMaterialScroller stars in battleBackground.GetAllBelow<SpriteMaterialScroller>())
            stars.backgroundCamera = gameCamera.Object;
    }
}
