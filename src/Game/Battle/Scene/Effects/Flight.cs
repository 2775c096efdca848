using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Missiles;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>The picture of something that flies. It glides from the place of the last battle frame to that of the present one.</summary>
internal sealed class Flight(GameEntity entity, AnimationObjectNew picture, Vector2 start)
{
    private readonly CraftBar? bar = entity is CraftPartEntity part ? new(part, picture.Object) : null;
    private readonly SceneObject? trail = Trail(entity, picture.Object);
    private Vector2 from = start, to = start;
    private int frame;

    public string SortingLayer { set => picture.Object.Get<Image>()!.SortingLayer = value; }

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
        trail?.Destroy();
        picture.Recycle();
    }

    /// <summary>All are drawn as they fly to the right. Those that fly to the left are not upside down.</summary>
    public void Face(Vector2 way)
    {
        picture.Box.Rotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        picture.Box.Scale = new(1, way.X < 0 ? -1 : 1);
    }

    /// <summary>What the flying thing leaves behind: smoke after rockets, a thin line after crafts.</summary>
    private static SceneObject? Trail(GameEntity entity, SceneObject picture)
    {
        bool smokes = entity is StationMissileEntity or RocketMissileEntity { missileDesign.MissileType: MissileType.Rocket };
        if (!smokes && entity is not CraftPartEntity) return null;
        Particles puffs = picture.AddPart("Trail").Add<Particles>();
        puffs.Sprite = smokes ? picture.Stage.Sprites.Find("effect/smoke") : null;
        puffs.StaysBehind = true;
        puffs.Rate = smokes ? 20 : 40;
        puffs.Life = new(0.4f, 0.7f);
        puffs.Grain = new(smokes ? 0.8f : 1.5f);
        puffs.Sizes = [1, smokes ? 1.5f : 0.5f];
        puffs.Colors = [Color.White.Faded(0.8f), Color.White.Faded(0)];
        puffs.Box.Position = new(-8, 0);
        return puffs.Object;
    }
}
