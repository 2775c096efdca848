using Orvane.Game.Settings.Players;

namespace Orvane.Game.Tests.Settings.Players;

public sealed class ProfileTests
{
    [Fact]
    public void A_membership_ends_in_days_hours_or_minutes()
    {
        Bench game = Player.AtHome().PlayAboard();
        game.ShowPanel(nameof(UserProfileMenuPanel));
        foreach ((int minutes, string left) in new[] { (2881, "2 days"), (1441, "1 day"), (1440, "24 hours"), (60, "60 minutes") })
        {
            game.Do(() =>
            {
                My.User.VipExpiryDate = My.Now.AddMinutes(minutes + 0.5);
                UserProfileMenuPanel.Shown!.UpdateProfile(My.User);
            });
            Assert.Equal($"Subscription: Expires in {left}", game.TextOf("subscriptionText"));
        }
    }
}
