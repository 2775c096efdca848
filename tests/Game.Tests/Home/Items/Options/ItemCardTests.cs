using Orvane.Game.Home.Items;
using Orvane.Game.Home.Items.Options;
using Orvane.Game.SeasonPass;
using Orvane.Game.Store;

namespace Orvane.Game.Tests.Home.Items.Options;

public sealed class ItemCardTests
{
    private const int TapeRobot = 2391, ThisSideUp = 3741;

    [Fact]
    public void What_nothing_holds_before_a_research_says_so_but_not_at_the_helm_where_nobody_can_begin_it()
    {
        Player player = Player.AtHome(shipLevel: 5);
        player.JoinStarbase();
        Bench game = player.PlayAboard();
        Assert.Contains("Research Module Sockets first", Read(TapeRobot));
        Assert.Contains("Research Sticker Album first", Read(ThisSideUp));

        player.TakeHelm(game, AllianceMembership.Lieutenant);
        Assert.DoesNotContain("Research", Read(TapeRobot));

        string Read(int item)
        {
            game.Do(() => InfoCards.ShowItemInfoPanel(ItemManager.Instance.GetItemDesignByID(item)));
            game.Run(1);
            string text = game.Stage.Find<ItemCard>()!.itemDescriptionText.Value;
            game.Do(() => game.Stage.Find<BPItemInfoPanel>()!.CloseMenu());
            game.Run(1);
            return text;
        }
    }
}
