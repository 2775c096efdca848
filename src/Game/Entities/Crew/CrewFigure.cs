/*
 * Assembles the scene objects of a crew member and stores them in the member's fields. Build makes
 * the root, the figure with its nested parts, the touch container, the fleet sign and the bars,
 * and binds the root to the member at the end. The other Add methods hang extras on an existing
 * root, container or figure and can be called when these are wanted. Signs over the head get their
 * height from Above, and what starts out of sight goes through Hidden. Shared layer names and
 * order numbers decide what covers what.
 */
namespace Orvane.Game.Entities.Crew;

/// <summary>
/// Builds what a crew member looks like. The legs stand on the lower edge of a cell and carry the body, the body the head. In the
/// world all of them are one thing among the others.
/// </summary>
internal static class CrewFigure
{
    private const string Layer = "CharacterParts", SignLayer = "RoomOuter";
    /// <summary>
    /// Signs count up from SignOrder: frame 5, background 6, bar 7, level box 8, its number 9,
    /// level-up sign 10. Speech at 20 covers them all.
    /// </summary>
    private const int SignOrder = 6, SpeechOrder = 20;
    private const float Cell = (float)Grid.GRID_WIDTH, LevelFont = 8;
    private static readonly Vector2 bar = new(14, 3), level = new(13, 9), bubble = new(16, 16);

    public static SceneObject Build(CharacterEntity member, SceneObject parent, string name)
    {
        SceneObject root = parent.AddPart(name, new(Cell, Cell));
        root.Add<ControlGroup>();
        SceneObject figure = root.AddPart("Figure", root.Box.Size);
        // Pinned to the middle of the lower edge, so the feet keep their place whatever the height
        // of the parts.
        figure.Box.Pin(new(0.5f, 0));
        figure.Add<SortingGroup>().SortingLayer = Layer;
        member.passiveAura = Hidden(figure.AddPicture("Aura", null, Layer).Object);
        // Each part is the parent of the next and has to exist first. Body and head are anchored
        // to the top middle of their parent, so with a leg 5 high and a body 9 high the head
        // begins at 14.
        CharacterPartObject leg = AddPart(figure, "Leg", new(0.5f, 0)), body = AddPart(leg.Object, "Body", new(0.5f, 1)), head = AddPart(body.Object, "Head", new(0.5f, 1));
        // Stored from the top down, the reverse of the building order, because the readers of this
        // array take head, body and leg by position.
        member.parts = [head, body, leg];
        member.accessory = Hidden(figure.AddPicture("Accessory", null, Layer, 1).Object);
        member.accessory.Box.Scale = new(0.5f);
        member.accessory.Add<CharacterAccessoryAnimator>().animDistance = 4;
        member.petContainer = figure.AddPart("Pet");
        member.mergeImage = Hidden(figure.AddPicture("Merging", SpriteManager.GetSpriteByKey("CharactersBreedingTube"), Layer, 3).Object);
        (member.mergeImage.Box.Pivot, member.mergeImage.Box.Scale) = (new(0.5f, 0), new(0.5f));
        member.mergeImage.Box.Pin(new(0.5f, 0));

        // Has no size yet; the member's ResizeSceneObject sets it from the parts.
        member.container = root.AddPart("Container");
        member.container.Box.Pin(new(0.5f, 0));
        member.container.Add<HitArea>().SortingLayer = Layer;
        member.allianceIcon = Hidden(root.AddPicture("Fleet", null, SignLayer, SignOrder).Object);
        (member.allianceIcon.Box.Size, member.allianceIcon.Box.Position) = (new(7, 7), new(9, -7));
        // Fills the member's bar and level fields, so it runs before the member is shown on the
        // root.
        AddBars(member, root);
        member.ShowOn(root);
        return root;
    }

    /// <summary>What a fight in turns needs besides: whose it is, when the next turn comes, and two signs.</summary>
    public static void AddAdventureParts(CharacterAdventureEntity member, SceneObject root)
    {
        member.groundCircle = AddCircle(root, "GroundCircle", 3, 1);
        // Sent behind the other children of the root, so that the ring lies under the feet.
        member.groundCircle.SendToBack();
        // A child of the ring, as is the number, so both go where the ring goes. The wide ring
        // starts full at 1, the narrow one empty at 0.
        member.groundCircleProgress = AddCircle(member.groundCircle, "Progress", 1, 0);
        member.groundCircleText = member.groundCircle.AddText("Number", LevelFont, level, Layer, 1);
        (member.groundCircleText.Outline, member.groundCircleText.Box.Offset) = (1, new(0, -9));
        member.powerCharge = Hidden(root.AddPicture("PowerCharge", SpriteManager.GetSpriteByKey("superPowerIconLarge"), Layer, 5).Object);
        member.powerCharge.Add<CharacterPowerChargeAnimator>();
        // Without that animation the shield is made all the same, with no sprite.
        member.defendShield = Hidden(root.AddPicture("DefendShield", AnimationManager.Instance.GetAnimationByKey("self_invulnerability_Animation")?.FirstFrame, Layer, 5).Object);

        static SceneObject AddCircle(SceneObject parent, string name, float width, float progress)
        {
            SceneObject circle = parent.AddPart(name);
            // Both anchors share one point, so the circle isn't stretched with its parent.
            circle.Box.AnchorMin = circle.Box.AnchorMax = new(0.5f, 0);
            Polyline line = circle.Add<Polyline>();
            (line.SortingLayer, line.Width) = (Layer, width);
            circle.Add<GroundCircle>().Progress = progress;
            return circle;
        }
    }

    public static CharacterNotificationBase AddNotification(SceneObject container, bool isUI)
    {
        Image plate = container.AddFrame("Notification", SpriteManager.GetSpriteByKey("RoomStatesBar"), new(38, 12), SignLayer, SignOrder);
        Above(plate.Object, 1);
        // Menu and world use different components behind the same base type, so callers can fill
        // the badge without knowing which it is.
        CharacterNotificationBase badge = isUI ? plate.Object.Add<CharacterNotificationUI>() : plate.Object.Add<CharacterNotificationRenderer>();
        // The icon and the text lie one order above the plate, which would otherwise compete with
        // them.
        badge.notificationIcon = plate.Object.AddPicture("Icon", null, SignLayer, SignOrder + 1).Object;
        badge.notificationText = plate.Object.AddText("Text", LevelFont, new(38, 12), SignLayer, SignOrder + 1).Object;
        return badge;
    }

    public static EmojiBubbleBase AddBubble(SceneObject container, bool isUI)
    {
        SceneObject item = container.AddPart("Bubble", bubble);
        // Two units lower than the top of the cell, so the bubble overlaps it a little.
        Above(item, -2);
        EmojiBubbleBase emoji = isUI ? item.Add<EmojiBubbleUI>() : item.Add<EmojiBubbleRenderer>();
        emoji.icon = item.AddPicture("Icon", null, SignLayer, SignOrder + 1).Object;
        return emoji;
    }

    public static StatGainAnimator AddStatGain(SceneObject container)
    {
        SceneObject sign = container.Stage.Templates.Create("StatGainAnimator", container);
        Above(sign, 0);
        // The template must carry a StatGainAnimator, as the result is promised not to be null.
        return sign.Get<StatGainAnimator>()!;
    }

    public static SceneObject AddValues(SceneObject figure)
    {
        SceneObject values = figure.Stage.Templates.Create("CrewValues", figure);
        Above(values, 0);
        return values;
    }

    /// <summary>Its tip is at the head.</summary>
    public static SceneObject AddSpeech(SceneObject figure)
    {
        SceneObject speech = figure.Stage.Templates.Create("SpeechBubble", figure);
        Above(speech, -3);
        // The template must have a Canvas at its root, because the next step writes to it
        // unchecked.
        Canvas canvas = speech.Get<Canvas>()!;
        (speech.Box.Pivot, canvas.SortingLayer, canvas.Order) = (default, SignLayer, SpeechOrder);
        return speech;
    }

    private static CharacterPartObject AddPart(SceneObject parent, string name, Vector2 anchor)
    {
        // Starts without a sprite; the member's ResetToDefault puts in the one from the record.
        // The pivot at the lower middle lets a part grow upwards from its anchor.
        Image picture = parent.AddPicture(name, null, Layer);
        (picture.Box.AnchorMin, picture.Box.AnchorMax, picture.Box.Pivot) = (anchor, anchor, new(0.5f, 0));
        picture.Object.Add<SpriteOutline>();
        return picture.Object.Add<CharacterPartObject>();
    }

    /// <summary>The level in a small box, and beside it how far it is to the next one.</summary>
    private static void AddBars(CharacterEntity member, SceneObject root)
    {
        // Level box and bar side by side: 13 + 14 = 27 wide and 9 high.
        member.barContainer = root.AddPart("Bars", new(bar.X + level.X, level.Y));
        Above(member.barContainer, -1);
        SceneObject bars = member.barContainer;
        // At 28 by 5 it stands out by 1 above and below the bar of 3, and its order of 5 keeps it
        // behind everything else here.
        Image frame = bars.AddPart("Frame", new(bars.Box.Size.X + 1, bar.Y + 2)).Add<Image>();
        (frame.SortingLayer, frame.Order, frame.BlocksPointer, frame.Color) = (SignLayer, SignOrder - 1, false, Color.Black);
        member.barFrame = frame.Object;
        // Both bars have the same size and place; the fainter one lies behind and shows where the
        // stronger one is not full.
        member.barBackground = AddBar("Background", 0.4f, 0);
        member.bar = AddBar("Bar", 0.8f, 1);
        member.crewLevelFrame = bars.AddPart("Level", level);
        Image plate = member.crewLevelFrame.Add<Image>();
        (plate.SortingLayer, plate.Order, plate.BlocksPointer) = (SignLayer, SignOrder + 2, false);
        // Moved left by half the bar, 7: a box of 13 centred there reaches from -13.5 to -0.5,
        // where the bar begins.
        member.crewLevelFrame.Box.Offset = new(-bar.X / 2, 0);
        member.crewLevelFrameBg = Hidden(member.crewLevelFrame.AddPicture("Background", null, SignLayer, SignOrder + 2).Object);
        member.crewLevelText = member.crewLevelFrame.AddText("Number", LevelFont, level, SignLayer, SignOrder + 3);
        member.crewLevelText.Outline = 1;
        member.levelUpIcon = Hidden(member.crewLevelFrame.AddPicture("LevelUp", SpriteManager.GetSpriteByKey("characterLevelUpSign"), SignLayer, SignOrder + 4).Object);
        member.crewTierFrame = Hidden(bars.AddPicture("Tier", null, SignLayer, SignOrder + 3).Object);
        // Starts 2 units inside the bar's left edge, at -0.5 + 2 = 1.5, and is aligned to the left
        // so that longer values run to the right.
        member.barText = bars.AddText("Value", LevelFont, new(30, level.Y), SignLayer, SignOrder + 3);
        (member.barText.Outline, member.barText.Align) = (1, new(0, 0.5f));
        (member.barText.Box.Pivot, member.barText.Box.Offset) = (new(0, 0.5f), new((level.X - bar.X) / 2 + 2, 0));

        // The pivot is in the middle of the left edge, so a bar made shorter keeps its start at
        // (13 - 14) / 2 = -0.5 beside the level box.
        SceneObject AddBar(string name, float alpha, int order)
        {
            Image part = bars.AddPart(name, bar).Add<Image>();
            (part.SortingLayer, part.Order, part.BlocksPointer, part.Color) = (SignLayer, SignOrder + order, false, Color.White with { A = alpha });
            (part.Box.Pivot, part.Box.Offset) = (new(0, 0.5f), new((level.X - bar.X) / 2, 0));
            return part.Object;
        }
    }

    /// <summary>Over the head, so much higher. A menu may give the figure a larger place than it needs.</summary>
    private static void Above(SceneObject sign, float distance)
    {
        // Measured from the lower edge and by the fixed cell height, not from the parent's top. A
        // distance of -3 ends 3 units below the top of a cell, 1 ends just over it.
        sign.Box.Pin(new(0.5f, 0));
        sign.Box.Offset = new(0, Cell + distance);
    }

    /// <summary>
    /// Gives the same object back, so that a part can be made, switched off and assigned in one
    /// expression.
    /// </summary>
    private static SceneObject Hidden(SceneObject item)
    {
        item.Active = false;
        return item;
    }
}
