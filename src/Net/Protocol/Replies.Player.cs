/*
 * Declares the account messages from the server, which reach MessageHandler.OnMessage once
 * Catalogue has matched the id and Wire has read the body in parameter order.
 */
using static Halvex.Net.QNDLL;

namespace Halvex.Net.GameProtocolClient;

// The account: player data, chat, mail, sign-in, VIP, advertisements.

[Id(262)] public record SC_PlayerInfo(sbyte result, PlayerInfoDetail? BillBoardlist) : Reply;
/// <summary>
/// The amounts are longs in the order gold, silver, jewel, while PlayerInfoDetail puts silver
/// first.
/// </summary>
[Id(263)] public record SC_OnCurrencyChange(sbyte type, long gold, long sliver, long jewel, int reason) : Reply;
[Id(265)] public record SC_PlayerChangeName(sbyte result, string nickname) : Reply;
[Id(267)] public record SC_PlayerChangeIcon(sbyte result, int icon) : Reply;
[Id(269)] public record SC_PlayerChat(int result) : Reply;
[Id(271)] public record SC_PlayerChatList(PlayerChatInfo[] chatlist) : Reply;
[Id(272)] public record SC_PlayerNotifyChat(PlayerChatInfo[] chatlist) : Reply;
[Id(274)] public record SC_ApplyCDK(sbyte result, ItemInfo[] itemList) : Reply;
[Id(275)] public record SC_NewMailNotify(MailHead? mailHead) : Reply;
/// <summary>
/// The newMailNum is a short behind the list; with no mail the body is 4 + 2 + 2 = 8 bytes.
/// </summary>
[Id(277)] public record SC_MailList(int result, MailHead[] list, short newMailNum) : Reply;
/// <summary>
/// The content and items stand beside the head, which has a content and an item list of its own, so
/// they can arrive even when head is null.
/// </summary>
[Id(279)] public record SC_ReadMail(sbyte result, MailHead? head, string content, ItemInfo[] items) : Reply;
[Id(281)] public record SC_GetMailAttachment(sbyte result, int[] mailId, ItemInfo[] items) : Reply;
[Id(283)] public record SC_DeleteMail(sbyte result, int[] mailId) : Reply;
[Id(285)] public record SC_PlayerSignInfo(sbyte result, int type, int day) : Reply;
[Id(287)] public record SC_PlayerSign(sbyte result) : Reply;
[Id(374)] public record SC_VipInfo(VipInfo? vipInfo) : Reply;
[Id(376)] public record SC_VipInfoSign(int type) : Reply;
[Id(378)] public record SC_PowerAdd(int result, int powercount) : Reply;
[Id(421)] public record SC_AdClick(int result, int jewel) : Reply;
[Id(423)] public record SC_AdOpen(int result, int jewel) : Reply;
[Id(427)] public record SC_GroupSelect(int result, int grouptype) : Reply;
