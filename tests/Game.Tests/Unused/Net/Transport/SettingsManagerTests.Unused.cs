using Orvane.Game.Net.Transport;

namespace Orvane.Game.Tests.Net.Transport;

public sealed partial class SettingsManagerTests
{
    [Fact]
    public void A_stopped_download_is_heard_of_no_more()
    {
        game.Do(() =>
        {
            SettingsManager.Instance.DownloadLiveOps(Hear);
            SettingsManager.Instance.StopDownloadLiveOps();
        });
        game.Run(1);
        Assert.Empty(heard);
    }

    [Fact]
    public void News_can_be_asked_for_alone()
    {
        Ask(settings => settings.DownloadNewsDesigns(Hear));
        Assert.Equal([Good], heard);
        Ask(settings => Assert.True(settings.GetNewsLastIndex() > 0));
    }
}
