using System.Collections;
using Orvane.Game.Galaxy.Astray;
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Galaxy;

public sealed partial class GalaxySceneController
{
    private static readonly (float Below, string Grade, Color Color)[] grades =
    [
        (0.05f, "LEGEND", new(1, 163 / 255f, 26 / 255f)), (0.15f, "PERFECT", ColorHelper.Yellow), (0.25f, "GREAT", new(0, 1, 0)),
        (0.5f, "COOL", new(0, 1, 1)), (float.MaxValue, "NOT BAD", Color.White),
    ];

    private string previousAstrayHit = "";
    private int astrayCombo = 1;

    /// <summary>A hit shakes the map, the first one most.</summary>
    public void OnAstrayDestroyed(GalaxyAstray astray, int spriteIndex)
    {
        Stage.Tweens.StopAll(gameLayer);
        Vector2 force = new Vector2(Random.Shared.Next(-15, 16), Random.Shared.Next(-15, 16)) * (3 - spriteIndex);
        Stage.Tweens.Change(gameLayer, 0.2f, share => gameLayer.Box.Position = restPosition + force * (MathF.Sin(share * 20) * (1 - share)))
            .Then(() => gameLayer.Box.Position = restPosition);
        (string text, Color color) = AstrayEvaluate(astray.Box.Scale.X);
        view.CreateAstrayEvaluateText(text, color);
    }

    /// <summary>The same good grade several times in a row is told with its number.</summary>
    public (string Text, Color Color) AstrayEvaluate(float scale)
    {
        (_, string grade, Color color) = grades.First(entry => scale < entry.Below);
        astrayCombo = grade == previousAstrayHit && grade is not ("COOL" or "NOT BAD") ? astrayCombo + 1 : 1;
        previousAstrayHit = grade;
        return (grade.Translate() + (astrayCombo > 1 ? $"X {astrayCombo}" : " !"), color);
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
