using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Week.Tables;

public sealed class NovicePassesInfo : ActivityReply<NovicePassesMessage>;

public sealed class NovicePassesMessage
{
    public NoviceUserInfo? Info { get; set; }

    /// <summary>The rows whose rewards the player has.</summary>
    public string[] rewarded { get; set; } = [];
}
