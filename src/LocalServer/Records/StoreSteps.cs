namespace Orvane.LocalServer;

/// <summary>
/// How a store of an older game becomes one of this. Each step leads from one version to the next, so a new one comes at the end,
/// and none that players already have is ever changed. Before them the store makes a copy of itself.
/// </summary>
internal static class StoreSteps
{
    public static readonly Action<Store>[] All =
    [
        store => store.Run("""
            create table if not exists records (kind text, id integer, owner integer, text text, primary key (kind, id));
            create index if not exists belongings on records (owner, kind);
            create table if not exists numbers (last integer);
            insert into numbers select 10000 where not exists (select * from numbers);
            """),
        // With the number in it, a player's records are found in their order.
        store => store.Run("drop index belongings; create index belongings on records (owner, kind, id)"),
        store => store.Run("""
            alter table records add column mark;
            create index marked on records (kind, mark, id) where mark is not null;
            create table marks (kind text primary key, field text);
            create table broken (kind text, id integer, owner integer, text text);
            delete from records where kind = 'OrderBill' or owner between 1 and 9999;
            """),
        // Players from before there was a tutorial need none, and no tips.
        store => store.Run("""
            update records set text = replace(replace(text,
                ' TutorialStatus="0"', ' TutorialStatus="71"'),
                ' TipStatus="0"', ' TipStatus="9223372036854775807"')
            where kind = 'User';
            """),
        store => store.Run("""
            create table changes (player integer, kind text, id integer, number integer, lost integer,
                primary key (player, kind, id)) without rowid;
            create index numbered on changes (player, number);
            """),
        // Founded starbases flew the hull that only stands for the price.
        store => store.Run("""
            update records set text = replace(text, ' ShipDesignId="84"', ' ShipDesignId="77"') where kind in ('Ship', 'User');
            """),
        store => store.Run("create index changed on changes (kind, id)"),
        // The league's ships had a copy of the purse that nobody kept up to date.
        store => store.Run("""
            delete from records where kind = 'Item' and owner in (select id from records where kind = 'Layout')
                and (text like '% ItemDesignId="2"%' or text like '% ItemDesignId="3"%');
            """),
        store => store.Run("""
            create table answers (player integer, number text, given integer, text text, primary key (player, number));
            create index given on answers (given);
            """),
        // Some who were hired long ago have never had orders, and stood about in battles.
        store => store.Run("""
            insert into records (kind, id, owner, text)
                select 'Untaught', id, owner, '<Untaught UntaughtId="' || id || '"/>' from records
                where kind = 'Character' and text not like '%<CharacterAction %';
            """),
        // Rooms that were built earlier would take all power before the weapons, and racks without rockets wait for some.
        store => store.Run("""
            update records set text = replace(text, ' ConditionTypeId="1" ActionTypeId="1"', ' ConditionTypeId="1" ActionTypeId="6"')
                where kind = 'Room' and text not like '%<RoomAction %<RoomAction %';
            update records set text = replace(text, ' ConditionTypeId="1" ActionTypeId="67"', ' ConditionTypeId="1" ActionTypeId="61"')
                where kind = 'Room' and (text like '% RoomDesignId="7"%' or text like '% RoomDesignId="70_"%'
                    or text like '% RoomDesignId="710"%');
            """),
        // The league's ships had copies of what can only be taken and spent at home: crates at the rooms, and blueprints of ships.
        store => store.Run("""
            update records set text = substr(text, 1, instr(text, ' SalvageString="') - 1)
                    || substr(text, instr(text, ' SalvageString="') + 16
                        + instr(substr(text, instr(text, ' SalvageString="') + 16), '"'))
                where kind = 'Room' and text like '% SalvageString="%' and owner in (select id from records where kind = 'Layout');
            delete from records where kind = 'Item' and text like '% ItemDesignId="3921"%'
                and owner in (select id from records where kind = 'Layout');
            """),
        // Crew and rooms had kept the orders of the day when they came. Whoever had registered was a guest all the same, and the prize
        // for five of the crew had the number of another.
        store =>
        {
            FormerOrders.Drop(store);
            store.Run("""
                update records set text = replace(text, ' UserType="Unverified"', ' UserType="Verified"')
                    where kind = 'User' and id in (select owner from records where kind = 'Credential');
                update records set text = replace(text, ' AchievementDesignId="7"', ' AchievementDesignId="11"')
                    where kind = 'Achievement' and owner not in
                        (select owner from records where kind = 'Achievement' and text like '% AchievementDesignId="11"%');
                """);
        },
        // The ships of recorded battles were kept as open text, ten times as long.
        store =>
        {
            store.Define("packed", Recording.Pack);
            store.Run("update records set text = packed(text) where kind = 'Recording'");
        },
        FormerOrders.DropOfCaptains,
        // A neighbors' fleet had one member, whoever had joined it.
        store => store.Run("""
            update records set text = replace(text, 'One member so far. He is on his way.', 'We are on our way.') where kind = 'Alliance';
            """),
        FormerOrders.DropOfRacks,
        FormerOrders.RenewOfStarbases,
        // What the league had sent came without orders, and never shot.
        store => store.Run("""
            insert or ignore into records (kind, id, owner, text)
                select 'Untaught', id, owner, '<Untaught UntaughtId="' || id || '"/>' from records
                where kind = 'Room' and text not like '%<RoomAction %' and owner in (select id from records where kind = 'Layout');
            """),
        // It changed what captains had told their crew. Empty, it keeps the numbers of the versions.
        static _ => { },
    ];
}
