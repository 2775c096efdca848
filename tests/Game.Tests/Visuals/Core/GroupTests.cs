using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Tests.Visuals.Core;

public sealed class GroupTests
{
    private readonly Bench bench = Benches.With();

    [Fact]
    public void Opacities_of_groups_multiply_wherever_a_picture_is_moved()
    {
        bench.Stage.Create("camera").Add<Camera>();
        SceneObject layer = Group(bench.Stage.Create("layer"), 0.5f);
        SceneObject crew = Group(bench.Stage.Create("crew", layer), 0.4f);
        SceneObject picture = bench.Stage.Create("picture", crew);
        picture.Box.Size = new(10);
        picture.Add<Image>();
        SpriteRendererOverride.SetColor(picture, 1, 0, 0, 0.8f);
        Assert.Equal(0.16f, Seen(), 3);

        crew.MoveTo(Group(bench.Stage.Create("faint"), 0.25f));
        Assert.Equal(0.08f, Seen(), 3);
        crew.FadesAlone = true;
        Assert.Equal(0.32f, Seen(), 3);
        Assert.Equal(0.8f, SpriteRendererOverride.GetColor(picture).A);
    }

    private float Seen()
    {
        bench.Run(0.1f);
        return Assert.Single(bench.Stage.DrawList).Tint.A;
    }

    private static SceneObject Group(SceneObject item, float alpha)
    {
        item.Alpha = alpha;
        return item;
    }
}
