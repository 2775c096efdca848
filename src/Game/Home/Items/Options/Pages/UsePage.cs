using System.Globalization;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Home.Crew.Training;
using Orvane.Game.Home.Menus.Rooms;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Net.Transport;
using Orvane.Game.Social.Fleet;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Deeds;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Items.Options.Pages;

/// <summary>Using the item on somebody, on a room or on the research: who, and how many at once.</summary>
public sealed class UsePage : ItemOptionsPage
{
    private const string NoteTitle = "提示", NoResearch = "没有可以加速的研究！", GaugeIsFull = "加速量表已满，无需填充", ResearchHurried = "道具使用成功，研究时间已减少";

    private static readonly Vector2 besideHead = new(17, -12);

    public TargetPicker usePicker = null!;
    public SceneObject useItemQuantityPanel = null!;
    public Slider useItemQuantitySlider = null!;
    public Text useItemQuantityText = null!;
    public Button useItemButton = null!;

    private List<OvCharacter> validUseItemCharacters = [];
    private List<OvMainRoom> validUseItemRooms = [];
    private int currentUseQuantity = 1;

    private static OvResearch? CurrentResearch => ResearchManager.Instance.GetCurrentResearch(false);

    private OvMainRoom? TargetRoom => validUseItemRooms.ElementAtOrDefault(usePicker.Index);
    private OvCharacter? TargetMember => validUseItemCharacters.ElementAtOrDefault(usePicker.Index);

    /// <summary>What was to be hurried has ended while the page lay open.</summary>
    private bool IsTooLate => Design.ItemSubType switch
    {
        ItemSubType.SpeedUpConstruction or ItemSubType.RoomSpeedUp => TargetRoom is not { ConstructionTimeRemaining: > 0 },
        ItemSubType.ResearchSpeedUp => CurrentResearch == null,
        _ => false,
    };

    public void ShowUseItemPanel()
    {
        validUseItemRooms = [];
        validUseItemCharacters = [];
        switch (Design.ItemSubType)
        {
            case ItemSubType.SpeedUpConstruction or ItemSubType.RoomSpeedUp:
                OfferRooms(My.Ship.OvMainRooms.Where(static room => room.ConstructionTimeRemaining > 0));
                break;
            case ItemSubType.BlueprintRoom:
                OfferRooms(My.Ship.OvMainRooms.Where(room => room.RoomStatus != RoomStatus.Inventory
                    && RoomManager.Instance.roomDesignList.Exists(other => IsTwin(other, room.RoomDesign))));
                break;
            case ItemSubType.ResearchSpeedUp:
                if (!FleetRights.Has(HelmDeed.RushResearch)) return;
                if (CurrentResearch == null) AlertController.ShowAlert(NoteTitle.Translate(), NoResearch.Translate());
                else OpenTargets(1, ShowResearch);
                break;
            case ItemSubType.BoostGauge: FillGauge(); break;
            default:
                OfferCrew([.. OwnCrew.Where(member => member.ShipId == My.Ship.ShipId && member.CanConsumeItem(Item))]);
                break;
        }
    }

    private void AddUseItemAmount(int mod)
    {
        useItemQuantitySlider.Value += mod;
        UpdateUseItemAmount();
    }

    /// <summary>Keeps the amount below what there is, and below what is of any use.</summary>
    private void UpdateUseItemAmount()
    {
        int most = Math.Min(Item.QuantityAvailable, Useful());
        useItemQuantitySlider.Min = Math.Min(1, most);
        useItemQuantitySlider.Max = most;
        currentUseQuantity = Math.Max(1, (int)useItemQuantitySlider.Value);
        useItemQuantityText.Value = string.Create(CultureInfo.InvariantCulture, $"{currentUseQuantity}/{most}");
        useItemButton.Interactable = most >= currentUseQuantity;
    }

    private void UseItem()
    {
        if (IsTooLate)
        {
            // It tells what is left to choose, or that there is nothing.
            Panel.CancelActivate();
            ShowUseItemPanel();
            return;
        }
        ItemManager items = ItemManager.Instance;
        switch (Design.ItemSubType)
        {
            case ItemSubType.BlueprintRoom: OpenSwitch(); break;
            case ItemSubType.SpeedUpConstruction:
                OvMainRoom site = TargetRoom!;
                AskToHurry(site, () => items.UseItem(Item.ItemId, site.RoomId,
                    this.WaitThen<List<OvResourceGroup>>(_ => ConstructionHurried(site))));
                break;
            case ItemSubType.RoomSpeedUp:
                OvMainRoom room = TargetRoom!;
                AskToHurry(room, () =>
                    items.UseRoomAccelerationItem(room.RoomId, Item.ItemId, currentUseQuantity,
                        this.WaitThen<List<OvResourceGroup>>(_ =>
                        {
                            RoomWorksite.RemindOfRoom(room);
                            Panel.CloseMenu();
                        })));
                break;
            case ItemSubType.ResearchSpeedUp:
                OvResearch research = CurrentResearch!;
                AskToHurry(() => ItemTolls.Hurry(Design, research.ResearchDesign?.ResearchName, research.ResearchTimeRemaining,
                        currentUseQuantity),
                    () => research.ResearchTimeRemaining, () => items.UseResearchAccelerationItem(research.ResearchId, Item.ItemId,
                        currentUseQuantity,
                        this.WaitThen<List<OvResourceGroup>>(_ =>
                        {
                            Panel.CloseMenu();
                            EventManager.Broadcast(BroadcastEventType.UseResearchAccelerationItem);
                            AlertController.ShowAlert(NoteTitle.Translate(), ResearchHurried.Translate());
                        })));
                break;
            default:
                OvCharacter member = TargetMember!;
                string? question = Design.ItemSubType == ItemSubType.ResetTraining
                    ? "{0} will forget all training: {1:# point|# points}. Are you sure?".Translate(member.CharacterName, member.TrainingUsed) : null;
                Ask(ItemTolls.UseOn(member, Design, currentUseQuantity), () => UseOn(member), question);
                break;
        }
    }

    private void Ask(Toll toll, Action use, string? question = null) =>
        AlertController.Ask(toll, Design.ItemDesignName, question ?? "Use it?".Translate(), use, sprite: Design.ImageSprite);

    private void AskToHurry(OvMainRoom site, Action use) =>
        AskToHurry(() => ItemTolls.Hurry(Design, site, currentUseQuantity), () => site.ConstructionTimeRemaining, use);

    private void AskToHurry(Func<Toll> toll, Func<double> left, Action use) =>
        AlertController.Ask(toll, left, Design.ItemDesignName, "Use it?".Translate(), use, sprite: Design.ImageSprite);

    private void UseOn(OvCharacter member)
    {
        OvCharacter before = member.DeepCopy();
        ItemManager.Instance.ConsumeItem(Item.ItemId, member.CharacterId, currentUseQuantity,
            this.WaitThen<OvCharacter>(told => UseItemComplete(member, before, told)));
    }

    public void OfferRooms(IEnumerable<OvMainRoom> rooms)
    {
        validUseItemRooms = [.. rooms];
        if (validUseItemRooms.Count == 0) TellOfNoTarget();
        else OpenTargets(validUseItemRooms.Count, index =>
        {
            OvMainRoom room = validUseItemRooms[index];
            RoomManager.Instance.CreateRoomTemplate(room.RoomDesign!, My.Ship, ghostRoom: false, room.CurrentSkin, isUI: true)
                .PlaceIn(usePicker.container);
            usePicker.nameText.Value = room.ConstructionTimeRemaining > 0
                ? $"{room.NameWhenReady}\n({TimeOf(room.ConstructionTimeRemaining, showSeconds: false)})" : room.RoomName;
        });
    }

    public void OfferCrew(List<OvCharacter> members)
    {
        validUseItemCharacters = members;
        if (validUseItemCharacters.Count == 0) TellOfNoTarget();
        else OpenTargets(validUseItemCharacters.Count, index =>
        {
            CrewFigure figure = CreateFigure(usePicker, validUseItemCharacters[index]);
            figure.ShowBubbleAnimation();
            // There is no room above the head.
            if (figure.emojiBubble.Exists()) figure.emojiBubble.Box.Offset += besideHead;
            if (NeedOf(validUseItemCharacters[index]) is { } need) usePicker.nameText.Value += $"\n({need})";
            // Whoever has just had one may need no second one.
            useItemButton.Interactable = validUseItemCharacters[index].CanConsumeItem(Item);
        });
    }

    /// <summary>What the item would take off somebody.</summary>
    private string? NeedOf(OvCharacter member) => Design.ItemSubType switch
    {
        ItemSubType.ReduceFatigue => "Tired for {0}".Translate(TimeOf(TimeSpan.FromHours(member.Tiredness(My.Now)).TotalSeconds)),
        ItemSubType.ReducePrestige => TimeOf((member.AvailableDate - My.Now).TotalSeconds),
        ItemSubType.ResetTraining => "{0:# point|# points}".Translate(member.TrainingUsed),
        _ => null,
    };

    private void OpenTargets(int count, Action<int> draw)
    {
        bool hasQuantity = Design.ItemSubType is ItemSubType.InstantXP or ItemSubType.RoomSpeedUp or ItemSubType.ResearchSpeedUp;
        useItemQuantitySlider.Value = currentUseQuantity = 1;
        useItemButton.Interactable = true;
        Panel.ShowPage(Object);
        useItemQuantityPanel.Active = hasQuantity;
        usePicker.Show(count, index =>
        {
            draw(index);
            if (hasQuantity) UpdateUseItemAmount();
        });
    }

    private void ShowResearch(int index)
    {
        if (CurrentResearch is not { ResearchDesign: { } design } research) return;
        Image picture = usePicker.container.AddPart("Research").Add<Image>();
        picture.Box.Size = usePicker.container.Box.Size;
        picture.KeepsAspect = true;
        picture.SetPicture(design.Sprite);
        usePicker.nameText.Value = $"{design.ResearchName}\n({TimeOf(research.ResearchTimeRemaining, showSeconds: false)})";
    }

    private int Useful() => Design.ItemSubType switch
    {
        ItemSubType.InstantXP => TargetMember is { } member
            ? Share(CrewLevels.ExperienceLeft(member), CrewLevels.ExperienceIn(Design)) : 0,
        ItemSubType.RoomSpeedUp => Share((int)(TargetRoom?.ConstructionTimeRemaining ?? 0), (int)Design.EnhancementValue),
        _ => Share((int)(CurrentResearch?.ResearchTimeRemaining ?? 0), (int)Design.EnhancementValue),
    };

    private static int Share(int whole, int each) => whole <= 0 ? 0 : each <= 0 ? 1 : (int)Math.Ceiling(whole / (double)each);

    private static string TimeOf(double seconds, bool showSeconds = true) =>
        SharedManager.Instance.ConvertTimeToString((int)seconds, showSeconds: showSeconds);

    private bool IsTwin(RoomDesign other, RoomDesign? now) =>
        now != null && RoomWorks.IsSwitch(now, other)
        && other.RequirementSets.Exists(set => set.ContainsRequirementArgument(RequirementConditionType.Item, Design.ItemDesignId));

    private void FillGauge()
    {
        int cap = SettingsManager.Instance.settings.BoostGaugeMobile;
        int held = BoostGauge.Seconds(My.User, My.Now, cap);
        if (held >= cap)
        {
            Panel.CloseMenu();
            AlertController.ShowAlert(NoteTitle.Translate(), GaugeIsFull.Translate());
            return;
        }
        // It fills the gauge, whatever is in there.
        Ask(new() { Wasted = held < 60 ? null : "The boost gauge holds {0} of {1} minutes.".Translate(held / 60, cap / 60) },
            () => ItemManager.Instance.UseRushBoostGaugeItem(Item.ItemId, 1, this.WaitThen<List<OvResourceGroup>>(_ => Panel.CloseMenu())));
    }

    private void ConstructionHurried(OvMainRoom room)
    {
        double seconds = Design.EnhancementValue > 0 ? Design.EnhancementValue : room.UpgradeToRoomDesign?.ConstructionTime ?? 0;
        bool isDone = room.ConstructionTimeRemaining <= 0;
        RoomWorksite.RemindOfRoom(room);
        AlertController.ShowAlert(Design.ItemDesignName,
            isDone ? "You have successfully instantly completed the construction of {0}!".Translate(room.NameWhenReady)
            : "You have successfully sped up construction of {0} by {1}!".Translate(room.NameWhenReady, TimeSpan.FromSeconds(seconds)),
            closeAction: () =>
        {
            if (!this.Exists()) return;
            if (Item.QuantityAvailable < 1 || !My.Ship.OvMainRooms.Any(static other => other.ConstructionTimeRemaining > 0))
                Panel.CloseMenu();
            else if (room.ConstructionTimeRemaining <= 0) ShowUseItemPanel();
            else usePicker.Redraw();
        });
    }

    /// <summary>Opens the menu in which the player chooses what the room becomes.</summary>
    private void OpenSwitch()
    {
        int roomId = TargetRoom?.RoomId ?? 0;
        Panel.HandleClose();
        if (MainSceneController.Instance?.playerShipEntity?.roomEntities.Find(room => room.Id == roomId) is { } room)
            RoomMenuPanel.Open(room)?.UpgradeRoom();
    }

    private void UseItemComplete(OvCharacter member, OvCharacter before, OvCharacter told)
    {
        (string Title, string Message)? news = Design.ItemSubType switch
        {
            ItemSubType.ReduceFatigue => ("Fatigue", "{0}'s fatigue level has been successfully restored!"),
            ItemSubType.ReducePrestige => ("Prestige", "{0}'s prestige merge successfully sped up!"),
            ItemSubType.ResetTraining => ("Training", "{0}'s training stats have been successfully reset!"),
            _ => null,
        };
        if (news is not { } plain)
        {
            TrainingDesign? lesson = Design.TrainingDesign;
            GoOn();
            TrainingResultsMenuPanel.Open(new TrainingEnd(member, lesson, TrainingEndKind.Taught)
                { Known = (before, TrainingEnd.Trained(before, told)) });
            return;
        }
        AlertController.ShowAlert(plain.Title.Translate(),
            plain.Message.Translate($"<color=yellow>{told.CharacterName}</color>"), closeAction: GoOn);

        void GoOn()
        {
            if (!this.Exists()) return;
            if (Item.QuantityAvailable < 1) Panel.HandleClose();
            else usePicker.Redraw();
        }
    }
}
