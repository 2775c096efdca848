using Orvane.Game.Battle.Crew;
using Orvane.Game.Entities.Crew.Adventure;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Entities.Crew.Signs;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Visuals.Crew;

namespace Orvane.Game.Entities.Crew.Figures;

/// <summary>
/// Builds the figures. The legs stand on the lower edge of a cell and carry the body, the body the head. In the
/// world all of them are one thing among the others.
/// </summary>
internal static class CrewBuilder
{
    private const string Layer = "CharacterParts", SignLayer = "RoomOuter", NameLayer = "Text";
    private const int SignOrder = 6, SpeechOrder = 20;
    private const float Cell = (float)Grid.GRID_WIDTH, PowerReach = 20;
    private static readonly Vector2 bar = new(14, 3), level = new(14, 10), fightLevel = new(11, 9), bubble = new(16, 16);
    private static readonly Color stamina = new(1, 0.8f, 0.2f), plateColor = new(0.08f, 0.1f, 0.17f);

    public static CrewFigure Build(CharacterEntity member, SceneObject parent, string name)
    {
        SceneObject root = parent.AddPart(name, new(Cell, Cell));
        CrewFigure look = member switch
        {
            CharacterAdventureEntity => root.Add<CrewAdventureFigure>(),
            CharacterUIEntity => root.Add<CrewMenuFigure>(),
            CharacterMainEntity => root.Add<CrewHomeFigure>(),
            CharacterBattleEntity => root.Add<CrewBattleFigure>(),
            _ => root.Add<CrewFigure>(),
        };
        AddBody(look, root);
        look.container = root.AddPart("Container");
        look.container.Box.Pin(new(0.5f, 0));
        look.container.Add<HitArea>().SortingLayer = Layer;
        look.allianceIcon = Hidden(root.AddPicture("Fleet", null, SignLayer, SignOrder).Object);
        look.allianceIcon.Box.Size = new(7, 7);
        look.allianceIcon.Box.Position = new(9, -7);
        look.defaultMaterial = root.Stage.Templates.FindMaterial("Border");
        look.flashMaterial = root.Stage.Templates.FindMaterial("PowerReady");
        AddBars(look, root);
        if (look is CrewMenuFigure card) card.newMarker = AddNewMarker(root);
        if (member is CharacterBattleEntity) AddBattleSigns(look, root);
        // Close to the head: higher, they would hide the room above.
        else if (member is CharacterMainEntity) Above(look.barContainer!, -4);
        member.ShowOn(root);
        return look;
    }

    /// <summary>What stands on the floor, with its pet and whatever lies around it.</summary>
    private static void AddBody(CrewFigure look, SceneObject root)
    {
        SceneObject figure = root.AddPart("Figure", root.Box.Size);
        figure.Box.Pin(new(0.5f, 0));
        figure.Add<SortingGroup>().SortingLayer = Layer;
        look.passiveAura = Hidden(figure.AddPicture("Aura", null, Layer).Object);
        CharacterPartObject leg = AddPart(figure, "Leg", new(0.5f, 0));
        CharacterPartObject body = AddPart(leg.Object, "Body", new(0.5f, 1));
        CharacterPartObject head = AddPart(body.Object, "Head", new(0.5f, 1));
        look.parts = [head, body, leg];
        look.accessory = Hidden(figure.AddPicture("Accessory", null, Layer, 1).Object);
        look.accessory.Box.Scale = new(0.5f);
        look.accessory.Add<CharacterAccessoryAnimator>().animDistance = 4;
        look.petContainer = figure.AddPart("Pet");
        look.mergeImage = Hidden(figure.AddPicture("Merging", SpriteManager.GetSpriteByKey("CharactersBreedingTube"), Layer, 3).Object);
        look.mergeImage.Box.Pivot = new(0.5f, 0);
        look.mergeImage.Box.Scale = new(0.5f);
        look.mergeImage.Box.Pin(new(0.5f, 0));
    }

    /// <summary>The member's name above the bars, seen when the player points at them.</summary>
    public static Text AddName(SceneObject root)
    {
        SceneObject plate = root.AddPlane("Name", new(0, level.Y), plateColor, NameLayer);
        Above(plate, level.Y);
        return plate.AddText("Text", new(100, level.Y), NameLayer, 1);
    }

    /// <summary>The sign of a member whom the player hasn't looked at yet.</summary>
    private static SceneObject AddNewMarker(SceneObject root)
    {
        Image marker = root.AddPart("New", new(10, 10)).Add<Image>();
        marker.Sprite = root.Stage.Sprites.Find("ui/badge/new");
        marker.SortingLayer = SignLayer;
        marker.Order = SignOrder + 5;
        marker.BlocksPointer = false;
        Above(marker.Object, -9);
        marker.Box.Offset += new Vector2(11, 0);
        return Hidden(marker.Object);
    }

    /// <summary>Health, how much strength is left, and the power that is ready, beside a smaller level.</summary>
    private static void AddBattleSigns(CrewFigure look, SceneObject root)
    {
        look.levelUpIcon!.Destroy();
        look.levelUpIcon = look.levelUpFlash = null;
        look.crewLevelFrame!.Box.Size = fightLevel;
        look.crewLevelFrame.Find("Plate")!.Box.Size = fightLevel - new Vector2(2);
        look.crewLevelFrame.Box.Offset = new(-(bar.X + fightLevel.X) / 2, 0);
        // Close to the head: higher, it would seem to belong to somebody in the room above.
        look.barFrame!.Box.Size = look.barContainer!.Box.Size = bar + new Vector2(2);
        Above(look.barContainer, -4);
        look.barContainer.Box.Offset += new Vector2(fightLevel.X / 2, 0);
        look.staminaBar = AddBar(look.barContainer, "Stamina", new(bar.X, 1), SignOrder + 1, stamina);
        foreach (SceneObject part in (ReadOnlySpan<SceneObject>)[look.barBackground!, look.bar!, look.staminaBar])
            part.Box.Offset = new(-bar.X / 2, 0);
        look.staminaBar.Box.Offset -= new Vector2(0, bar.Y / 2);
        look.barText!.Outline = 2;
        look.barText.Align = look.barText.Box.Pivot = new(0.5f);
        look.barText.Box.Offset = new(0, 5);
        Image power = root.AddPicture("Power", null, SignLayer, SignOrder + 3);
        power.Box.Scale = new(0.25f);
        // Beside the feet: over the head it would hide the number.
        power.Box.Pin(new(0.5f, 0));
        power.Box.Offset = new(-8, 4);
        look.superPowerIcon = Hidden(power.Object);
        if (look is CrewBattleFigure fighter) fighter.powerButton = AddPowerButton(fighter, root);
    }

    /// <summary>Large enough to be hit in the heat of a battle.</summary>
    private static SceneObject AddPowerButton(CrewBattleFigure look, SceneObject root)
    {
        Image button = root.AddPicture("PowerButton", SpriteManager.GetSpriteByKey("superPowerIconLarge"), SignLayer, SignOrder + 4);
        button.BlocksPointer = true;
        button.Box.Pin(new(0.5f, 0));
        SharedManager.Instance.SetEventTrigger(button.Object, PointerMoment.Click,
            _ => GameController.CurrentUIManager?.CrewSignPressed(look.Object));
        // It sways with its ship, so a near miss is meant for it.
        HitArea near = button.Object.AddPart("Near", new(PowerReach)).Add<HitArea>();
        near.SortingLayer = SignLayer;
        near.Order = SignOrder + 3;
        return Hidden(button.Object);
    }

    /// <summary>What a fight in turns needs besides: whose it is, when the next turn comes, and two signs.</summary>
    public static void AddAdventureParts(CrewAdventureFigure look)
    {
        SceneObject root = look.Object;
        look.groundCircle = AddCircle(root, "GroundCircle", 3, 1);
        look.groundCircle.SendToBack();
        look.groundCircleProgress = AddCircle(look.groundCircle, "Progress", 1, 0);
        look.groundCircleText = look.groundCircle.AddText("Number", level, Layer, 1);
        look.groundCircleText.Outline = 1;
        look.groundCircleText.Box.Offset = new(0, -9);
        look.selectionArrow =
            Hidden(root.AddPicture("Target", SpriteManager.GetSpriteByKey("MarketPriceArrowDown"), SignLayer, SignOrder + 5).Object);
        Above(look.selectionArrow, 8);
        look.selectionArrow.Add<CharacterTargetingArrowAnimator>();
        look.powerCharge = Hidden(root.AddPicture("PowerCharge", SpriteManager.GetSpriteByKey("superPowerIconLarge"), Layer, 5).Object);
        // Small and beside whoever is charged, or nobody would see them any more.
        look.powerCharge.Box.Pin(new(0.5f, 0));
        look.powerCharge.Box.Offset = new(14, 11);
        look.powerCharge.Box.Scale = new(0.5f);
        look.powerCharge.Add<CharacterPowerChargeAnimator>();
        look.defendShield = Hidden(root.AddPicture("DefendShield",
            AnimationManager.Instance.GetAnimationByKey("self_invulnerability_Animation")?.FirstFrame, Layer, 5).Object);
        // The hit points stand on their bar, and both are seen.
        foreach (SceneObject part in (ReadOnlySpan<SceneObject>)[look.barFrame!, look.barBackground!, look.bar!])
            part.Box.Offset -= new Vector2(0, bar.Y);
        look.barText!.Outline = 1;
        look.barText.BlocksPointer = true;
        look.barText.Box.Offset += new Vector2(0, bar.Y);

        static SceneObject AddCircle(SceneObject parent, string name, float width, float progress)
        {
            SceneObject circle = parent.AddPart(name);
            circle.Box.AnchorMin = circle.Box.AnchorMax = new(0.5f, 0);
            Polyline line = circle.Add<Polyline>();
            line.SortingLayer = Layer;
            line.Width = width;
            circle.Add<GroundCircle>().Progress = progress;
            return circle;
        }
    }

    public static CharacterNotification AddNotification(SceneObject container, bool isBelow)
    {
        // No broader than the member, who may stand beside others, and above whatever else hangs there.
        Vector2 size = new(Cell - 1, 12);
        Image plate = container.AddFrame("Notification", SpriteManager.GetSpriteByKey("RoomStatesBar"), size, SignLayer, SignOrder + 4);
        Above(plate.Object, isBelow ? -Cell - 10 : -3);
        CharacterNotification badge = plate.Object.Add<CharacterNotification>();
        badge.notificationIcon = plate.Object.AddPicture("Icon", null, SignLayer, SignOrder + 5).Object;
        badge.notificationText = plate.Object.AddText("Text", size, SignLayer, SignOrder + 5).Object;
        return badge;
    }

    public static EmojiBubbleBase AddBubble(SceneObject container, bool isUI)
    {
        SceneObject item = container.AddPart("Bubble", bubble);
        // On the ship the level and the name are in between.
        Above(item, isUI ? -2 : 17);
        EmojiBubbleBase emoji = isUI ? item.Add<EmojiBubbleUI>() : item.Add<EmojiBubbleRenderer>();
        emoji.icon = item.AddPicture("Icon", null, SignLayer, SignOrder + 1).Object;
        return emoji;
    }

    public static StatGainAnimator AddStatGain(SceneObject container)
    {
        SceneObject sign = container.Stage.Templates.Create("StatGainAnimator", container);
        Above(sign, 0);
        return sign.Get<StatGainAnimator>()!;
    }

    public static SceneObject AddValues(SceneObject figure)
    {
        SceneObject values = figure.Stage.Templates.Create("CrewValues", figure);
        Above(values, 0);
        return values;
    }

    /// <summary>Puts the bubble's tip at the member's head.</summary>
    public static SceneObject AddSpeech(SceneObject figure)
    {
        SceneObject speech = figure.Stage.Templates.Create("SpeechBubble", figure);
        Above(speech, -3);
        Canvas canvas = speech.Get<Canvas>()!;
        speech.Box.Pivot = default;
        canvas.SortingLayer = SignLayer;
        canvas.Order = SpeechOrder;
        return speech;
    }

    private static CharacterPartObject AddPart(SceneObject parent, string name, Vector2 anchor)
    {
        Image picture = parent.AddPicture(name, null, Layer);
        picture.Box.AnchorMin = anchor;
        picture.Box.AnchorMax = anchor;
        picture.Box.Pivot = new(0.5f, 0);
        picture.Object.Add<SpriteOutline>();
        return picture.Object.Add<CharacterPartObject>();
    }

    /// <summary>The level in a small box, and beside it how far it is to the next one.</summary>
    private static void AddBars(CrewFigure look, SceneObject root)
    {
        look.barContainer = root.AddPart("Bars", new(bar.X + level.X, level.Y));
        Above(look.barContainer, -1);
        SceneObject bars = look.barContainer;
        look.barFrame = bars.AddPlane("Frame", new(bars.Box.Size.X + 1, bar.Y + 2), Color.Black, SignLayer, SignOrder - 1);
        look.barBackground = AddBar(bars, "Background", bar, SignOrder, Color.White with { A = 0.4f });
        look.bar = AddBar(bars, "Bar", bar, SignOrder + 1, Color.White with { A = 0.8f });
        // The rarity's color is only the rim, so that the number can be read.
        look.crewLevelFrame = bars.AddPlane("Level", level, Color.White, SignLayer, SignOrder + 2);
        look.crewLevelFrame.AddPlane("Plate", level - new Vector2(2), plateColor, SignLayer, SignOrder + 2);
        look.crewLevelFrame.Box.Offset = new(-bar.X / 2, 0);
        look.crewLevelFrameBg = Hidden(look.crewLevelFrame.AddPicture("Background", null, SignLayer, SignOrder + 2).Object);
        look.crewLevelText = look.crewLevelFrame.AddText("Number", level, SignLayer, SignOrder + 3);
        // Digits have no descenders.
        look.crewLevelText.Box.Offset = new(0, -0.5f);
        look.levelUpIcon = Hidden(look.crewLevelFrame.AddPicture("LevelUp", SpriteManager.GetSpriteByKey("characterLevelUpSign"),
            SignLayer, SignOrder + 4).Object);
        look.crewTierFrame = Hidden(bars.AddPicture("Tier", null, SignLayer, SignOrder + 3).Object);
        look.barText = bars.AddText("Value", new(30, level.Y), SignLayer, SignOrder + 3);
        // Thick enough to hide the bar between the digits.
        look.barText.Outline = 2;
        look.barText.Align = new(0, 0.5f);
        look.barText.Box.Pivot = new(0, 0.5f);
        look.barText.Box.Offset = new((level.X - bar.X) / 2 + 2, 0);
        Particles flash = look.levelUpIcon.AddPart("Flash").Add<Particles>();
        flash.Sprite = root.Stage.Sprites.Find("effect/twinkle");
        flash.Rate = 0;
        flash.Burst = 4;
        flash.Area = level;
        flash.Grain = new(0.3f, 0.6f);
        flash.Life = new(0.3f, 0.6f);
        flash.SortingLayer = SignLayer;
        flash.Order = SignOrder + 5;
        look.levelUpFlash = Hidden(flash.Object);
    }

    /// <summary>It is filled from the left.</summary>
    private static SceneObject AddBar(SceneObject bars, string name, Vector2 size, int order, Color color)
    {
        SceneObject part = bars.AddPlane(name, size, color, SignLayer, order);
        part.Box.Pivot = new(0, 0.5f);
        part.Box.Offset = new((level.X - bar.X) / 2, 0);
        return part;
    }

    /// <summary>Over the head, so much higher. A menu may give the figure a larger place than it needs.</summary>
    private static void Above(SceneObject sign, float distance)
    {
        sign.Box.Pin(new(0.5f, 0));
        sign.Box.Offset = new(0, Cell + distance);
    }

    private static SceneObject Hidden(SceneObject item)
    {
        item.Active = false;
        return item;
    }
}
