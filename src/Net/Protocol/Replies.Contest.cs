/*
 * Declares what a server sends about rank boards and matches between players. Catalogue finds each
 * record by reflection, with no list to extend, and takes its id from the attribute, which no
 * other message may share. Having Reply as the base lets the game read them and makes ReadFromGame
 * refuse them.
 */
using static Halvex.Net.QNDLL;

namespace Halvex.Net.GameProtocolClient;

// Rank boards, and matches between players.

[Id(394)] public record SC_RankList(sbyte result, RankInfo[] fightlist, RankInfo[] herolist, RankInfo[] stagelist) : Reply;
[Id(396)] public record SC_PvPHeroSet(int result, HeroSet[] heroSetlist) : Reply;
[Id(398)] public record SC_PvPHeroList(int result, HeroSet[] heroSetlist) : Reply;
[Id(400)] public record SC_PvPJoin(int result) : Reply;
[Id(402)] public record SC_PvPRankJoin(int result) : Reply;
[Id(404)] public record SC_PvPList(int result, PvPInfo[] pvplist, PvPInfo? self) : Reply;
[Id(405)] public record SC_PvPMatch(PvPInfo? target) : Reply;
/// <summary>
/// A null instance, self or target takes one byte, 0, so with all three missing the body is 4
/// bytes.
/// </summary>
[Id(406)] public record SC_PvPMatchStart(sbyte result, Instance? instance, PlayerPvPInfo? self, PlayerPvPInfo? target) : Reply;
[Id(408)] public record SC_PvPQuit(sbyte result) : Reply;
[Id(409)] public record SC_GameStart(int instanceId, int nextPlayer) : Reply;
[Id(410)] public record SC_GameTurn(int playerId, short turn) : Reply;
[Id(411)] public record SC_GameRecord(GameRecordInfo[] gameRecordInfoList) : Reply;
/// <summary>
/// It has no fields, so its frame is the head alone: length 4, id 413.
/// </summary>
[Id(413)] public record SC_GameUseSkill : Reply;
[Id(414)] public record SC_GameTurnTimeOut : Reply;
[Id(416)] public record SC_GameOver(int result, int addpoint, int point) : Reply;
[Id(418)] public record SC_PVPRecordInfo(PlayerPvpRecordinfo[] playerPvpRecordinfoList) : Reply;
[Id(419)] public record SC_NotifyPVPRecordInfo(PlayerPvpRecordinfo[] playerPvpRecordinfoList) : Reply;
[Id(425)] public record SC_PVPRankList(int result, RankInfo[] pvpranklist) : Reply;
