using System.Text.Json.Serialization;
using Orvane.Model.Designs.Metadata;
using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Records.Regional;

/// <summary>A record of the regional services that gives the player something.</summary>
public abstract class RewardRecord : OvJsonObject
{
    private Parsed<OvResourceGroup[]> rewards = new("");

    public string? RewardString { get => rewards.Text; set => rewards.Text = value; }

    [JsonIgnore] public OvResourceGroup[] Rewards => rewards.Get(OvResourceGroup.ParseAll);
}
