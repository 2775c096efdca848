/*
 * Tests how a CharacterPartObject shows what a crew member wears and holds, and how its parts
 * walk. The constructor makes a figure and reads three sprites, two steps of one body picture and
 * a drill. Part then hangs a part under that figure, with sprite 1 as its standing picture and
 * sprite 2 as its action picture. Each test dresses or animates such a part and reads back
 * position, color, outline or sprite name.
 */
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Visuals.Crew;

namespace Orvane.Game.Tests.Entities.Crew.Figures;

public sealed class CrewFigureTests
{
    private readonly Bench bench = Benches.Shipped();
    private readonly CharacterEntity entity = new();
    private readonly SceneObject figure;

    public CrewFigureTests()
    {
        figure = bench.Stage.Create("figure");
        Game.Engine.Media.SpriteManager.Instance.Read("""
            <Sprites><Sprite SpriteId="1" SpriteKey="crew/body/una-wick#1" Width="13" Height="4"/>
            <Sprite SpriteId="2" SpriteKey="crew/body/una-wick#2" Width="13" Height="4"/>
            <Sprite SpriteId="3" SpriteKey="powerDrill" Width="11" Height="7"/></Sprites>
            """);
    }

    [Theory]
    [InlineData(false, -30)]
    [InlineData(true, 30)]
    public void A_worn_weapon_points_forward_and_down_whichever_way_its_owner_looks(bool flipped, float seen)
    {
        CharacterPartObject body = Part(CharacterPartType.Body);
        entity.flipped = flipped;
        figure.Box.Scale = new(flipped ? -1 : 1, 1);
        body.WearView(Drill, ItemSubType.EquipmentWeapon, isUIChar: false);
        body.ShowStandard();
        Matrix3x2 place = body.subPart!.Box.ToRoot;
        Assert.Equal(flipped, place.GetDeterminant() < 0);
        // Multiplying both terms by -1 undoes the mirroring of the x axis before the angle is
        // taken. For the flipped case an angle of 30 means M11 = -cos 30 and M12 = -sin 30;
        // without the mirror that is a turn of -30, the same as for the unflipped owner.
        Assert.Equal(seen, float.RadiansToDegrees(MathF.Atan2(place.M12 * (flipped ? -1 : 1), place.M11 * (flipped ? -1 : 1))), 2);
    }

    [Fact]
    public void A_tool_takes_the_place_of_the_worn_weapon_until_it_is_put_away()
    {
        CharacterPartObject body = Part(CharacterPartType.Body);
        body.WearView(Drill, ItemSubType.EquipmentWeapon, isUIChar: false);
        body.WieldItem("powerDrill");
        Image worn = body.subPart!.Get<Image>()!;
        // The worn weapon is hidden by an alpha of 0, so its object stays and HideItem can give it
        // back by color.
        Assert.Equal((true, new Vector2(9, 4), 0f), (body.wieldItem!.Active, body.wieldItem.Box.Position, worn.Color.A));
        body.Object.Get<Image>()!.FlipX = true;
        // Flipping the image does not move the tool in this test until WieldItem is called again,
        // which mirrors x from 9 to -9.
        body.WieldItem("powerDrill");
        Assert.Equal(new(-9, 4), body.wieldItem.Box.Position);
        body.HideItem();
        Assert.Equal((false, Color.White, new Vector2(2, 1)), (body.wieldItem.Active, worn.Color, body.subPart.Box.Position));
    }

    [Fact]
    public void In_menus_the_outline_goes_around_what_is_worn_and_held_too()
    {
        CharacterPartObject body = Part(CharacterPartType.Body);
        body.characterEntity = new CharacterUIEntity();
        body.Object.Add<SpriteOutline>();
        body.CreateSubPart(Drill, isUIChar: true);
        body.WieldItem("powerDrill");
        body.SetOutlineColor(Color.White);
        Assert.All([body.subPart!, body.wieldItem!], static thing =>
        {
            SpriteOutline outline = thing.Get<SpriteOutline>()!;
            Assert.Equal((1, Color.White), (outline.OutlineSize, outline.OutlineColor));
        });
    }

    [Theory]
    [InlineData(CharacterPartType.Head, true)]
    [InlineData(CharacterPartType.Body, false)]
    [InlineData(CharacterPartType.Leg, true)]
    public void Head_and_legs_walk(CharacterPartType type, bool moves)
    {
        CharacterPartObject part = Part(type);
        part.ShowWalkNew();
        part.AnimatePartForever();
        // After 0.4 s a walking part shows the second picture, and at 0.7 s in all it is back from
        // it. The body stays off the second picture at both moments.
        bench.Run(0.4f);
        Assert.Equal(moves, part.Object.Get<Image>()!.Sprite!.Name.EndsWith("#2"));
        bench.Run(0.3f);
        Assert.False(part.Object.Get<Image>()!.Sprite!.Name.EndsWith("#2"));
    }

    private static Model.Designs.Pictures.SpriteDesign? Drill => Game.Engine.Media.SpriteManager.GetSpriteByKey("powerDrill");

    private CharacterPartObject Part(CharacterPartType type)
    {
        SceneObject item = bench.Stage.Create("part", figure);
        item.Box.Pivot = new(0.5f, 0);
        item.Box.Size = new(13, 4);
        item.Add<Image>();
        CharacterPartObject part = item.Add<CharacterPartObject>();
        part.characterEntity = entity;
        part.OvCharacterPart = new() { CharacterPartType = type, StandardSpriteId = 1, ActionSpriteId = 2 };
        return part;
    }
}
