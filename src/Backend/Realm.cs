using System.Text.Json;

namespace Halvex.Backend;

/// <summary>All that the players share. The web backend and the game server are two doors into it.</summary>
sealed class Realm
{
    readonly Lazy<Rewards> rewards;

    /// <exception cref="JsonException">There is a slip in a Rewards.json of its own.</exception>
    public Realm(string? dataFolder, TimeProvider time, Action<string> log)
    {
        // Those built in can wait for the first login.
        rewards = Rewards.LoadOwn(dataFolder) is { } own ? new(own) : new(Rewards.LoadBuiltIn);
        Database = new(new(dataFolder, log));
        Clock = new(time);
        Histories = new(Database);
        Accounts = new(Database, Histories);
        Players = new(Database);
        Saves = new(Database, Histories);
        Ranks = new(Database, Clock, Histories);
        Mail = new(Database, Clock, Players, Histories);
        AbyssPrizes = new(this);
        Auction = new(this);
        Regatta = new(this);
    }

    public Rewards Rewards => rewards.Value;
    public Database Database { get; }
    public ServerClock Clock { get; }
    public Histories Histories { get; }
    public Accounts Accounts { get; }
    public Players Players { get; }
    public CloudSaves Saves { get; }
    public Ranks Ranks { get; }
    public Mail Mail { get; }
    public AbyssPrizes AbyssPrizes { get; }
    public Auction Auction { get; }
    public Regatta Regatta { get; }

    /// <summary>The player's game tells that it is not where it was. Its mailbox and its bids go with it.</summary>
    public void GoBack(int account, string pass)
    {
        if (Histories.GoBack(account, pass))
        {
            // Another game that plays with the account finds its own mail at its next login.
            Players.HangUp(account);
            Auction.Forget(account);
        }
    }
}
