namespace Halvex.Backend;

/// <summary>The results that the backend answers with. The game shows some as the alert of the same number.</summary>
static class Result
{
    public const sbyte Done = 0, Refused = 1;
    public const int NoSuchCode = 10, LotGone = 135, NoSuchLot = 139;
}
