namespace Orvane.Game.Competition.Challenges;

/// <summary>To whom a challenge is offered, and how its time is told there.</summary>
internal static class ChallengeClock
{
    /// <summary>Captains of smaller ships don't hear of any.</summary>
    public const int LeastShipLevel = 4;

    extension(ChallengeDesign challenge)
    {
        /// <summary>The time until the challenge begins, then until it ends. It changes each second.</summary>
        public string TimeText
        {
            get
            {
                DateTime now = My.Now;
                return challenge.EndDate < now ? "Expired".Translate()
                    : now < challenge.StartDate ? Left("Starts in:", challenge.StartDate - now)
                    : Left("Expires in:", challenge.EndDate - now);
            }
        }
    }

    private static string Left(string label, TimeSpan time) =>
        $"{label.Translate()} {SharedManager.Instance.ConvertTimeToString((int)time.TotalSeconds)}";
}
