using Orvane.Game.Battle.Crew.Crafts;
using Orvane.Game.Entities;
using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>The picture of something that flies. It glides from the place of the last battle frame to that of the present one.</summary>
internal sealed class Flight(GameEntity entity, AnimationObjectNew picture, Vector2 start)
{
    private readonly CraftBar? bar = entity is CraftPartEntity part ? new(part, picture.Object) : null;
    private Vector2 from = start, to = start;
    private int frame;

    public void Refresh(float partOfFrame)
    {
        if (frame != entity.Battle.currentFrame)
        {
            frame = entity.Battle.currentFrame;
            from = to;
            to = SceneBattleView.PlaceOf(entity);
            if (from != to) Face(to - from);
        }
        picture.Box.Position = Vector2.Lerp(from, to, partOfFrame);
        bar?.Refresh();
    }

    public void End()
    {
        bar?.Remove();
        picture.Recycle();
    }

    /// <summary>All are drawn as they fly to the right. Those that fly to the left are not upside down.</summary>
    public void Face(Vector2 way)
    {
        picture.Box.Rotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        picture.Box.Scale = new(1, way.X < 0 ? -1 : 1);
    }
}
