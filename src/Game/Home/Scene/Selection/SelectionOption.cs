using System.Collections.Frozen;
using Orvane.Game.Social.Fleet;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Home.Scene.Selection;

/// <summary>Something that the player can do with what they have chosen.</summary>
/// <param name="Name">What the button is called, for guides and tests.</param>
/// <param name="Icon">A picture of the art; empty for none.</param>
/// <param name="Caption">In the player's language; a price is only its number.</param>
public sealed record SelectionOption(string Name, string Icon, string Caption, Action Click)
{
    /// <summary>Those for which somebody at the helm of the fleet's starbase needs a right.</summary>
    private static readonly FrozenDictionary<string, HelmDeed> deeds = new Dictionary<string, HelmDeed>
    {
        ["roomCancelButton"] = HelmDeed.BuildRooms,
        ["roomRushButton"] = HelmDeed.RushRooms,
        ["roomRushFreeButton"] = HelmDeed.RushRooms,
        ["roomRemoveButton"] = HelmDeed.RemoveRooms,
        ["roomRefillButton"] = HelmDeed.BuyAmmo,
        ["roomRefillRushButton"] = HelmDeed.BuyAmmo,
        ["roomCancelResearchButton"] = HelmDeed.Research,
        ["moduleRepairButton"] = HelmDeed.DeployItems,
        ["moduleRemoveButton"] = HelmDeed.DeployItems,
        ["characterRemoveButton"] = HelmDeed.DeployCrew,
    }.ToFrozenDictionary();

    /// <summary>Shown in place of the icon.</summary>
    public SpriteDesign? Sprite { get; init; }

    /// <summary>In what the price is paid, where the icon says what for.</summary>
    public SpriteDesign? CostSign { get; init; }

    /// <summary>The option leads to where the thing can be improved, and the running guide asks for that.</summary>
    public bool IsGuided { get; init; }

    /// <summary>The player can't pay for it.</summary>
    public bool IsTooExpensive { get; init; }

    public bool IsEnabled { get; init; } = true;

    /// <summary>Why it won't work now, or what it would spoil, told before the click.</summary>
    public string Refusal { get; init; } = "";

    /// <summary>The option as this player gets it: those who rank too low for it are told so.</summary>
    internal SelectionOption ForRank() => !deeds.TryGetValue(Name, out HelmDeed deed) || FleetRights.Has(deed) ? this
        : this with { Click = () => FleetRights.Allow(deed), Refusal = FleetRights.Refuse(deed) };

    /// <summary>All that the player sees of the option.</summary>
    internal (string, string, SpriteDesign?, SpriteDesign?, bool, bool, string) Looks =>
        (Name, Caption, Sprite, CostSign, IsTooExpensive, IsEnabled, Refusal);
}
