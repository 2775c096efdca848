using Orvane.Art.Drawing;
using Orvane.Art.Output;

namespace Orvane.Art.Crew;

/// <summary>What crew hold in their hand when they work or fight. It points right, and the hand is at its left end.</summary>
internal static class Hands
{
    private static readonly (string Name, string Rows)[] All =
    [
        ("baton", ".......WW .....WW.. ...WW.... bbW......"), ("book", "cccccccc cAYYYYAc cAAAAAAc cAAAAAAc cccccccc KWWWWWWK"),
        ("bottle", "GGGG..... GLLGGGGGB GGGGGGGGB GGGG....."), ("cake", "....R.. ..PPPP. PPPPPPP DDDDDDD WWWWWWW DDDDDDD"),
        ("candle", "...O. ..OF. ...E. ...E. ...E. kkkkk"), ("card", "..RRRR ..RRRR ..RRRR EERRRR EERRRR ..RRRR"),
        ("cheese", "....YY. ..YYYYY YYYYOYY YOYYYYY YYYYYOY"), ("drill", "..RRR.... .RRRRKKKk RRRRRkkkK ..kR..... ..RR....."),
        ("extinguisher", "..kk..... .kKKkk... .RRRR.kk. .RWWR...k .RRRR...."),
        ("fish", "A...AAA.. AA.AAAAA. AAACCCWAA AA.CCCCC. A...CCC.."),
        ("flowers", "....P..Y. ...PYPYOY gg..P.gY. .ggggg... gg..ggP.. .....PYP. ......P.."),
        ("glove", "..RRRR... .RRRRRRR. .RrRrRrR. YYRRRRRR. YY.RRR..."),
        ("hanger", "...kk.. ....k.. ...k... ..DDD.. .D...D. DDDDDDD"), ("iron", ".kkkk... k....k.. RRRRRRR. KKKKKKKK"),
        ("key", "YYY...... Y.YYYYYYY Y.YOOOOOO YYY..Y.YY .....Y..Y"), ("ladle", "SSSSSS.... .....SOOOS .....SOYOS ......SSS."),
        ("lantern", "BBBBBB. .....k. ....kkk ....YFY ....FFF ....YFY ....kkk"),
        ("letter", "EEEEEEEE EBEEEEBE EEBEEBEE EEEBRREE EEEERREE EEEEEEEE"),
        ("match", "......O.. .....OFO. DDDDDRFFO ......O.."), ("mop", "......WK. ......KWW BBBBBBWKW ......KWW ......WKW"),
        ("needles", "K.....K .K...K. ..RRR.. .RrRrR. .RRrRR. .rRRRr. ..RRR.."),
        ("pistol", "KKKKKKKKC kKKKKKkkC ..kkk.... ..RR..... .RR......"),
        ("receipt", "WWW...... WkWWWWWWW WWWkkWkkW ..WWWWWWW .......WW"), ("stamp", "..BB.. ..BB.. ..BB.. .BBBB. kkkkkk RRRRRR"),
        ("stick", ".......EE bbDDDDDEE"), ("stool", "RRRRRRR rrrrrrr .B...B. .BBBBB. B.....B"),
        ("teapot", "...Y..... .RRRRR..R r.RWRRRR. r.RRRRRR. r.RRRRR.. .rRRRR..."),
        ("umbrella", "k.......... k..AAAAA... k.kAcccccAK .k.AAAAA..."),
        ("violin", ".BB.BB.... BDDBDDB... BDkkkkkkkY BDDBDDB... .BB.BB...."),
        ("watering-can", "..GGG...L .G.....LL G.GGGG.L. G.GLGGLL. .GGLGGL.. ..GGGG..."),
    ];

    public static IEnumerable<Sprite> DrawAll() =>
        All.Select(thing => new Sprite($"crew/hand/{thing.Name}", Picture(thing.Rows.Split(' '))));

    private static Canvas Picture(string[] rows)
    {
        var canvas = new Canvas(rows[0].Length + 2, rows.Length + 2);
        canvas.Stamp(1, 1, string.Join('\n', rows), Ink);
        canvas.Outline(Palette.Ink);
        return canvas;
    }

    private static Color Ink(char sign) => sign switch
    {
        'W' => Palette.Snow, 'K' => Palette.Pearl, 'S' => Palette.Silver, 'k' => Palette.Steel,
        'R' => Palette.Scarlet, 'r' => Palette.Crimson,
        'O' => Palette.Orange, 'Y' => Palette.Amber, 'F' => Palette.Flare, 'G' => Palette.Leaf, 'g' => Palette.Jade, 'L' => Palette.Lime,
        'B' => Palette.Clay, 'b' => Palette.Bark, 'D' => Palette.Sand, 'E' => Palette.Cream, 'C' => Palette.Cyan, 'A' => Palette.Azure,
        'c' => Palette.Cobalt, 'P' => Palette.Pink, _ => throw new ArgumentOutOfRangeException(nameof(sign), sign, "no color"),
    };
}
