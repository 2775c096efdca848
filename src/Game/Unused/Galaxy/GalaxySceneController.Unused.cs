using System.Collections;
using Orvane.Game.Galaxy.Astray;
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Galaxy;

public sealed partial class GalaxySceneController
{
    /// <summary>What a hit is worth that was smaller than this.</summary>
    public const float ASTRAY_LEGEND = 0.05f, ASTRAY_PERFECT = 0.15f, ASTRAY_GREAT = 0.25f, ASTRAY_COOL = 0.5f;

    /// <summary>Any other hit.</summary>
    public const float ASTRAY_NOTBAD = 1;

    private static readonly (float Value, string Name, Color Color)[] grades =
    [
        (ASTRAY_LEGEND, "LEGEND", new(1, 163 / 255f, 26 / 255f)), (ASTRAY_PERFECT, "PERFECT", ColorHelper.Yellow),
        (ASTRAY_GREAT, "GREAT", new(0, 1, 0)), (ASTRAY_COOL, "COOL", new(0, 1, 1)), (ASTRAY_NOTBAD, "NOT BAD", Color.White),
    ];

    private Vector2? restPosition;
    private float currentAstrayHit, previousAstrayHit;
    private int astrayCombo = 1;

    /// <summary>Holds the stars and all that moves between them.</summary>
    public SceneObject gameLayer => objectsContainer.Parent!;

    /// <summary>A hit shakes the map, the first one most.</summary>
    public void OnAstrayDestroyed(GalaxyAstray astray, int spriteIndex)
    {
        Stage.Tweens.StopAll(gameLayer);
        Vector2 rest = restPosition ??= gameLayer.Box.Position;
        Vector2 force = new Vector2(Random.Shared.Next(-15, 16), Random.Shared.Next(-15, 16)) * (3 - spriteIndex);
        Stage.Tweens.Change(gameLayer, 0.2f, share => gameLayer.Box.Position = rest + force * (MathF.Sin(share * 20) * (1 - share)))
            .Then(() => gameLayer.Box.Position = rest);
        (string text, Color color) = AstrayEvaluate(astray.Box.Scale.X);
        view.CreateAstrayEvaluateText(text, color);
    }

    /// <summary>The same good grade several times in a row is told with its number.</summary>
    public (string Text, Color Color) AstrayEvaluate(float scale)
    {
        (currentAstrayHit, string name, Color color) = grades.FirstOrDefault(grade => scale < grade.Value, grades[^1]);
        astrayCombo = currentAstrayHit == previousAstrayHit && currentAstrayHit < ASTRAY_COOL ? astrayCombo + 1 : 1;
        previousAstrayHit = currentAstrayHit;
        return (name.Translate() + (astrayCombo > 1 ? $"X {astrayCombo}" : " !"), color);
    }

    /// <summary>Chooses the star that the player's ship is heading for.</summary>
    public void PlayerShipMarkerSelected()
    {
        if (systemNodeEntitiesDictionary.GetValueOrDefault(playerShipEntity?.DestinationStarSystemId ?? 0) is { } node)
            view.SystemNodeClicked(node);
    }

    /// <summary>For trying out the map: puts a ship beside every fourth star.</summary>
    public void InitializeTestNPCShips()
    {
        List<ShipDesign> designs = [.. ShipManager.Instance.GetShipDesignList()
            .Where(static design => design.ShipType != ShipType.Alliance)];
        int id = 0;
        foreach (SystemNodeEntity node in systemNodeEntitiesDictionary.Values)
        {
            if (node.systemNode.starSystemDesign is not { X: not 0, Y: not 0 } || Random.Shared.Next(4) > 0) continue;
            int star = node.systemNode.Id;
            GalaxyShipEntity ship = shipTemplate.Create<GalaxyShipEntity>(objectsContainer);
            ship.Object.Name = "TestShip0";
            ship.Init(new()
            {
                ShipId = ++id,
                ShipDesignId = designs[Random.Shared.Next(designs.Count)].ShipDesignId,
                FromStarSystemId = star,
                NextStarSystemId = star,
                DestinationStarSystemId = star,
                OriginalStarSystemArrivalDate = My.Now,
            }, Random.Shared.Next(1, 100));
            ship.UpdateUI();
            ship.UpdatePosition();
        }
    }

    public IEnumerator ScheduleToCreateAstrayRandomly()
    {
        while (true)
        {
            yield return Yielders.Get(5);
            for (int i = 0; i < 2; i++)
                Stage.Templates.Create("GalaxyAstray", objectsContainer).Get<GalaxyAstray>()!.onAstrayDestroyed = OnAstrayDestroyed;
        }
    }
}
