namespace Halvex;

/// <summary>What lies flat and stops nobody: flowers in drifts, tufts and pebbles, reeds at the water, and what a camp leaves about.</summary>
sealed class StageLitter(StageLand land, Chance chance, List<StageFloor.Piece> pieces)
{
    const float Tile = GridField.Tile, DriftReach = 2.6f, BetweenDiscs = 5.5f;
    const int Drifts = 5, PatchTries = 30;

    static readonly string[] CampLitter = ["fire", "fire", "arrows", "shield", "wheel"];

    static readonly string[] DeckLitter = ["rope", "rope", "arrows", "shield"];

    readonly SpriteBank bank = SpriteBank.Named("Ground");
    readonly List<Vector2> drifts = [], discs = [];

    public void Strew()
    {
        for (var i = 0; i < PatchTries; i++)
            LayPatch(chance.Range(1, land.Columns - 1), chance.Range(0, land.Rows));
        for (var i = 0; i < Drifts; i++)
            drifts.Add(new(chance.Range(0f, land.Columns), chance.Range(0f, land.Rows)));
        for (var y = -StageLand.RowsBeyond; y < land.Rows + StageLand.RowsBeyond; y++)
        {
            for (var x = 0; x < land.Columns; x++)
            {
                if (land.At(x, y) == Terrain.Water)
                    DressWater(x, y);
                else if (land.At(x, y) == Terrain.Ground)
                    DressGround(x, y);
                else if (land.IsWet(x, y) && chance.Happens(0.07f))
                    Lay(chance.OneOf(DeckLitter), new(x, y), 0.15f);
            }
        }
    }

    /// <summary>High grass or trodden earth, and in a town a carved disc here and there, where the ground is open around.</summary>
    void LayPatch(int x, int y)
    {
        bool IsOpen(int right, int up) => land.At(x + right, y + up) == Terrain.Ground;
        var corner = new Vector2(x + 0.5f, y + 0.5f);
        if (land.Main != StageLand.Town && IsOpen(-1, 0) && IsOpen(0, 0) && IsOpen(1, 0))
        {
            Lay($"{land.NameAt(x, y)}_{(chance.Happens(0.3f) ? "bare" : "meadow")}", new(x, y), 0.2f);
        }
        else if (land.Main == StageLand.Town && IsOpen(0, 0) && IsOpen(1, 0) && IsOpen(0, 1) && IsOpen(1, 1)
            && !discs.Exists(disc => Vector2.Distance(disc, corner) < BetweenDiscs))
        {
            discs.Add(corner);
            Lay("disc", corner, 0);
        }
    }

    void DressGround(int x, int y)
    {
        var (name, place) = (land.NameAt(x, y), new Vector2(x, y));
        if (land.IsNear(x, y, Terrain.Tent) && chance.Happens(0.22f))
            Lay(chance.OneOf(CampLitter), place, 0.1f);
        else if (land.IsNear(x, y, Terrain.House) && chance.Happens(0.08f))
            Lay("mat", place, 0.1f);
        else if (drifts.Exists(drift => Vector2.Distance(drift, place) < DriftReach * chance.Range(0.4f, 1f)))
            Lay($"{name}_bloom_{chance.Range(1, 4)}", place, 0.2f);
        else if (chance.Happens(0.3f))
            Lay($"{name}_tuft_{chance.Range(1, 4)}", place, 0.25f);
        else if (chance.Happens(0.07f))
            Lay($"stones_{chance.Range(1, 3)}", place, 0.25f);
    }

    void DressWater(int x, int y)
    {
        var name = land.NameAt(x, y);
        foreach (var side in new[] { -1, 1 })
        {
            if (!land.IsWet(x + side, y) && chance.Happens(0.3f))
                Lay(chance.Happens(0.6f) ? $"{name}_reed" : $"stones_{chance.Range(1, 3)}", new(x + side * 0.34f, y), 0.1f);
        }
        if (!land.IsWet(x, y + 1) && chance.Happens(0.3f))
            Lay($"{name}_reed", new(x, y + 0.3f), 0.15f);
        else if (name is "plain" or "town" && chance.Happens(0.08f))
            Lay("lotus", new(x, y), 0.1f);
        else if (chance.Happens(0.6f))
            Lay($"waves_{chance.Range(1, 3)}", new(x, y), 0.12f);
    }

    /// <summary>About this place, which is given in tiles.</summary>
    void Lay(string name, Vector2 place, float astray)
    {
        var picture = bank.ByName[name];
        var at = (place + new Vector2(chance.Range(-astray, astray), chance.Range(-astray, astray))) * Tile;
        pieces.Add(new(picture, Rect.Around(at, picture.size)));
    }
}
