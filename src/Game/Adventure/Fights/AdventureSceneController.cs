using System.Collections;
using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Adventure.Fights;

/// <summary>
/// A fight of crew against crew, in waves. The player chooses who comes along; then the <see cref="GroundBattle"/> runs, and this
/// scene shows it.
/// </summary>
public sealed partial class AdventureSceneController : TempSingleton<AdventureSceneController>, SceneControllerInterface
{
    private const float FadeSeconds = 0.5f;

    public SceneObject canvas = null!, viewPort = null!;
    public AdventureSceneUIManager uiManager = null!;
    public AdventureBattleLines[] battleLines = [];

    /// <summary>What shakes when a crew member is hit: the landscape and the ground.</summary>
    public SceneObject? backgroundShaker, groundShaker;

    /// <summary>Landscape and ground move while the crew walk on to the next wave.</summary>
    public Image landscape = null!, ground = null!;

    /// <summary>In place of both where the fight has a place of its own. Nobody walks on there: the next wave comes in.</summary>
    public SceneObject place = null!, floor = null!;

    private readonly WayOut wayOut = new();

    /// <summary>The server fights the battle again with the same seed. A fight without one is believed.</summary>
    private readonly Random chance = Battles.currentBattle is { RandomSeed: not 0 and var seed } ? new(seed) : Random.Shared;

    public GroundBattle Fight { get; private set; } = null!;

    private static BattleManager Battles => BattleManager.Instance;

    public SceneObject? GetMenuPanel() => uiManager.uiLayer;
    public SceneObject? GetUICanvas() => canvas;
    public View? GetCamera(CameraType cameraType) => null;
    public void PanCameraToTarget(SceneObject obj) => throw new NotSupportedException("Nothing can be moved in this scene.");

    public void GoToScene(GameSceneName scene) => LoadNextScene($"{scene}", "");

    /// <summary>Only the first call counts. The battle is over for the game, whatever the server still has to say.</summary>
    public void LoadNextScene(string scene, string message, Action<SceneObject>? tell = null)
    {
        if (!wayOut.Take(scene)) return;
        Battles.ClearBattleData();
        SharedManager.Instance.GoToSceneAsync(scene, "Returning from mission...".Translate(), tell: tell);
    }

    protected override void Awake() => Fight = new(new SceneStage(this), chance);

    protected override void Start()
    {
        SoundManager.Instance.PlayMusic("Story");
        uiManager.uiLayer.Active = false;
        if (Battles.currentBattle != null) Run(Prepare());
        else new SceneGate(this, Practise, () => GoToScene(GameSceneName.LoadingScene)).Pass();
    }

    /// <summary>Opened by itself, the scene lets a developer's crew fight whoever comes.</summary>
    private void Practise() => ShipManager.Instance.DownloadShip(this.WhileHere<OvShip>(ended =>
    {
        ShipManager.Instance.TestPlayerShip = OvObject.Deserialize<OvBattleShip>(ended.Value?.Serialize() ?? "");
        Run(Prepare());
    }), UserManager.Instance.userLogin.UserId);

    private IEnumerator Prepare()
    {
        // The scene before is still there for a moment.
        while (GameController.CurrentScene != GameSceneName.AdventureScene) yield return null;
        OvShip? ship = Battles.currentBattle is { } battle ? battle.AttackingOvShip : ShipManager.Instance.TestPlayerShip;
        List<List<OvBattleCharacter>> waves = Battles.missionEvent is { } step
            ? [.. WavePlan.Parse(step.EventXmlString)?.Draw(chance) ?? []] : [.. RandomWaves.Draw(chance)];
        if (ship == null || waves.Count == 0)
        {
            AlertController.ShowError("An error has occurred. Please try again later.".Translate(),
                () => GoToScene(ship == null ? GameSceneName.LoadingScene : GameSceneName.MainScene));
            yield break;
        }
        waves.ForEach(Fight.AddWave);
        SpriteDesign? picture = Battles.missionEvent?.BackgroundSprite;
        AlertController.StartAssetDownload(FilesOf(waves.SelectMany(static wave => wave), picture), endAction: succeeded =>
        {
            if (!this.Exists()) return;
            if (succeeded) ShowGround(ship, waves[^1][0], picture);
            else AlertController.ShowError("An error has occurred. Please try again later.".Translate(),
                () => GoToScene(GameSceneName.LoadingScene));
        });
    }

    private static HashSet<int> FilesOf(IEnumerable<OvBattleCharacter> enemies, SpriteDesign? picture)
    {
        HashSet<int> files = [];
        AssetDownloadHelper.ExtractFileIds(files, picture);
        AssetDownloadHelper.ExtractFileIds(files, FileDownloadCategory.BattleScene);
        foreach (OvBattleCharacter enemy in enemies)
            AssetDownloadHelper.ExtractFileIds(files, enemy.CharacterDesign, characterSpritesOnly: false, includeActionSprites: true);
        foreach (OvResourceGroup reward in Battles.missionEvent?.RewardItems ?? []) AssetDownloadHelper.ExtractFileIds(files, reward);
        return files;
    }

    private void ShowGround(OvShip ship, OvBattleCharacter boss, SpriteDesign? picture)
    {
        place.Active = floor.Active = picture != null;
        foreach (SceneObject part in place.Children) part.SetPicture(picture);
        // What the crew wear counts here, too.
        ship.InitializeShipContent();
        Fight.Crew = [.. ship.Characters.OfType<OvBattleCharacter>().Where(CanComeAlong)];
        uiManager.OfferCrew(Fight.Crew);
        CreateBossPreview(boss);
        // Whoever left before the fight has paid for the look already.
        if (Battles.currentBattle is { IsScanned: true })
        {
            RevealEnemies();
            uiManager.scanButton.Interactable = false;
        }
        viewPort.Alpha = 0;
        viewPort.Fade(1, FadeSeconds);
    }

    /// <summary>Crew who are lent to the fleet can't come along.</summary>
    private static bool CanComeAlong(OvBattleCharacter member) =>
        member is { RoomId: not 0, IsAvailable: true } && (member.IsBorrowedCrew || member.DeploymentExpired);
}
