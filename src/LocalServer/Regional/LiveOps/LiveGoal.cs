namespace Orvane.LocalServer;

/// <summary>What an offer of a regional activity asks for.</summary>
public enum LiveGoal
{
    None,
    Deeds,

    /// <summary>Ridudiv.</summary>
    Spent,

    /// <summary>Of the activity.</summary>
    Experience,

    /// <summary>Hundredths that were paid in the store.</summary>
    PaidSum,

    /// <summary>Days with a purchase.</summary>
    PaidDays,

    /// <summary>Days since the first purchase; that one is the first.</summary>
    DaysSincePaid,

    /// <summary>Of the activity's tasks.</summary>
    TasksDone,
}
