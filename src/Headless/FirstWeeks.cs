using Orvane.LocalServer;
using Orvane.Model.Shared.Enums;

namespace Orvane.Headless;

/// <summary>The activities for new players of a regional server.</summary>
public static class FirstWeeks
{
    /// <summary>The player's account is of today, and they have won a battle since.</summary>
    public static Player BeginFirstWeek(this Player player)
    {
        player.Do(static owner =>
        {
            DeedDay today = new() { Date = owner.Now.Date };
            today.Counts.AddRange([.. new int[(int)ObjectiveType.WinPVPBattles], 1]);
            owner.Save(today);
            owner.Change(user =>
            {
                user.CreationDate = owner.Now;
                // Their till holds enough for what is sold in that week.
                user.RidudivFromTill = -500;
            });
        });
        return player;
    }
}
