using Orvane.Model.Records.Account;
using Orvane.Model.Rules;

namespace Orvane.Model.Tests.Rules;

public sealed class NameTests
{
    [Theory]
    [InlineData("  Åse   O'Brien-Łuk Jr. ", null)]
    [InlineData("प्रिया शर्मा", null)]
    [InlineData("   ", "Please type a name.")]
    [InlineData("Twenty-four letters fit.", null)]
    [InlineData("Twenty-five letters don't.", "A name has up to 24 letters. Please choose a shorter one.")]
    [InlineData("<b>Ada</b>", "A name has letters, digits, blanks, hyphens, apostrophes and periods. Please leave out the others.")]
    [InlineData("Maud\uffa0", "A name has letters, digits, blanks, hyphens, apostrophes and periods. Please leave out the others.")]
    [InlineData("Ma\u0261nus", "A name has letters, digits, blanks, hyphens, apostrophes and periods. Please leave out the others.")]
    [InlineData("Ma\u2d5d", "A name has letters, digits, blanks, hyphens, apostrophes and periods. Please leave out the others.")]
    [InlineData("\ufeb3\ufefc\ufee1", "A name has letters, digits, blanks, hyphens, apostrophes and periods. Please leave out the others.")]
    [InlineData("\ufb58\ufb7a", "A name has letters, digits, blanks, hyphens, apostrophes and periods. Please leave out the others.")]
    [InlineData("سلام", null)]
    [InlineData("Аdam", "A name has letters of one alphabet. Those of two can look alike.")]
    [InlineData("Адам 王 2", null)]
    public void A_name_can_be_read_and_drawn(string name, string? refusal)
    {
        _ = new TestWorld();
        Assert.Equal(refusal, Names.Refuse(name));
    }

    [Fact]
    public void Letters_with_accents_stand_among_those_without() =>
        Assert.Equal(["adler", "Äpfel", "Åse", "élan", "Erz", "Łuk", "Träger", "Trommler", "Über", "żuk", "Бор"],
            new[] { "Бор", "żuk", "Träger", "Łuk", "Erz", "Åse", "Trommler", "Über", "élan", "adler", "Äpfel" }.OrderBy(Names.SortKey,
                StringComparer.Ordinal));

    /// <summary>Colors are for members, and take up room on the tag but not in the name.</summary>
    [Theory]
    [InlineData("<color=red>Ada  Twenty-four letters</color>", false, "Ada Twenty-four letters", null)]
    [InlineData("<color=red>Ada</color>", true, "<color=red>Ada</color>", null)]
    [InlineData("Unit Ω", false, "Unit Ω", null)]
    [InlineData("さくら\u3000\u00a0ひめ\u3000", false, "さくら ひめ", null)]
    [InlineData("O’Neil D´Arcy", false, "O'Neil D'Arcy", null)]
    [InlineData("<color=red></color>", true, "<color=red></color>", "Please type a name.")]
    public void A_name_tag_says_what_its_captain_may_write(string typed, bool isMember, string tag, string? refusal)
    {
        TestWorld world = new();
        OvUser captain = world.User = new() { VipExpiryDate = isMember ? world.Now.AddDays(1) : default };
        Assert.Equal((tag, refusal), (Names.OnTag(typed, captain), Names.RefuseTag(typed)));
    }
}
