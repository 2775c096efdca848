using Orvane.LocalServer;
using Orvane.Model.Shared.Enums;

namespace Orvane.Headless;

/// <summary>The activities for new players of a regional server.</summary>
public static class FirstWeeks
{
    /// <summary>The player's account is of today, and they have won a battle since.</summary>
    public static Player BeginFirstWeek(this Player player)
    {
        player.See(static owner =>
        {
            DeedDay today = new() { Date = owner.Now.Date };
            for (ObjectiveType deed = 0; deed <= ObjectiveType.WinPVPBattles; deed++)
                today.Counts.Add(deed == ObjectiveType.WinPVPBattles ? 1 : 0);
            owner.Save(today);
            return owner.Change(user => user.CreationDate = owner.Now);
        });
        return player;
    }
}
