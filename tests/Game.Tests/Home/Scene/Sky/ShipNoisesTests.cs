namespace Orvane.Game.Tests.Home.Scene.Sky;

public sealed class ShipNoisesTests
{
    private readonly HomeVisit visit = new();

    [Fact]
    public void At_home_engines_hum_and_rooms_work_until_the_player_looks_at_the_map()
    {
        visit.Game.Run(1);
        SoundLog.Playing engine = visit.Game.Sounds.Playings.Single(static playing => playing is { Name: "ship/engine", Loops: true });
        Assert.InRange(engine.Course[^1].Volume, 0.1f, 0.5f);
        int before = visit.Game.Sounds.Playings.Count;
        visit.Game.Run(30);
        Assert.InRange(visit.Game.Sounds.Playings.Count - before, 1, 6);
        visit.Game.Click("mapButton");
        visit.Game.Run(2);
        Assert.Equal(0, engine.Course[^1].Volume);
    }
}
