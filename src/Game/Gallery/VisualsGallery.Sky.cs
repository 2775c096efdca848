using Orvane.Game.Visuals.Background;

namespace Orvane.Game.Gallery;

public sealed partial class VisualsGallery
{
    private void ShowSky()
    {
        Drift("space/planet/giant", y: 60, speed: 1, size: 1);
        Drift("space/station/ring", y: -70, speed: 2, size: 1);
        Drift("space/drift/teapot", y: -10, speed: 6, size: 2);
        Drift("space/drift/letter", y: 20, speed: 9, size: 2);
        for (int side = -1; side <= 1; side += 2)
        {
            BackgroundShip ship = Stage.Templates.Create("BackgroundShipNew", stage).Get<BackgroundShip>()!;
            ship.Object.SetImageSprite(Picture("hull/heron/meridian/icon"));
            ship.Box.Scale = new(side, 1);
            ship.chatText!.Value = side > 0 ? "Una Wick: has anybody seen my other glove?" : "Pim: no.";
            ship.chatTextBox!.Active = true;
            ship.chatText.Box.Scale = new(side, 1);
            ship.DelayedUpdateSprite();
            Move(ship.Object, -side * 40, 4, side);
        }
    }

    private void Drift(string picture, float y, float speed, float size)
    {
        SceneObject item = Stage.Templates.Create("BackgroundObject", stage);
        item.SetImageSprite(Picture(picture));
        item.Box.Scale = new(size);
        item.Active = true;
        Move(item, y, speed, 1).rotates = speed > 5;
    }

    private static AnimatedMotionController Move(SceneObject item, float y, float speed, int direction)
    {
        item.Box.WorldPosition = new(0, y);
        AnimatedMotionController motion = item.Get<AnimatedMotionController>()!;
        motion.speed = speed;
        motion.moveDir = direction;
        motion.xScale = 360;
        motion.Initialize();
        return motion;
    }
}
