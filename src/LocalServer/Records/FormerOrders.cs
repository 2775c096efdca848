namespace Orvane.LocalServer;

/// <summary>
/// The orders that crew and rooms came with in older games. Whoever still has just these gets today's at the next look; what captains have
/// changed stays.
/// </summary>
internal static class FormerOrders
{
    /// <summary>What waits for intruders, crafts or the like took a share of the power from the first second.</summary>
    private const string Waiting = "21, 2102, 2103, 23, 2302, 2303, 28, 2802, 29, 2902, 2903, 2921, 2922, 2923, 2941, 2942, 2943, 31, 3102";

    /// <summary>Conditions with their actions, and the kinds of people who had them.</summary>
    private static readonly (string Orders, string Designs)[] ofCrew =
    [
        ("105:81", "101, 104, 110, 112, 122, 132, 134, 144, 148, 160"),
        ("105:81 1:41", "101, 110, 113, 114, 122, 134, 144, 147, 151, 155"),
        ("105:81 74:51 1:41", "101, 110, 113, 122, 134, 144, 151, 155"),
        ("74:81", "102, 106, 109, 116, 124, 126, 130, 135, 140, 145, 153, 154, 159"),
        ("1:81 1:41", "102"),
        ("102:81 1:41", "102, 123, 127, 133"),
        ("101:81 1:41", "102, 123, 127, 133"),
        ("102:81 33:29 1:41", "103, 115, 117, 128, 142, 149"),
        ("102:81 74:51 33:29 1:41", "103, 115, 117, 128, 141, 142, 149, 150"),
        ("102:81 74:51 38:29 33:29", "103, 115, 117, 128, 141, 142, 149, 150"),
        ("105:81 38:29 1:41", "104, 112, 120, 132, 137, 148, 160"),
        ("105:81 74:51 121:47 38:29 1:41", "104, 112, 120, 126, 132, 137, 148, 154, 160"),
        ("24:81 74:51 121:47 38:29 1:41", "104, 112, 120, 126, 132, 137, 154"),
        ("107:81 43:29 1:12", "105, 118, 129, 136, 146, 157"),
        ("1:81 43:29 1:12 33:29", "105, 118, 129, 131, 146"),
        ("72:81 38:29 1:41", "106, 119, 126, 135, 154"),
        ("102:81", "107, 125"),
        ("102:81 38:29 1:41", "107, 125, 143, 243, 244, 245, 246, 247, 248, 249, 250, 251, 252, 253, 254"),
        ("101:81 38:29 1:41", "107, 125, 143"),
        ("74:81 43:29 1:12", "108, 111"),
        ("95:81 43:29 1:12 33:29", "108, 152"),
        ("1:81 33:29 1:41", "109, 116, 124, 130, 140, 141, 145, 153, 159"),
        ("107:81 43:29 1:12 33:29", "111, 136, 157"),
        ("1:81", "113, 114, 123, 127, 137, 147, 155"),
        ("105:81 74:51 121:47 1:41", "114, 147"),
        ("24:81 74:51 121:47 1:41", "114, 147"),
        ("107:81", "121, 133, 138, 158"),
        ("107:81 43:29 1:41", "121, 138, 156, 158"),
        ("72:81 74:51 38:29 1:41", "126, 154"),
        ("43:29 1:12", "131"),
        ("24:81 43:29 1:12 33:29", "131"),
        ("75:81 43:29 1:12", "139"),
        ("75:81 43:29 1:12 33:29", "139"),
        ("1:81 74:51 33:29 1:41", "141"),
        ("108:81", "156"),
    ];

    public static void Drop(Store store)
    {
        Mark(store, "Room", "1:6", Waiting);
        foreach ((string orders, string designs) in ofCrew) Mark(store, "Character", orders, designs);
        Clear(store);
    }

    /// <summary>Captains ran to and fro between the bridge and each gun that had a scratch.</summary>
    public static void DropOfCaptains(Store store)
    {
        Mark(store, "Character", "101:81 38:29 1:41", string.Join(", ", Enumerable.Range(243, 12)));
        Mark(store, "Character", "105:81 38:29 1:41", string.Join(", ", Enumerable.Range(237, 6)));
        Clear(store);
    }

    /// <summary>Racks came without an order to load what one buys for them, and went on with their own rockets.</summary>
    public static void DropOfRacks(Store store)
    {
        Mark(store, "Room", "1:1 1:11", "7, 702, 703, 704, 705, 706, 707, 708, 709, 710");
        Clear(store);
    }

    /// <summary>
    /// Neighbors' starbases loaded the first kind of ammunition, and whoever took the helm brought kinds of which there is none.
    /// </summary>
    public static void RenewOfStarbases(Store store)
    {
        foreach (string orders in new[] { "1:1 1:12 1:61", "1:1 1:61" })
            store.Run($"""
                update records set text = replace(text, ' ActionTypeId="61"', ' ActionTypeId="67"')
                    where owner < 10000 and {HasJust("Room", orders)};
                """);
    }

    private static void Clear(Store store) =>
        store.Run("""
            update records set text = substr(text, 1, instr(text, '<' || kind || 'Actions>') + length(kind) + 8)
                    || substr(text, instr(text, '</' || kind || 'Actions>'))
                where text like '%</' || kind || 'Actions>%' and id in (select id from records where kind = 'Untaught');
            """);

    private static void Mark(Store store, string kind, string orders, string designs)
    {
        string design = $" {kind}DesignId=\"";
        store.Run($"""
            insert or ignore into records (kind, id, owner, text)
                select 'Untaught', id, owner, '<Untaught UntaughtId="' || id || '"/>' from records
                where {HasJust(kind, orders)}
                    and cast(substr(text, instr(text, '{design}') + {design.Length}) as integer) in ({designs});
            """);
    }

    private static string HasJust(string kind, string orders)
    {
        string[][] lines = [.. orders.Split(' ').Select(static line => line.Split(':'))];
        string own = string.Concat(lines.Select(line => $"%<{kind}Action ConditionTypeId=\"{line[0]}\" ActionTypeId=\"{line[1]}\""));
        string more = string.Concat(Enumerable.Repeat($"%<{kind}Action ", lines.Length + 1));
        return $"kind = '{kind}' and text like '{own}%' and text not like '{more}%'";
    }
}
