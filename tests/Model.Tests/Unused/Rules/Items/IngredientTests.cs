/*
 * Checks that ingredient lists are read entry by entry, with enhancements and repeated items kept,
 * and that the dictionary form merges repeats before it is written back.
 */
using Orvane.Model.Designs.Items;
using Orvane.Model.Rules.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Rules.Items;

public sealed class IngredientTests
{
    /// <summary>
    /// The world makes itself the current lookup when constructed, so the helper can find designs
    /// 12 and 45 without being handed it.
    /// </summary>
    public IngredientTests() =>
        new TestWorld().With(12, new ItemDesign { ItemDesignId = 12 }).With(45, new ItemDesign { ItemDesignId = 45 });

    [Fact]
    public void Ingredients_can_be_enhanced_and_named_twice()
    {
        // A missing count means 1, and the brackets hold the enhancement and its value. Item 12
        // stays in two entries here.
        List<(ItemDesign? Design, int Quantity, EnhancementType Enhancement, double Value)> list =
            IngredientHelper.ItemDesignXQuantityListFromString("item:12x3|45(Attack,1.5)x2|12");
        Assert.Equal([(12, 3, EnhancementType.None, 0), (45, 2, EnhancementType.Attack, 1.5), (12, 1, EnhancementType.None, 0)],
            list.Select(entry => (entry.Design!.ItemDesignId, entry.Quantity, entry.Enhancement, entry.Value)));

        // Both entries find the same design, so they share a key and 3 + 2 gives 5.
        Dictionary<ItemDesign, int> together = IngredientHelper.ItemDesignXQuantityDictionaryFromString("12x3|12x2");
        Assert.Equal("12x5", IngredientHelper.GenerateItemDesignXQuantityStringFromDictionary(together));
    }
}
