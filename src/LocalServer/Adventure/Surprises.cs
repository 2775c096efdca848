using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Missions that nobody asked for: some days somebody is at the door when the player comes back.</summary>
internal static class Surprises
{
    public static void Call(Player player)
    {
        if (player.League > 0 || player.ShipIfAny?.ShipDesign is not { } hull || player.Get<OvUser>() is not { Name.Length: > 0 } user)
            return;
        List<OvMessage> visits = player.All<OvMessage>().FindAll(static message => message.MessageType == MessageType.Mission);
        OvMessage? last = visits.LastOrDefault();
        if (last is { ActivityType: not ActivityType.Actioned }) return;
        LastVisit known = player.All<LastVisit>().FirstOrDefault() ?? new() { Date = last?.MessageDate ?? user.CreationDate };
        double quiet = (player.Now - known.Date).TotalSeconds;
        int day = (int)(player.Now - DateTime.UnixEpoch).TotalDays;
        MissionDesign[] near = [.. player.World.Tables.All<MissionDesign>().Where(mission =>
            mission.MissionType == MissionDesignType.Surprise && last?.Argument != $"{mission.MissionDesignId}"
            && quiet >= mission.MinDurationSinceLastEvent && MissionOffers.IsOpen(mission, user, player.Now)
            && MissionOffers.Fits(mission, hull.ShipLevel) && player.Meets(mission.Condition))];
        // The more there are, the sooner somebody comes: whoever hasn't been here, or not for the longest time.
        if (Almanac.Draw(100, day, player.Id) >= near.Sum(static mission => mission.Chance)) return;
        MissionDesign? visit = near.OrderByDescending(static mission => mission.Weight)
            .ThenBy(mission => visits.FindLastIndex(visit => visit.Argument == $"{mission.MissionDesignId}"))
            .ThenBy(mission => Almanac.Draw(int.MaxValue, mission.MissionDesignId, day)).FirstOrDefault();
        if (visit == null) return;
        known.Date = player.Now;
        player.Save(known);
        player.Save(new OvMessage
        {
            MessageType = MessageType.Mission,
            MessageDate = player.Now,
            ToUserId = player.Id,
            MessageString = player.Say("You have a visitor, Captain."),
            UserName = player.Say(visit.MissionTitle),
            Argument = $"{visit.MissionDesignId}",
        });
    }

    /// <summary>The captain opens the door. A visitor who is sent away waits in the inbox, and comes again at the next start.</summary>
    public static void Expect(Player player, MissionDesign mission, int messageId)
    {
        OvMessage visit = Find(player, mission, messageId) ?? throw new Refusal("This mission isn't there any more.");
        visit.ActivityType = ActivityType.MessageOnHold;
        player.Save(visit);
    }

    /// <summary>The captain has chosen what becomes of the visit: that was it.</summary>
    public static void End(Player player, MissionDesign mission)
    {
        OvMessage visit = Find(player, mission) ?? throw new Refusal("This mission isn't there any more.");
        visit.ActivityType = ActivityType.Actioned;
        player.Save(visit);
    }

    /// <summary>The visit never was: the visitor waits in the inbox again.</summary>
    public static void CallBack(Player player, MissionDesign mission)
    {
        if (player.All<OvMessage>().FindLast(message =>
            message.MessageType == MessageType.Mission && message.Argument == $"{mission.MissionDesignId}") is not { } visit) return;
        visit.ActivityType = ActivityType.MessageOnHold;
        player.Save(visit);
    }

    private static OvMessage? Find(Player player, MissionDesign mission, int? messageId = null) =>
        player.All<OvMessage>().Find(message =>
            message is { MessageType: MessageType.Mission, ActivityType: not ActivityType.Actioned }
            && message.Argument == $"{mission.MissionDesignId}" && (messageId ?? message.MessageId) == message.MessageId);
}
