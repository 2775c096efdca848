/*
 * Puts designs that point to one another by id into a test world and checks what they work out
 * from it: their level, the next and the top design of their line, and whether something can be
 * made of them. The designs look each other up through the world, so a whole line has to be there
 * before a result is read. xUnit makes a new instance for each test, so every test begins with a
 * fresh world.
 */
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Research;

namespace Orvane.Model.Tests.Designs;

/// <summary>Designs that follow one another. A mistake in a table must not hang the game.</summary>
public sealed class LineTests
{
    private readonly TestWorld world = new();

    [Fact]
    public void Items_and_achievements_count_their_steps_from_the_first_one()
    {
        for (int id = 1; id <= 3; id++)
        {
            // Each design names the one before it. The first names 0, which no design here has, so
            // the line begins there with level 1.
            world.With(id, new ItemDesign { ItemDesignId = id, ParentItemDesignId = id - 1 });
            world.With(id, new AchievementDesign { AchievementDesignId = id, ParentAchievementDesignId = id - 1 });
        }
        Assert.Equal([1, 2, 3], world.ListOf<ItemDesign>().Select(item => item.Level));
        Assert.Equal([1, 2, 3], world.ListOf<AchievementDesign>().Select(goal => goal.Level));
    }

    [Fact]
    public void A_line_that_bites_its_tail_ends_there()
    {
        world.With(1, new ItemDesign { ItemDesignId = 1, ParentItemDesignId = 2 })
            .With(2, new ItemDesign { ItemDesignId = 2, ParentItemDesignId = 1 })
            .With(3, new ResearchDesign { ResearchDesignId = 3, RequiredResearchDesignId = 4 })
            .With(4, new ResearchDesign { ResearchDesignId = 4, RequiredResearchDesignId = 3 });
        // Going back from 1 leads to 2 and then to 1 again, which is not counted twice: the level
        // is 2. In the same way the research that starts at 3 has its top at 4.
        Assert.Equal(2, world.Find<ItemDesign>(1)!.Level);
        Assert.Equal(4, world.Find<ResearchDesign>(3)!.TopDesign.ResearchDesignId);
    }

    [Fact]
    public void Research_is_ordered_by_what_it_grants()
    {
        // Within root 1 the arguments 10, 20 and 30 belong to the ids 2, 1 and 3, which gives
        // levels 1, 2 and 3. Design 4 has a root of its own, so its smaller argument does not move
        // the others.
        world.With(1, new ResearchDesign { ResearchDesignId = 1, RootResearchDesignId = 1, Argument = 20, RequiredResearchDesignId = 2 })
            .With(2, new ResearchDesign { ResearchDesignId = 2, RootResearchDesignId = 1, Argument = 10 })
            .With(3, new ResearchDesign { ResearchDesignId = 3, RootResearchDesignId = 1, Argument = 30, RequiredResearchDesignId = 1 })
            .With(4, new ResearchDesign { ResearchDesignId = 4, RootResearchDesignId = 4, Argument = 5 });
        Assert.Equal([2, 1, 3, 1], world.ListOf<ResearchDesign>().Select(research => research.Level));
        Assert.Equal(3, world.Find<ResearchDesign>(2)!.TopDesign.ResearchDesignId);
        Assert.Null(world.Find<ResearchDesign>(4)!.NextDesign);
    }

    [Fact]
    public void An_item_can_be_upgraded_when_something_is_made_of_it()
    {
        // Item 2 takes three of item 1, so item 1 can be upgraded. The part "7x0" has the amount 0
        // and is dropped, also from the text that is read back.
        world.With(1, new ItemDesign { ItemDesignId = 1 }).With(2, new ItemDesign { ItemDesignId = 2, IngredientsString = "1x3|7x0" });
        Assert.Equal([true, false], world.ListOf<ItemDesign>().Select(item => item.CanUpgrade));
        Assert.Equal("1x3", world.Find<ItemDesign>(2)!.IngredientsString);
    }
}
