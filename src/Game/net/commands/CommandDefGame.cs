namespace Halvex;

/// <summary>The number of the game's group of commands, and the names of the replies that are queued for it.</summary>
public static class CommandDefGame
{
    public const int COMMAND = 3;

    public const string
        SessionOpen = nameof(CommandGame.RtSessionOpen),
        TapTapLogin = nameof(CommandGame.RtTapTapLogin),
        QuickLogin = nameof(CommandGame.RtQuickLogin),
        SESSIONHEART = nameof(CommandGame.RtSESSIONHEART),
        PlayerItemChange = nameof(CommandGame.RtPlayerItemChange),
        MailList = nameof(CommandGame.RtMailList),
        ReadMail = nameof(CommandGame.RtReadMail),
        GetMailAttachment = nameof(CommandGame.RtGetMailAttachment),
        DeleteMail = nameof(CommandGame.RtDeleteMail),
        NewMailNotify = nameof(CommandGame.RtNewMailNotify),
        BidList = nameof(CommandGame.RtBidList),
        NotifyBidList = nameof(CommandGame.RtNotifyBidList),
        BidOfferInfo = nameof(CommandGame.RtBidOfferInfo),
        LongBoatList = nameof(CommandGame.RtLongBoatList),
        NotifyBoatInfoList = nameof(CommandGame.RtNotifyBoatInfoList),
        NotifyPlayerFailBoatInfo = nameof(CommandGame.RtNotifyPlayerFailBoatInfo),
        Playerinfo = nameof(CommandGame.RtPlayerinfo),
        JoinLongBoat = nameof(CommandGame.RtJoinLongBoat),
        LongBoatQuick = nameof(CommandGame.RtLongBoatQuick),
        LongBoatFight = nameof(CommandGame.RtLongBoatFight),
        LongBoatDamage = nameof(CommandGame.RtLongBoatDamage),
        RunLongBoat = nameof(CommandGame.RtRunLongBoat),
        NotifyLongBoatFight = nameof(CommandGame.RtNotifyLongBoatFight),
        GameStart = nameof(CommandGame.RtGameStart),
        GameOver = nameof(CommandGame.RtGameOver);
}
