/*
 * Counts who listens for joining a fleet while a gallery ship is hidden and shown three times and
 * then destroyed: a handler added at each showing without being removed would raise the count
 * above one.
 */
using Orvane.Game.Entities.Gallery;
using Orvane.Game.Social;
using Orvane.Headless;

namespace Orvane.Game.Tests.Entities;

public sealed class FleetHandlerTests
{
    [Fact]
    public void What_is_gone_does_not_hear_of_the_fleet_any_more()
    {
        Bench game = Player.Aboard(103).PlayAboard();
        game.Show("ShipGalleryScene");
        SceneObject ship = game.Stage.Find<ShipGallery>()!.Ship.Object!;
        game.Do(() => Assert.Single(AllianceManager.Instance.joinedAllianceDelegate!.GetInvocationList()));
        for (int i = 0; i < 3; i++)
        {
            ship.Active = false;
            game.Run(0.1f);
            ship.Active = true;
            game.Run(0.1f);
        }
        game.Do(() => Assert.Single(AllianceManager.Instance.joinedAllianceDelegate!.GetInvocationList()));
        ship.Destroy();
        game.Run(0.1f);
        // A delegate becomes null when its last handler is removed.
        game.Do(() => Assert.Null(AllianceManager.Instance.joinedAllianceDelegate));
    }
}
