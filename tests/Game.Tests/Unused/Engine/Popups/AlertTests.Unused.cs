namespace Orvane.Game.Tests.Engine.Popups;

public sealed partial class AlertTests
{
    [Fact]
    public void A_screens_own_message_can_show_itself_again()
    {
        Bench other = Benches.ShippedWith(("NotePopup", "<Message component=\"PopupPanel\"/>"));
        PopupPanel popup = other.Open("NotePopup").Get<PopupPanel>()!;
        popup.ShowPopupPanel("First", "Message",
            newCloseAction: () => popup.ShowPopupPanel("Second", "Message", newCloseAction: () => heard.Add("end")));
        other.Run(0.1f);
        other.Click("button");
        Assert.Equal("Second", other.TextOf("title"));
        other.Run(0.1f);
        other.Click("button");
        Assert.Equal(["end"], heard);
        Assert.False(popup.Object.Active);
    }
}
