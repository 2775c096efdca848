using Orvane.Art.Drawing;
using Orvane.Art.Items;
using Orvane.Art.Output;

namespace Orvane.Art.Interface;

/// <summary>What a captain steers a fight with. Code tints most of it, so what is tinted is pale.</summary>
public static class BattleControls
{
    public static IEnumerable<Sprite> DrawAll() =>
    [
        new("ui/battle/room", RoomPlate()) { Border = 9 },
        new("ui/battle/charge", Charge()) { Border = 4 },
        new("ui/battle/power/rack", Rack()) { Border = 4 },
        new("ui/battle/power/slots", Slots()) { Border = 2 },
        new("ui/battle/power/cell", Cell(Palette.Gold)) { Border = 2 },
        new("ui/battle/power/cell-large", LargeCell()) { Border = 3 },
        new("ui/battle/power/critical", Critical()),
        new("ui/battle/power/column", Column()) { Border = 7 },
        new("ui/battle/key", Key(pressed: false)) { Border = 7 },
        new("ui/battle/key-pressed", Key(pressed: true)) { Border = 7 },
        new("ui/battle/key-half", HalfKey(pressed: false)) { Border = 6 },
        new("ui/battle/key-half-pressed", HalfKey(pressed: true)) { Border = 6 },
        new("ui/battle/page", Page()),
        new("ui/battle/aim", Aim()),
        new("ui/battle/aiming", Aiming()),
        new("ui/battle/empty", Empty()),
        new("ui/battle/stunned", Stunned()),
        new("ui/battle/gift", Gift()),
        new("ui/battle/start/swords", Swords()),
        new("ui/battle/start/ring", StartRing()),
    ];

    /// <summary>Holds a room's sign and lets its loading show behind it.</summary>
    private static Canvas RoomPlate()
    {
        var plate = new Canvas(28, 28);
        new Shape(28, 28).Polygon((4, 0), (24, 0), (28, 4), (28, 24), (24, 28), (4, 28), (0, 24), (0, 4)).Paint(plate, new(Palette.Ink));
        new Shape(28, 28).Polygon((4, 1), (24, 1), (27, 4), (27, 24), (24, 27), (4, 27), (1, 24), (1, 4))
            .Paint(plate, new(Palette.Iron, Palette.Steel, Palette.Silver, Palette.Pearl), 0.5, 2);
        new Shape(28, 28).Polygon((5, 3), (23, 3), (25, 5), (25, 23), (23, 25), (5, 25), (3, 23), (3, 5)).Paint(plate, new(Palette.Ink));
        new Shape(28, 28).Polygon((5, 4), (23, 4), (24, 5), (24, 23), (23, 24), (5, 24), (4, 23), (4, 5)).Paint(plate, new(Palette.Night));
        foreach (var (x, y) in new[] { (2, 13), (25, 13), (13, 2), (13, 25) })
            plate.Fill(x, y, x is 2 or 25 ? 1 : 2, x is 2 or 25 ? 2 : 1, Palette.Cyan);
        return plate;
    }

    private static Canvas Charge()
    {
        var charge = new Canvas(20, 20);
        for (int y = 0; y < 20; y++) charge.Fill(0, y, 20, 1, y % 4 == 3 ? Palette.Steel : y % 4 == 0 ? Palette.Pearl : Palette.Silver);
        foreach (int x in new[] { 0, 19 })
            foreach (int y in new[] { 0, 19 }) charge[x, y] = default;
        return charge;
    }

    private static Canvas Rack()
    {
        var rack = new Canvas(14, 14);
        rack.Fill(1, 0, 12, 14, Palette.Ink);
        rack.Fill(0, 1, 14, 12, Palette.Ink);
        rack.Frame(1, 1, 12, 12, Palette.Steel);
        rack.Fill(2, 1, 10, 1, Palette.Silver);
        rack.Fill(2, 2, 10, 10, Palette.Night);
        return rack;
    }

    /// <summary>Lies behind the cells and is seen where power is missing.</summary>
    private static Canvas Slots()
    {
        var slots = new Canvas(8, 8);
        slots.Fill(0, 0, 8, 8, Palette.Navy);
        slots.Fill(0, 0, 8, 1, Palette.Ink);
        slots.Fill(0, 0, 1, 8, Palette.Ink);
        return slots;
    }

    private static Canvas Cell(Ramp ramp)
    {
        var cell = new Canvas(8, 6);
        cell.Fill(0, 0, 8, 6, ramp[3]);
        cell.Fill(0, 0, 8, 1, ramp[4]);
        cell.Fill(0, 5, 8, 1, ramp[2]);
        cell.Fill(1, 1, 2, 1, Palette.Snow);
        return cell;
    }

    private static Canvas LargeCell()
    {
        var cell = new Canvas(12, 8);
        cell.Draw(Panels.Stretch(Cell(Palette.Gold), 2, 12, 8), 0, 0);
        foreach (int x in new[] { 0, 11 })
            foreach (int y in new[] { 0, 7 }) cell[x, y] = default;
        cell.Fill(9, 2, 1, 4, Palette.Orange);
        return cell;
    }

    /// <summary>A reactor that says so itself.</summary>
    private static Canvas Critical()
    {
        var sign = new Canvas(18, 18);
        new Shape(18, 18).Polygon((9, 1), (17, 16), (1, 16)).Paint(sign, Palette.Red, 0.6, 2);
        new Shape(18, 18).Polygon((10.5, 4.5), (6, 10.5), (8.7, 10.5), (7.5, 15), (12, 8.8), (9.3, 8.8)).Paint(sign, new(Palette.Flare));
        sign.Outline(Palette.Ink);
        return sign;
    }

    private static Canvas Column()
    {
        var column = new Canvas(22, 30);
        column.Draw(Panels.Stretch(Panels.Panel(Palette.Night, Palette.Steel, Palette.Silver), 8, 22, 30), 0, 0);
        column.Fill(5, 4, 12, 22, Palette.Ink);
        foreach (int y in new[] { 3, 26 }) column.Fill(9, y, 4, 1, Palette.Amber);
        return column;
    }

    private static Canvas Key(bool pressed)
    {
        var key = new Canvas(24, 24);
        int top = pressed ? 3 : 1;
        key.Fill(1, 0, 22, 24, Palette.Ink);
        key.Fill(0, 1, 24, 22, Palette.Ink);
        key.Fill(1, top, 22, 22 - (pressed ? 2 : 0), Palette.Night);
        key.Fill(1, top, 22, 18, pressed ? Palette.Slate : Palette.Iron);
        key.Fill(2, top, 20, 1, pressed ? Palette.Iron : Palette.Silver);
        foreach (var (x, y) in new[] { (3, top + 3), (20, top + 3), (3, top + 14), (20, top + 14) }) key.Dot(x, y, Palette.Steel);
        return key;
    }

    /// <summary>One of two that share a place.</summary>
    private static Canvas HalfKey(bool pressed) => Panels.Stretch(Key(pressed), 7, 24, 18);

    private static Canvas Page()
    {
        Canvas page = Panels.Stretch(Key(pressed: false), 7, 20, 20);
        foreach (int y in new[] { 4, 9 })
            for (int i = 0; i < 4; i++)
            {
                page.Fill(9 - i, y + i, 2, 1, Palette.Snow);
                page.Fill(9 + i, y + i, 2, 1, Palette.Snow);
            }
        return page;
    }

    private static Canvas Aim()
    {
        var aim = new Canvas(17, 17);
        new Shape(17, 17).Disc(8.5, 8.5, 6.6).Without(new Shape(17, 17).Disc(8.5, 8.5, 4.9)).Paint(aim, new(Palette.Snow));
        foreach (var (x, y, w, h) in new[] { (8, 1, 1, 5), (8, 11, 1, 5), (1, 8, 5, 1), (11, 8, 5, 1) })
            aim.Fill(x, y, w, h, Palette.Amber);
        aim.Dot(8, 8, Palette.Scarlet);
        aim.Outline(Palette.Ink);
        return aim;
    }

    /// <summary>Four hooks that close on what is chosen.</summary>
    private static Canvas Aiming()
    {
        var hooks = new Canvas(28, 28);
        foreach (var (x, y, dx, dy) in new[] { (1, 1, 1, 1), (26, 1, -1, 1), (1, 26, 1, -1), (26, 26, -1, -1) })
        {
            for (int i = 0; i < 8; i++)
            {
                hooks[x + dx * i, y] = hooks[x, y + dy * i] = i < 6 ? Palette.Amber : Palette.Orange;
                if (i is > 0 and < 7) hooks[x + dx * i, y + dy] = hooks[x + dx, y + dy * i] = Palette.Scarlet;
            }
            hooks[x + dx * 3, y + dy * 3] = hooks[x + dx * 4, y + dy * 4] = Palette.Amber;
        }
        hooks.Outline(Palette.Ink);
        return hooks;
    }

    /// <summary>Stands where ammunition would be.</summary>
    private static Canvas Empty()
    {
        var empty = new Canvas(16, 16);
        new Shape(16, 16).Disc(8, 8, 6.6).Without(new Shape(16, 16).Disc(8, 8, 4.4)).Bar(4, 4, 12, 12, 2)
            .Paint(empty, Palette.Red, 0.65, 1.5);
        empty.Outline(Palette.Ink);
        return empty;
    }

    private static Canvas Stunned()
    {
        var stunned = new Canvas(20, 20);
        new Shape(20, 20).Polygon((11.5, 1), (3, 10.5), (8, 10.5), (5.5, 18.5), (15, 7.5), (10, 7.5))
            .Paint(stunned, Palette.Blue, 0.9, 1.5);
        new Shape(20, 20).Bar(11, 12, 18, 19, 2).Bar(18, 12, 11, 19, 2).Paint(stunned, Palette.Red, 0.75, 1);
        stunned.Outline(Palette.Ink);
        return stunned;
    }

    /// <summary>Over somebody who has been waiting for this.</summary>
    private static Canvas Gift()
    {
        var gift = new Canvas(24, 24);
        gift.Glow(12, 12, 12, Palette.Amber, 0.45);
        gift.Ball(12, 12, 8, Palette.Purple, 0);
        new Shape(24, 24).Polygon(Honors.Star(12, 12.2, 6.4)).Paint(gift, Palette.Gold, 0.8, 1.5);
        return gift;
    }

    private static Canvas Swords()
    {
        var swords = new Canvas(96, 96);
        foreach (int side in new[] { 1, -1 })
        {
            double X(double x) => side == 1 ? x : 96 - x;
            new Shape(96, 96).Polygon((X(14), 10), (X(24), 13), (X(72), 62), (X(66), 69), (X(17), 20))
                .Paint(swords, Palette.Metal, 0.75, 3);
            new Shape(96, 96).Bar(X(58), 76, X(78), 56, 6).Paint(swords, Palette.Gold, 0.65, 2);
            new Shape(96, 96).Bar(X(69), 66, X(82), 80, 6).Paint(swords, Palette.Wood, 0.5, 2);
            new Shape(96, 96).Disc(X(84), 82, 5).Paint(swords, Palette.Red, 0.65, 2);
        }
        swords.Outline(Palette.Ink);
        return swords;
    }

    private static Canvas StartRing()
    {
        var ring = new Canvas(128, 128);
        new Shape(128, 128).Disc(64, 64, 60).Without(new Shape(128, 128).Disc(64, 64, 54)).Paint(ring, Palette.Red, 0.6, 2);
        new Shape(128, 128).Disc(64, 64, 51).Without(new Shape(128, 128).Disc(64, 64, 49.6)).Paint(ring, new(Palette.Amber));
        for (int i = 0; i < 24; i++)
        {
            double angle = i * Math.Tau / 24;
            double near = i % 6 == 0 ? 40 : 45;
            new Shape(128, 128)
                .Bar(64 + Math.Cos(angle) * near, 64 + Math.Sin(angle) * near, 64 + Math.Cos(angle) * 50,
                    64 + Math.Sin(angle) * 50, i % 6 == 0 ? 4 : 2)
                .Paint(ring, new(i % 6 == 0 ? Palette.Flare : Palette.Orange));
        }
        ring.Outline(Palette.Ink);
        return ring;
    }
}
