namespace Halvex;

/// <summary>Somebody who sits down with the player at the card table.</summary>
public sealed record KegGuest(string Name, Sprite? Portrait, CardPlayerInfo Temper);
