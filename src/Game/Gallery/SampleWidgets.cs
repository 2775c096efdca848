using Orvane.Game.Competition.Leagues;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Visuals.Crew;
using Orvane.Game.Visuals.Effects;
using Orvane.Game.Visuals.Widgets.Bars;

namespace Orvane.Game.Gallery;

/// <summary>The widgets that need somebody to start them.</summary>
public sealed class SampleWidgets : Component
{
    private static readonly string[] prizes = ["item/currency/ridudiv/32", "item/gear/wool-cap/32", "item/armour/boots/32",
        "item/weapon/blaster/32", "item/gear/lucky-bolt/32"];

    private RowBehavior reel = null!;
    private MissionProgressBar attempts = null!;
    private LeaguePlayerInfo league = null!;
    private StatGainAnimator gain = null!;
    private CharacterViewController card = null!;
    private CircleTarget rings = null!;
    private AnimatedRewardCollection reward = null!;
    private CrewMergeCapsule capsule = null!;

    protected override void Start()
    {
        foreach (string prize in prizes)
            Stage.Templates.Create("GenericCenterObject", reel.row).SetImageSprite(VisualsGallery.Picture(prize));
        for (int i = 0; i < prizes.Length; i++) reel.row.Children[i].Box.Position = new(0, -i * reel.slotHeight);
        reel.forceItemIndex = 3;
        reel.endAction = () => gain.StartAnimating();
        reel.Open();
        attempts.SetProgress(5, 3);
        league.leagueIcon.SetImageSprite(VisualsGallery.Picture("league/beacon-2/small"));
        league.UpdateUI(new() { LeagueName = "Beacon League", LogoSpriteId = VisualsGallery.Picture("league/beacon-1/small").SpriteId },
            isUp: true);
        gain.SetStatGained(new(TrainingStat.Engine, 0));
        reward.Initialize(VisualsGallery.Picture("item/currency/minerals/16"), "+150", null);
        capsule.Object.Get<Animator>()!["runAnimation"] = true;
        rings.SetColor(Color.Parse("#5fe0e8"));

        CharacterDesign person = new()
        {
            CharacterDesignName = "Una Wick",
            Rarity = Rarity.Unique,
            MaxCharacterLevel = 40,
            Hp = 4,
            FinalHp = 10,
            Attack = 0.3,
            FinalAttack = 0.8,
        };
        foreach (CharacterPartType type in Enum.GetValues<CharacterPartType>())
        {
            string part = type switch { CharacterPartType.Head => "head", CharacterPartType.Body => "body", _ => "legs" };
            person.CharacterParts.Add(new()
                { CharacterPartType = type, StandardSpriteId = VisualsGallery.Picture($"crew/{part}/una-wick#1").SpriteId });
        }
        card.SetDesign(person);
    }
}
