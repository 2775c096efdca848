using System.Collections;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Social;
using Orvane.Game.Social.Friends;
using Orvane.Game.Visuals.Background;

namespace Orvane.Game.Home.Scene.Sky;

/// <summary>
/// Ships of other players pass by: those who have just said something in the public chat, and strangers when it is quiet.
/// </summary>
public sealed class PassingShips : Component
{
    private const int MAX_BACKGROUND_SHIPS = 20;
    private const double FreshSeconds = 60;

    private static readonly string[] names =
        Array.ConvertAll(Enum.GetNames<BackgroundLayer>(), static layer => layer + "BackgroundShip(clone)");

    private readonly List<BackgroundShip> shipPool = [];
    private readonly Dictionary<int, BackgroundShip> userBackgroundShips = [];
    private readonly Queue<OvMessage> backgroundMessageQueue = [];
    private List<ShipDesign> validShipDesigns = [];

    private MainSceneController Home => Object.Get<MainSceneController>()!;

    /// <summary>The galaxy map hides the sky, and the way home from there begins before it is back.</summary>
    private BackgroundShip? FreeShip => Home.mainSceneContainer.Active ? shipPool.Find(static ship => !ship.inUse) : null;

    /// <summary>What somebody says in the chat, for their ship to say it as it passes by.</summary>
    public void PusherMessageReceived(OvMessage message, bool isPusher)
    {
        if (isPusher && !Configuration.Instance.ShouldHideChat && IsForAll(message)) HandleMessage(message);
    }

    public void InitShipSpawner()
    {
        validShipDesigns = ShipManager.Instance.GetShipDesignList().FindAll(static design => design.ShipType != ShipType.Alliance);
        // Cut out now, so that no frame has to do it when the first one of a kind passes.
        foreach (ShipDesign design in validShipDesigns) _ = design.MiniShipSprite?.EngineSprite;
        for (int i = 0; i < MAX_BACKGROUND_SHIPS; i++)
        {
            SceneObject item = Stage.Templates.Create("BackgroundShipNew", Home.backgroundLayers[0]);
            item.Active = false;
            BackgroundShip ship = item.Get<BackgroundShip>()!;
            item.Get<AnimatedMotionController>()!.OnCompletedAnim = () => StoreBackgroundShip(ship);
            shipPool.Add(ship);
        }
        Follow(static () => (FriendManager.Instance.BlockedCount, IsMuted: My.User.UserHasStatus(UserStatus.MutePublicChat)), now =>
        {
            if (now.IsMuted) backgroundMessageQueue.Clear();
            foreach ((int captain, BackgroundShip ship) in userBackgroundShips)
                if (now.IsMuted || FriendManager.Instance.IsUserBlocked(captain)) ship.chatTextBox!.Active = false;
        }, interval: 1);
        Run(BackgroundShipSpawner(delay: 1, minInterval: 10, maxInterval: 15));
        MessageManager.newMessageDelegate += PusherMessageReceived;
    }

    /// <summary>Called when the player leaves.</summary>
    public void StopListening() => MessageManager.newMessageDelegate -= PusherMessageReceived;

    protected override void OnDestroy() => StopListening();

    private static bool IsForAll(OvMessage message) =>
        message is { MessageType: MessageType.Public, ShipDesignId: not 0, MessageString.Length: > 0 }
        && !FriendManager.Instance.IsUserBlocked(message.UserId) && !My.User.UserHasStatus(UserStatus.MutePublicChat)
        && message.UserId != My.User.Id
        && (My.Now - message.MessageDate).TotalSeconds < FreshSeconds;

    private void HandleMessage(OvMessage message)
    {
        if (userBackgroundShips.TryGetValue(message.UserId, out BackgroundShip? flying))
            UpdateBackgroundShipChatText(flying, message);
        else if (shipPool.Exists(static ship => !ship.inUse)) SendShipOf(message);
        else
        {
            while (backgroundMessageQueue.Count >= MAX_BACKGROUND_SHIPS - 1) backgroundMessageQueue.Dequeue();
            backgroundMessageQueue.Enqueue(message);
        }
    }

    private void SendShipOf(OvMessage message)
    {
        if (FreeShip is { } ship && ShipManager.Instance.GetShipDesignById(message.ShipDesignId) is { } design)
            CreateBackgroundShip(ship, design, float.Lerp(0.5f, 1.25f, Random.Shared.NextSingle()), message);
    }

    private IEnumerator BackgroundShipSpawner(float delay, float minInterval, float maxInterval)
    {
        yield return Yielders.Get(delay);
        while (true)
        {
            yield return Yielders.Get(minInterval);
            yield return Yielders.GetRandomFloat(0, (int)((maxInterval - minInterval) * 100));
            if (FreeShip is { } ship && validShipDesigns.Count > 0)
                CreateBackgroundShip(ship, validShipDesigns[Random.Shared.Next(validShipDesigns.Count)],
                    float.Lerp(0.8f, 1.1f, Random.Shared.NextSingle()));
        }
    }

    /// <param name="speech">What its captain has said; null for a stranger's.</param>
    private void CreateBackgroundShip(BackgroundShip ship, ShipDesign design, float shipScale, OvMessage? speech = null)
    {
        SceneObject[] layers = Home.backgroundLayers;
        int drawn = Random.Shared.Next(layers.Length);
        int layer = Math.Min(drawn, layers.Length - 2);
        int side = Random.Shared.Next(2) * 2 - 1;
        SceneObject item = ship.Object;
        SceneObject plane = layers[layer];
        Vector2 edge = Home.EdgeOf(plane) * new Vector2(1.2f, 0.95f);
        ship.inUse = true;
        ship.userId = speech?.UserId ?? 0;
        ship.sprite = design.MiniShipSprite;
        item.MoveTo(plane);
        item.Active = true;
        item.Name = speech == null ? names[layer] : $"{(BackgroundLayer)layer}BackgroundShip-{speech.UserName}-{speech.UserId}";
        item.SetImageSprite(ship.sprite);
        // Words stand above their ship. Further up they would lie behind the player's own, or below the display; further down only
        // those would read them who look from afar.
        float lowest = speech == null ? -edge.Y : -0.9f * Home.UsualHeightOf(plane);
        float highest = speech == null ? edge.Y : lowest * 0.6f;
        item.Box.WorldPosition = Home.playerShipEntity!.Object!.Box.WorldPosition
            + new Vector2(side * edge.X, float.Lerp(lowest, highest, Random.Shared.NextSingle()));

        float size = EvenShipSize((shipScale + 1.5f) * ((layers.Length - drawn) / 15f + 1), plane);
        item.Box.Scale = new(size * side, size);
        // Speech can be read however small the ship is, and whichever way it flies.
        ship.chatTextBox!.Box.Scale = new(BubbleSize(plane) / size);
        ship.chatText!.Box.Scale = new(side, 1);

        SetOff(ship, layer, side * edge.X, plane.Box.WorldDepth);
        ship.chatTextBox.Active = false;
        if (speech == null) return;
        userBackgroundShips[speech.UserId] = ship;
        UpdateBackgroundShipChatText(ship, speech);
    }

    /// <summary>To the other side. The further away, the slower.</summary>
    private void SetOff(BackgroundShip ship, int layer, float way, float depth)
    {
        AnimatedMotionController motion = ship.Object.Get<AnimatedMotionController>()!;
        motion.speed = float.Lerp(0.25f, 0.5f, Random.Shared.NextSingle()) / ((3 - layer) * 0.5f);
        motion.moveDir = 1;
        motion.xScale = way;
        motion.zPos = depth;
        motion.rotation = 0;
        motion.rotates = false;
        motion.Enabled = true;
        motion.Initialize();
    }

    private static void UpdateBackgroundShipChatText(BackgroundShip ship, OvMessage speech)
    {
        ship.chatText!.Value = $"{speech.UserName.WithoutMarks()}: {speech.MessageString.WithColors()}";
        ship.chatTextBox!.Active = true;
        // Behind the galaxy map the frame waits until it is seen again.
        if (ship.IsRunning) ship.DelayedUpdateSprite();
    }

    /// <summary>
    /// The ship has passed. The captain who has waited longest to be heard comes next; whoever flies already says it there.
    /// </summary>
    private void StoreBackgroundShip(BackgroundShip ship)
    {
        userBackgroundShips.Remove(ship.userId);
        ship.Object.Name = "StoredBackgroundShip";
        ship.userId = 0;
        ship.inUse = false;
        ship.sprite = null;
        ship.chatText!.Value = "";
        ship.Object.Active = false;
        while (!Configuration.Instance.ShouldHideChat && FreeShip != null && backgroundMessageQueue.TryDequeue(out OvMessage? next))
            if (!FriendManager.Instance.IsUserBlocked(next.UserId)) HandleMessage(next);
    }

    private float EvenShipSize(float size, SceneObject layer)
    {
        float pixels = Home.PixelsAt(Home.zoomDefault, layer.Box.WorldDepth);
        return Math.Max(1, MathF.Round(size * pixels)) / pixels;
    }

    /// <summary>The letters are as large as those of the display.</summary>
    private float BubbleSize(SceneObject layer) => Home.uiCanvas.Scale / Home.PixelsAt(Home.zoomDefault, layer.Box.WorldDepth);
}
