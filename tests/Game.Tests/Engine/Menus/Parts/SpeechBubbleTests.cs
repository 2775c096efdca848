namespace Orvane.Game.Tests.Engine.Menus.Parts;

public sealed class SpeechBubbleTests
{
    [Fact]
    public void A_second_message_stays_in_place_and_has_its_own_time()
    {
        Bench bench = Benches.Shipped();
        DialogBehaviour bubble = bench.Open("SpeechBubble").Get<DialogBehaviour>()!;
        bench.Do(() => bubble.ShowDialogAtPosition(new Vector2(10, 20), "First", 2));
        bench.Run(1.5f);
        bench.Do(() => bubble.ShowDialogAtPosition(new Vector2(90, 90), "Second", 2));
        bench.Run(1.5f);
        Assert.Equal("Second", bench.TextOf("SpeechBubble(Clone)"));
        Assert.Equal(new Vector2(10, 20), bubble.Box.WorldPosition);
        bench.Run(0.6f);
        Assert.False(bubble.Object.Active);
    }
}
