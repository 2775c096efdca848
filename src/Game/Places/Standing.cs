using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Net.Account;
using Orvane.Game.Social.Chat;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Places;

/// <summary>As whom the player acts, and what they may do as such.</summary>
public abstract class Standing
{
    /// <summary>The tutorial, guides and tips show the player what to do next.</summary>
    public abstract bool Learns { get; }

    /// <summary>Trophies, achievements and seasons count for the player.</summary>
    public abstract bool HasCareer { get; }

    /// <summary>The player can change with which account they play, and in which language.</summary>
    public abstract bool HasAccount { get; }

    /// <summary>In their fleet the player gives and takes, fights, leads others, and can leave.</summary>
    public abstract bool ActsInFleet { get; }

    /// <summary>Why the player only reads the chats; none when they can write.</summary>
    public abstract string? Silence { get; }

    /// <summary>The tabs that the chat doesn't have here.</summary>
    public abstract ChatMenuTab[] HiddenChats { get; }

    /// <summary>The tab with which the chat opens, whichever was open last.</summary>
    public abstract ChatMenuTab? FirstChat { get; }

    public abstract bool Allows(HelmDeed deed);
}

internal sealed class HomeStanding : Standing
{
    public override bool Learns => true;
    public override bool HasCareer => true;
    public override bool HasAccount => true;
    public override bool ActsInFleet => true;
    public override string? Silence => null;

    public override ChatMenuTab[] HiddenChats => FeatureManager.marketButtonDisabledNoResearch
        && ResearchManager.Instance.GetHighestCompletedResearchOfType(ResearchDesignType.TradeCapacity) == null ? [ChatMenuTab.Market] : [];

    public override ChatMenuTab? FirstChat => null;
    public override bool Allows(HelmDeed deed) => true;
}

/// <summary>Whoever is at the helm acts for the fleet, as far as their rank reaches.</summary>
internal sealed class StarbaseStanding : Standing
{
    public override bool Learns => false;
    public override bool HasCareer => false;
    public override bool HasAccount => false;
    public override bool ActsInFleet => false;
    public override string Silence => "联盟基地暂不支持发言";
    public override ChatMenuTab[] HiddenChats { get; } = [ChatMenuTab.Market, ChatMenuTab.Friends, ChatMenuTab.Settings];
    public override ChatMenuTab? FirstChat => ChatMenuTab.Alliance;

    public override bool Allows(HelmDeed deed) =>
        deed != HelmDeed.None && UserManager.OriginalOvUser is { } visitor && visitor.AllianceMembership >= HelmRules.RankFor(deed);
}

internal sealed class LeagueStanding : Standing
{
    public override bool Learns => false;
    public override bool HasCareer => true;
    public override bool HasAccount => true;
    public override bool ActsInFleet => true;
    public override string? Silence => null;

    /// <summary>Players only talk there.</summary>
    public override ChatMenuTab[] HiddenChats { get; } =
        [ChatMenuTab.Alliance, ChatMenuTab.Market, ChatMenuTab.Friends, ChatMenuTab.Inbox, ChatMenuTab.Settings];

    public override ChatMenuTab? FirstChat => null;
    public override bool Allows(HelmDeed deed) => true;
}
