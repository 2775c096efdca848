using Orvane.Game.Ai;
using Orvane.Game.Home.Scene;
using Orvane.Game.Tests.Home.Rooms;

namespace Orvane.Game.Tests.Home.Scene;

/// <summary>A player who comes home after a jump.</summary>
internal sealed class HomeVisit
{
    public HomeVisit(int shipLevel = 5, int? minerals = null, Action<Player>? prepare = null,
        RestartingServer? server = null, bool hasVisitors = false)
        : this(Player.AtHome(shipLevel, server), minerals, prepare, hasVisitors) { }

    public HomeVisit(Player player, int? minerals = null, Action<Player>? prepare = null, bool hasVisitors = false)
    {
        Player = player;
        if (minerals is { } amount) HomeShip.Give(Player, amount);
        prepare?.Invoke(Player);
        Game = Player.PlayAboard();
        Arrive(hasVisitors);
    }

    /// <summary>Of a game that has come there by itself.</summary>
    public HomeVisit(Player player, Bench game)
    {
        Player = player;
        Game = game;
    }

    public Player Player { get; }
    public Bench Game { get; }
    public MainSceneController Home => Game.Stage.Find<MainSceneController>()!;

    /// <summary>As the game knows it.</summary>
    public int Ridudiv => Ask(static () => My.User.Credits);

    /// <summary>How many of an item the game finds on the ship.</summary>
    public int Aboard(int design) =>
        Ask(() => My.Ship.OvMainItems.Where(item => item.ItemDesignId == design).Sum(static item => item.Quantity));

    /// <summary>Home once more, where nothing lies open and nobody holds anything.</summary>
    public void ComeBack()
    {
        Do(AlertController.CloseAllAlertPanels);
        // An order book stays open whatever becomes of the screen beneath.
        Do(() => Game.Stage.Find<AIItemPanel>()?.HidePanel(pasted: false));
        Game.Stage.Pointer.Set(default, isDown: false);
        Arrive();
    }

    public void Do(Action action) => Game.Do(action);
    public T Ask<T>(Func<T> question) => Game.Ask(question);

    private void Arrive(bool hasVisitors = false)
    {
        // Keys are heard from start-up on.
        Ask(() => OvsInputManager.Instance);
        // Nobody walks away from under a hand: they do so by chance.
        Game.Stage.Platform.Prefs.Set("CrewWanderDisabled", 1);
        Game.Show("MainScene");
        if (hasVisitors) return;
        // Nobody passes by who could lie over what is clicked.
        foreach (SceneObject? visitor in new SceneObject?[] { Home.dropShip, Home.ridudivShooter }) visitor?.Destroy();
    }
}
