using System.Numerics;
using Orvane.Headless;

namespace Orvane.Runtime.Tests;

public sealed class ParticleTests
{
    private readonly Bench bench = Benches.With(("Sparks", """
        <Particles rate="10" burst="5" most="8" duration="1" life="2" speed="30" direction="90" colors="#ffffff|#ffffff00"/>
        """));

    [Fact]
    public void Particles_come_fly_fade_and_end_as_their_template_says()
    {
        bench.Stage.Create("camera").Add<Camera>();
        Particles sparks = bench.Stage.Templates.Create("Sparks").Get<Particles>()!;
        bench.Run(1 / 60f);
        Assert.Equal(5, sparks.Count);
        bench.Run(1);
        Assert.Equal((8, false), (sparks.Count, sparks.IsPlaying));
        DrawCommand command = Assert.Single(bench.Stage.DrawList);
        Quad oldest = bench.Stage.DrawList.Quads[command.FirstQuad];
        Assert.Equal(0.5f, oldest.A.Color.A, 0.02f);
        Vector2 middle = Vector2.Transform((oldest.A.At + oldest.C.At) / 2, command.ToScreen);
        Assert.Equal((640, 330), ((int)MathF.Round(middle.X), (int)MathF.Round(middle.Y)));
        bench.Run(2);
        Assert.Equal(0, sparks.Count);
    }

    [Fact]
    public void A_trail_stays_where_it_was_left()
    {
        bench.Stage.Create("camera").Add<Camera>();
        SceneObject ship = bench.Stage.Create("ship");
        Particles trail = bench.Stage.Create("trail", ship).Add<Particles>();
        trail.Rate = 0;
        trail.Burst = 1;
        trail.StaysBehind = true;
        bench.Run(0.1f);
        float before = bench.Stage.DrawList[0].ToScreen.M31;
        ship.Box.Offset = new(200, 0);
        ship.Box.Rotation = 90;
        bench.Run(0.1f);
        Assert.Equal(before, bench.Stage.DrawList[0].ToScreen.M31, 1.5f);
    }
}
