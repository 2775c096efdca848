using System.Xml.Linq;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Battle;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Payloads;
using Orvane.Model.Shared.Wire;

namespace Orvane.Headless;

/// <summary>What a player's game sends from a search to the end of the battle.</summary>
public static class BattleRequests
{
    private const int EndFrame = 1200;

    public static OvBattle Search(this Player player) => player.Ask("/BattleService/CreateBattle8").Battle();

    public static OvBattle Meet(this Player player) => player.Accept(player.Search());

    public static OvBattle Accept(this Player player, OvBattle offer) =>
        player.Ask("/BattleService/AcceptBattle4", ("battleId", offer.BattleId)).Battle();

    public static XElement Finalise(this Player player, OvBattle battle, OutcomeType outcome, int hp, string commands = "<UserCommands/>",
        string path = "/BattleService/FinaliseBattle14?")
    {
        ChecksumKeys keys = new();
        string text = player.See(owner => DesignChecksum.TextOf(battle, hp, EndFrame, player.Token, keys.Key,
            owner.World.Tables.All<MissileDesign>(), owner.World.Tables.All<CharacterDesign>(), owner.World.Tables.All<RoomDesign>()));
        return player.Send(path, battle.BattleId, commands,
            $"&clientOutcomeType={(int)outcome}&clientEndFrame={EndFrame}&attackingShipHp={hp}&checksum={Checksums.OfText(text, keys, useNewChecksum: true)}");
    }

    public static XElement Send(this Player player, string path, int battleId, string commands, string query = "")
    {
        using StringContent body = new(player.See(_ => new BattleReportRequestApi { manualCommands = commands }.ToJson()));
        return player.Post($"{path}battleId={battleId}{query}&accessToken={player.Token}", body);
    }

    public static int Minerals(this Player player) => player.See(owner => owner.Ship.TotalMinerals);

    public static OvBattle Battle(this XElement reply) =>
        OvObject.Deserialize<OvBattle>((reply.Element("Battle") ?? throw new InvalidOperationException($"{reply}")).ToString())!;
}
