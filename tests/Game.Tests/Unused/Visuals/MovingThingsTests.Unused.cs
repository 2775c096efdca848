using Orvane.Game.Visuals.Ship;

namespace Orvane.Game.Tests.Visuals;

public sealed partial class MovingThingsTests
{
    [Fact]
    public void A_flame_burns_on_without_its_particles()
    {
        SceneObject thruster = bench.Stage.Templates.Create("ThrustersNew", item);
        ThrusterAnimator flame = thruster.Add<ThrusterAnimator>();
        flame.animationDist = 2;
        flame.Initialize(isIntroScene: false, thruster);
        flame.StopAnimation();
        bench.Run(0.1f);
        Vector2 place = thruster.Box.Position;
        bench.Run(0.1f);
        Assert.NotEqual(place, thruster.Box.Position);
        Assert.Empty(item.GetAllBelow<Particles>());
    }
}
