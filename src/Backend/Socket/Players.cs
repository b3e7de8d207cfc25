using System.Collections.Concurrent;
using Halvex.Net.GameProtocolClient;

namespace Halvex.Backend;

/// <summary>Who is logged in. What they are told inside a transaction leaves when it is committed, in the order of telling.</summary>
sealed class Players(Database database)
{
    readonly ConcurrentDictionary<int, Session> online = [];

    public bool Any => !online.IsEmpty;

    /// <summary>Whether the player has logged in with that pass, and is still here.</summary>
    public bool HasShown(int account, string pass) => online.TryGetValue(account, out var session) && session.Pass == pass;

    /// <summary>A game that reconnects may be back before its old connection is known to be dead: that one is ended.</summary>
    public void Enter(Session session)
    {
        HangUp(session.Account);
        online[session.Account] = session;
    }

    public void HangUp(int account) => online.GetValueOrDefault(account)?.HangUp();

    public void Leave(Session session) => online.TryRemove(new(session.Account, session));

    /// <summary>Whoever is away finds it in his lists.</summary>
    public void Tell(int account, Reply news)
    {
        if (online.TryGetValue(account, out var session))
            Tell(session, news);
    }

    public void Tell(Session session, Reply news)
    {
        var frame = new Message(news).ToBytes();
        database.AfterCommit(() => session.Send(frame));
    }

    public void TellAll(Func<Session, bool> concerned, Reply news)
    {
        var frame = new Message(news).ToBytes();
        database.AfterCommit(() => SendAll(concerned, frame));
    }

    /// <summary>For news that no transaction makes true.</summary>
    public void TellAllAtOnce(Reply news) => SendAll(_ => true, new Message(news).ToBytes());

    void SendAll(Func<Session, bool> concerned, byte[] frame)
    {
        foreach (var (_, session) in online)
        {
            if (concerned(session))
                session.Send(frame);
        }
    }
}
