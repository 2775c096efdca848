using Orvane.Game.Net.Transport.Designs;

namespace Orvane.Game.Regional.Events.StarParty;

/// <summary>The star party, where players feed an element and wish for rewards.</summary>
public sealed partial class StarPartyActivityManager : DesignManager<StarPartyActivityManager>
{
    /// <summary>None until it was fetched.</summary>
    public StarPartyAllInfo? StarPartyAllInfo { get; private set; }

    public void DownLoadStarPartyData(Action<bool>? del, bool isShowLoading)
    {
        Pending.Note();
        del?.Invoke(false);
    }

    /// <summary>Adds the files that the party shows.</summary>
    public void ExtractFileIds(HashSet<int> fileIds, StarPartyAllInfo starPartyAllInfo) => Pending.Note();

    public void ClearCache() => StarPartyAllInfo = null;
}
