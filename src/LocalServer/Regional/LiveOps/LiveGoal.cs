namespace Orvane.LocalServer;

/// <summary>What an offer of a regional activity asks for.</summary>
public enum LiveGoal
{
    None,
    Deeds,

    /// <summary>Ridudiv.</summary>
    Spent,

    /// <summary>Experience in the activity.</summary>
    Experience,

    /// <summary>Hundredths that were paid in the store.</summary>
    PaidSum,

    /// <summary>Days with a purchase.</summary>
    PaidDays,

    /// <summary>Days since the first purchase; that one is the first.</summary>
    DaysSincePaid,

    /// <summary>How many of the activity's tasks are done.</summary>
    TasksDone,
}
