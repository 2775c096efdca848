using Orvane.LocalServer;
using Orvane.Model.Shared.Enums;

namespace Orvane.Headless;

/// <summary>The activities for new players of a regional server.</summary>
public static class FirstWeeks
{
    private const int DaysOfAllProgrammes = 42;

    /// <summary>Waits for that day of the activities, from 1, in a week in which all of them begin with their first program.</summary>
    public static Player WaitForActivities(this Player player, int day)
    {
        int today = (int)(player.Now - Turn.Origin).TotalDays;
        player.Clock.Move(TimeSpan.FromDays(DaysOfAllProgrammes - today % DaysOfAllProgrammes + day - 1));
        return player;
    }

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
