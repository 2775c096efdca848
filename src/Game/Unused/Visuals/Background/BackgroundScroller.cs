namespace Orvane.Game.Visuals.Background;

/// <summary>The one of menus, which never moves up or down.</summary>
public sealed class BackgroundScroller : SpriteMaterialScroller
{
    protected override void Update()
    {
        base.Update();
        Picture.TileShift = Picture.TileShift with { Y = SavedOffset.Y };
    }
}
