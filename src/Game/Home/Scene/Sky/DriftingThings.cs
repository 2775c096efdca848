using System.Collections;
using Orvane.Game.Visuals.Background;

namespace Orvane.Game.Home.Scene.Sky;

/// <summary>Rocks, stations and clouds that drift by in three layers, each from a pool that all share.</summary>
public sealed class DriftingThings : Component
{
    private const int MAX_BACKGROUND_OBJECTS = 25;
    private const int LeastPause = 300, LongestPause = 1000; // in hundredths of a second

    /// <summary>What is so high, such as a planet, is one of its kind: nobody meets it twice at once.</summary>
    private const int LandmarkHeight = 44;

    /// <summary>The largest scale that things can have in each layer, the farthest layer first.</summary>
    private static readonly float[] largestScales = [1.5f, 1.5f, 4];

    private static readonly string[] names =
        Array.ConvertAll(Enum.GetNames<BackgroundLayer>(), static layer => layer + "BackgroundObject(clone)");

    private readonly List<BackgroundObject> backgroundObjects = [];

    private MainSceneController Home => Object.Get<MainSceneController>()!;
    private static SceneViewManager Views => SceneViewManager.Instance;

    public void StartDecorations()
    {
        for (int i = 0; i < MAX_BACKGROUND_OBJECTS; i++)
            backgroundObjects.Add(Stage.Templates.Create("BackgroundObject", Home.backgroundLayers[0]).Get<BackgroundObject>()!);
        for (int layer = 0; layer < Home.backgroundLayers.Length; layer++) Run(BackgroundObjectSpawner((BackgroundLayer)layer));
    }

    private IEnumerator BackgroundObjectSpawner(BackgroundLayer layer)
    {
        while (true)
        {
            yield return Yielders.GetRandomFloat(LeastPause, LongestPause);
            if (Home.currentMainSceneState != MainSceneController.MainSceneState.Default || GetAvailableBackgroundObject() is not { } item)
                continue;
            List<SpriteDesign?> pictures = layer switch
            {
                BackgroundLayer.Far => Views.farSprites,
                BackgroundLayer.Medium => Views.mediumSprites,
                _ => Views.closeSprites,
            };
            if (pictures.Count == 0 || pictures[Random.Shared.Next(pictures.Count)] is not { } picture) continue;
            if (IsLandmarkInSight(picture)) continue;
            float largest = largestScales[layer == BackgroundLayer.Close && IsInNebula ? 0 : (int)layer];
            CreateBackgroundObject(item, layer, picture, float.Lerp(0.5f, largest, Random.Shared.NextSingle()));
        }
    }

    private bool IsLandmarkInSight(SpriteDesign picture)
    {
        if (IsInNebula || picture.Height < LandmarkHeight) return false;
        foreach (BackgroundObject item in backgroundObjects)
            if (item.inUse && item.picture == picture) return true;
        return false;
    }

    /// <summary>Null when all are on their way.</summary>
    private BackgroundObject? GetAvailableBackgroundObject() => backgroundObjects.Find(static item => !item.inUse);

    private static bool IsInNebula => Views.CurrentOvBackground?.BackgroundEffectType == BackgroundEffectType.Nebula;

    private void CreateBackgroundObject(BackgroundObject decoration, BackgroundLayer layer, SpriteDesign picture, float scale)
    {
        decoration.inUse = true;
        decoration.picture = picture;
        SceneObject item = decoration.Object;
        SceneObject plane = Home.backgroundLayers[(int)layer];
        Vector2 edge = Home.EdgeOf(plane);
        float x = edge.X * float.Lerp(1.5f, 2, Random.Shared.NextSingle());
        float y = float.Lerp(-edge.Y, edge.Y, Random.Shared.NextSingle());
        item.MoveTo(plane);
        item.Name = names[(int)layer];
        item.Box.Scale = new(Home.EvenSize(scale, plane));
        // It may have turned on its last way.
        item.Box.Rotation = 0;
        item.Active = true;
        AnimatedMotionController motion = item.Get<AnimatedMotionController>()!;
        motion.Enabled = !IsInNebula;
        if (IsInNebula)
        {
            // Clouds hang from above and stand below.
            item.Box.Pivot = new(0.5f, layer switch { BackgroundLayer.Far => 1, BackgroundLayer.Close => 0, _ => 0.5f });
            item.Box.WorldPosition = new(x, layer switch { BackgroundLayer.Far => edge.Y, BackgroundLayer.Close => -edge.Y, _ => y });
        }
        else
        {
            item.Box.WorldPosition = new(x, y);
            motion.speed = float.Lerp(0.125f, 0.5f, Random.Shared.NextSingle()) / ((3 - (int)layer) * 0.5f);
            motion.moveDir = -1;
            motion.xScale = x;
            motion.zPos = item.Box.WorldDepth;
            // The lit side of planets and stations stays where the sun is.
            motion.rotates = layer == BackgroundLayer.Close;
            motion.rotation = layer == BackgroundLayer.Close ? float.Lerp(0.25f, 0.4f, Random.Shared.NextSingle()) : 0;
            motion.Initialize();
        }
        item.SetImageSprite(picture);
        decoration.FadeIn();
    }
}
