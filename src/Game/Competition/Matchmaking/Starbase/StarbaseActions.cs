using System.Collections;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Account;
using Orvane.Game.Social;
using Orvane.Game.Store;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Competition.Matchmaking.Starbase;

/// <summary>What members can do for their fleet's starbase: give things, take the helm, and hasten its construction.</summary>
public sealed class StarbaseActions : Component
{
    private const float SecondsBetweenLooks = 10;

    private SceneObject starbaseConstructionPanel = null!;
    private StarbaseGifts donatePanel = null!;
    private Button editButton = null!, donateButton = null!, starbaseConstructionRushButton = null!, boostGaugeButton = null!;
    private Text starbaseConstructionTimerText = null!, targetSupplyText = null!, targetRidudivText = null!;

    private OvShip? starbase;
    private OvUser? keeper;

    private static bool CanRush => My.User.AllianceMembership >= HelmRules.RankFor(HelmDeed.RushShip);
    private double TimeLeft => starbase is { } ship && keeper is { } user ? HullWorks.TimeLeft(user, ship) : 0;
    private bool IsBeingBuilt => starbase is { ShipDesignId: StarbaseHulls.Sold, UpgradeShipDesignId: not 0 };

    /// <summary>Takes null when the ship is no starbase of the player's fleet.</summary>
    public void Show(OvShip? ship, OvUser? captain)
    {
        starbase = ship;
        keeper = captain;
        Object.Active = ship != null;
        if (ship == null) return;
        starbaseConstructionPanel.Active = IsBeingBuilt;
        starbaseConstructionRushButton.Object.Active = boostGaugeButton.Object.Active = CanRush;
        // The admiral can look at it from its own helm, too.
        donateButton.Object.Active = My.Place.Standing.ActsInFleet;
        editButton.Object.Active = donateButton.Object.Active && !IsBeingBuilt && My.User.AlliancePermissions.canView;
    }

    protected override void Start()
    {
        Follow(() => (Supply: keeper?.Credits ?? 0, Ridudiv: My.Fleet?.Credits ?? 0), held =>
        {
            targetSupplyText.Value = held.Supply.ToWholeString();
            targetRidudivText.Value = held.Ridudiv.ToWholeString();
        });
        Follow(() => IsBeingBuilt ? (int)TimeLeft : -1, left =>
        {
            starbaseConstructionTimerText.Value = SharedManager.Instance.ConvertTimeToString(Math.Max(0, left));
            if (left == 0) HomeScene.Return("Returning to ship...".Translate());
        });
        donatePanel.Given = supplies => keeper?.Credits += supplies;
        Run(LookAgain());
    }

    /// <summary>Others give, fight and build while the player looks.</summary>
    private IEnumerator LookAgain()
    {
        while (true)
        {
            yield return Yielders.Get(SecondsBetweenLooks);
            Look();
        }
    }

    private void Look()
    {
        if (starbase == null || keeper is not { } shown) return;
        ShipManager.Instance.InspectShip(shown.Id, isAllianceStarbase: true, this.WhileHere<InspectData>(ended =>
        {
            if (ended.Value is not { user: { } captain, ship: { } ship } || keeper != shown) return;
            shown.Credits = captain.Credits;
            // Somebody may have hastened its construction.
            starbase.UpgradeStartDate = ship.UpgradeStartDate;
            if (LookOf(ship).SequenceEqual(LookOf(starbase))) return;
            starbase = ship;
            MatchmakingController.Instance?.ShowAnew(ended);
        }));
    }

    /// <summary>As the server told it: what has been finished since then still shows its scaffold.</summary>
    private static IEnumerable<(int Id, int Design, int Row, int Column, RoomStatus Status)> LookOf(OvShip? ship) => ship?.Rooms
        .Where(static room => room.ServerRoomStatus != RoomStatus.Inventory).OrderBy(static room => room.RoomId)
        .Select(static room => (room.RoomId, room.RoomDesignId, room.Row, room.Column, room.ServerRoomStatus)) ?? [];

    private void DonateButtonClicked()
    {
        // The second half of a double click would undo the first.
        Stage.Pointer.SpendClick();
        donatePanel.Object.Active = !donatePanel.Object.Active;
    }

    private void EditButtonClicked()
    {
        AlertController.ShowOptionPanel("Starbase".Translate(), "Are you sure you want to view and edit your Starbase?".Translate(), () =>
        {
            AllianceManager.Instance.GetCurrentStarbaseUser(My.Fleet?.AllianceShipUserId ?? 0,
                this.WaitThen<OvUser>(StarbaseCheckComplete));
        });
    }

    /// <summary>One member at a time is at the helm; whoever ranks higher may take it.</summary>
    private void StarbaseCheckComplete(OvUser member)
    {
        if (member.Id == 0) VisitStarbase();
        else
        {
            string news = "{0} is currently using the Starbase.".Translate(member.Name);
            if (member.AllianceMembership < My.User.AllianceMembership)
                AlertController.ShowOptionPanel("Starbase".Translate(), $"{news} {"Do you want to kick him/her out?".Translate()}",
                    VisitStarbase);
            else AlertController.ShowAlert("Starbase".Translate(), $"{news} {"Please try again later.".Translate()}\n{
                "They rank at least as high as you: ask them in the fleet's chat to make room.".Translate()}", isError: true);
        }
    }

    public static void VisitStarbase()
    {
        UserManager.BoardStarbase();
        GameController.LoadAgain();
    }

    private void RushStarbaseConstruction()
    {
        if (starbase is not { } ship) return;
        if (!CanRush)
        {
            AlertController.ShowAlert("Access Denied".Translate(),
                "You don't have permission to perform this action!".Translate(), isError: true);
            return;
        }
        OvResourceGroup price = RushPrice;
        int missing = price.quantity - (My.Fleet?.Credits ?? 0);
        if (missing > 0)
            AlertController.ShowAlert("Not enough Ridudiv".Translate(),
                "You require {0} more Ridudiv in your Fleet. You may donate Ridudiv to increase the Fleet's reserve.".Translate(missing),
                isError: true);
        else if (price.quantity < 1) RushShipUpgrade(ship);
        else
        {
            AlertController.ShowOptionPanel("Rush Ship Upgrade".Translate(), Question(price),
                () => RushShipUpgrade(ship));
            RushOffer.Keep(() => TimeLeft, () => (Question(RushPrice), ""));
        }

        static string Question(OvResourceGroup price) =>
            "Speed up ship upgrade for {0} {1}?".Translate(price.quantity, price.GetRewardName());
    }

    /// <summary>The fleet pays it.</summary>
    private OvResourceGroup RushPrice => Prices.OfStarbaseConstruction(TimeLeft).ToRidudivObject();

    private void RushShipUpgrade(OvShip ship) =>
        ShipManager.Instance.RushShipUpgrade(ship.ShipId, this.WaitThen(static () => HomeScene.Return(), GameController.LoadAgain));

    private void RushShipBoostGaugeUpgrade()
    {
        if (starbase is not { } ship) return;
        ShipManager.Instance.RushShipBoostGaugeUpgrade(ship.ShipId, this.WaitThen<bool>(isDone =>
        {
            if (isDone) HomeScene.Return();
            else Look();
        }, GameController.LoadAgain));
    }
}
