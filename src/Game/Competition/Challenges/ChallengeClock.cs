namespace Orvane.Game.Competition.Challenges;

/// <summary>How a challenge's time is told, wherever it is offered.</summary>
internal static class ChallengeClock
{
    extension(ChallengeDesign challenge)
    {
        /// <summary>Until it begins, then until it ends. It changes each second.</summary>
        public string TimeText
        {
            get
            {
                DateTime now = SharedManager.Instance.CurrentTime();
                return challenge.EndDate < now ? "Expired".Translate()
                    : now < challenge.StartDate ? Left("Starts in:", challenge.StartDate - now)
                    : Left("Expires in:", challenge.EndDate - now);
            }
        }
    }

    private static string Left(string label, TimeSpan time) => $"{label.Translate()} {SharedManager.Instance.ConvertTimeToString((int)time.TotalSeconds)}";
}
