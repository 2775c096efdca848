namespace Orvane.Game.Tests.Engine.Media;

public sealed partial class SpriteManagerTests
{
    public static TheoryData<Action, int[]> Releases => new()
    {
        {
            () => Manager.ClearEngineSpriteData([new ShipDesign { LiftSpriteId = 1, ThrustParticleSpriteId = 2, MiniShipSpriteId = 3 }]),
            [1, 2]
        },
        {
            () => Manager.ClearEngineSpriteData([new RoomDesign { ImageSpriteId = 1, ConstructionSpriteId = 4, LogoSpriteId = 99 }]),
            [1, 4]
        },
        {
            () => Manager.ClearEngineSpriteData([new CharacterDesign
            {
                ProfileSpriteId = 2,
                CharacterParts = { new OvCharacterPart { ActionSpriteId = 3 } },
            }]),
            [2, 3]
        },
        {
            () => Manager.ClearEngineSpriteData([new ItemDesign
            {
                LogoSpriteId = 1,
                CharacterPart = new OvCharacterPart { StandardSpriteId = 4 },
            }]),
            [1, 4]
        },
        { () => Manager.ClearEngineSpriteData([new ShipDesign()]), [] },
    };

    [Theory]
    [MemberData(nameof(Releases))]
    public void A_design_releases_its_pictures(Action release, int[] released) => AssertReleased(release, released);
}
