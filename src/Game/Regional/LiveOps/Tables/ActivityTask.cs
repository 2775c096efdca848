using System.Text.Json.Serialization;

namespace Orvane.Game.Regional.LiveOps.Tables;

/// <summary>A row that asks something of the player.</summary>
public abstract class ActivityTask : ActivityEntry
{
    /// <summary>How most activities write their states. Those of the first seven days have others.</summary>
    public const string Ready = "1", Taken = "2";

    /// <summary>The number of its row.</summary>
    [JsonIgnore] public abstract int Number { get; }

    public string? TaskDesignID { get; set; }
    public string? Description { get; set; }

    /// <summary>How far the player is, out of <see cref="ObjectiveAmount"/>.</summary>
    public int ProgressValue { get; set; }

    public string? ObjectiveAmount { get; set; }

    /// <summary>"1" when the reward waits, "2" when the player has it.</summary>
    public string state { get; set; } = "0";

    /// <summary>What it costs in ridudiv to make up for a missed task.</summary>
    public string? GetbackNeedRidudiv { get; set; }

    public string? AvailableFrom { get; set; }
    public string? AvailableTo { get; set; }

    /// <summary>What this player would get.</summary>
    [JsonIgnore] public virtual IReadOnlyList<OvResourceGroup> PlayersRewards => Rewards;

    /// <summary>What it brings of the activity's own money.</summary>
    [JsonIgnore] public virtual int Coins => 0;

    /// <summary>The picture of that money.</summary>
    [JsonIgnore] public virtual string CoinPicture => "item/sticker/letter/16";

    /// <summary>What it brings for the activity's own rewards.</summary>
    [JsonIgnore] public virtual int Points => 0;

    [JsonIgnore] public bool IsOn => HasStarted && !HasExpired;

    /// <summary>Takes over how far the player is now.</summary>
    public void Update(string? progress, string? newState)
    {
        ProgressValue = progress.ToNumber();
        state = newState ?? "0";
    }

    [JsonIgnore] public bool HasStarted => ActivityDate.Parse(AvailableFrom) < My.Now;
    [JsonIgnore] public bool HasExpired => ActivityDate.Parse(AvailableTo) < My.Now;
}
