using Orvane.Game.Net.Transport;

namespace Orvane.Game.Competition.Tournaments;

/// <summary>A star for each of the day's tournament battles; those that are fought are gray.</summary>
public sealed class TournamentBattleButton : Component
{
    public Image[] attemptStarIcons = [];

    protected override void Start() =>
        Follow(static () =>
            (Attempts: SettingsManager.Instance.settings.TournamentBonusScore, Fought: My.User.TournamentBonusScore),
            day =>
            {
                for (int i = 0; i < attemptStarIcons.Length; i++)
                {
                    attemptStarIcons[i].Object.Active = i < day.Attempts;
                    attemptStarIcons[i].Color = i < day.Attempts - day.Fought ? Color.White : new(0.5f, 0.5f, 0.5f);
                }
            });
}
