namespace Halvex;

/// <summary>What has happened to a seat, in the order in which the table shows it.</summary>
public abstract record KegReport(int Seat);

public sealed record KegTurn(int Seat, int Draws) : KegReport(Seat);

/// <summary><paramref name="Target"/> is -1 when the card is aimed at nobody.</summary>
public sealed record KegPlayed(int Seat, KegCard Card, int Target) : KegReport(Seat);

/// <summary>The seat has covered its ears, and the card counts for nothing.</summary>
public sealed record KegCovered(int Seat, KegCard Card, int From) : KegReport(Seat);

/// <summary><paramref name="By"/> has made it draw, or is the seat itself. What a full hand can't hold is dropped.</summary>
public sealed record KegDrew(int Seat, KegCard Card, int By, bool Dropped) : KegReport(Seat);

/// <summary>A card has gone from hand to hand, or past a full one.</summary>
public sealed record KegMoved(int Seat, KegCard Card, int From, bool Dropped) : KegReport(Seat);

/// <summary>Only this seat learns the place of the next keg.</summary>
public sealed record KegForeseen(int Seat, int Place) : KegReport(Seat);

/// <summary>Only this seat sees the cards.</summary>
public sealed record KegGlimpsed(int Seat, KegCard[] Cards) : KegReport(Seat);

/// <summary><paramref name="BuriedBy"/> has put the keg where it was drawn; -1 = chance has.</summary>
public sealed record KegDoused(int Seat, int BuriedBy) : KegReport(Seat);

public sealed record KegBuried(int Seat) : KegReport(Seat);

/// <summary><paramref name="By"/> has made it draw the keg, or is the seat itself. <paramref name="BuriedBy"/> as above.</summary>
public sealed record KegFell(int Seat, int By, int BuriedBy) : KegReport(Seat);

public sealed record KegWon(int Seat) : KegReport(Seat);
