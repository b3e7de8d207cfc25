namespace Halvex;

/// <summary>What stands on the field and in the wood round it, from the back to the front.</summary>
sealed class StageThings(StageLand land, Chance chance, List<StageFloor.Piece> pieces)
{
    const float Tile = GridField.Tile;

    /// <summary>From the lower left corner of a picture to where the thing stands.</summary>
    static readonly Vector2 Foot = new(53, 12);

    static readonly string[] CampGoods = ["banner", "drum", "rack", "sacks"];

    readonly SpriteBank bank = SpriteBank.Named("Ground");

    public void Build()
    {
        for (var y = land.Rows + StageLand.RowsBeyond - 1; y >= -StageLand.RowsBeyond; y--)
        {
            for (var x = 0; x < land.Columns; x++)
            {
                if (y >= 0 && y < land.Rows)
                    Stand(x, y);
                else if (land.At(x, y) == Terrain.Ground)
                    Grow(x, y);
            }
        }
    }

    void Stand(int x, int y)
    {
        switch (land.At(x, y))
        {
            case Terrain.Tree:
                Tree(x, y);
                break;
            case Terrain.Water when IsOpenWater(x, y) && chance.Happens(0.1f):
                Place(land.Main == StageLand.Ash ? "fire_boat" : "boat", x, y, new(Range(6), -26), 0.74f);
                break;
            case Terrain.Rock:
                Place("rock", x, y, new(Range(4), -26), chance.Range(0.9f, 1.1f));
                break;
            case Terrain.Boulder:
                Place("boulder", x, y, new(Range(8), -30 + Range(4)), chance.Range(0.78f, 1.05f));
                if (chance.Happens(0.2f))
                    Place(TreeOf(x, y, 0), x, y, new(22, -34), 0.44f);
                break;
            case Terrain.Tent:
                Tent(x, y);
                break;
            case Terrain.House:
                Place($"house_{(chance.Happens(0.5f) ? 1 : chance.Happens(0.6f) ? 2 : 3)}", x, y, new(Range(3), -32), 0.84f);
                break;
            case Terrain.Wall:
                Garrison(x, y);
                break;
            case Terrain.Fence:
                Fence(x, y);
                break;
        }
    }

    bool IsOpenWater(int x, int y) =>
        new[] { (x - 1, y), (x + 1, y), (x, y - 1), (x, y + 1) }.All(next => land.At(next.Item1, next.Item2) == Terrain.Water);

    void Tree(int x, int y)
    {
        var plant = land.PlantAt(x, y);
        var name = TreeOf(x, y, plant);
        bool IsPlanted(int side) => land.Contains(x + side, y) && land.At(x + side, y) == Terrain.Tree && land.PlantAt(x + side, y) == plant;
        if (bank.ByName[name].name == "bush" && (IsPlanted(-1) || IsPlanted(1)))
            FillSquare(land.Main == StageLand.Autumn ? "wheat" : "greens", x, y);
        else if (plant < 3 && chance.Happens(0.4f))
        {
            var side = chance.Happens(0.5f) ? -1 : 1;
            Place(name, x, y, new(side * 16, -18), 0.5f);
            Place(name, x, y, new(side * -12, -33), 0.66f);
        }
        else if (plant == 3)
        {
            foreach (var side in bank.ByName[name].name == "reed" ? new[] { -22, 20, 0 } : [0])
                Place(name, x, y, new(side, -26 + Range(5)), chance.Range(0.85f, 1));
        }
        else
        {
            Place(name, x, y, new(Range(6), -32 + Range(3)), chance.Range(0.66f, 0.8f));
        }
    }

    void Tent(int x, int y)
    {
        var tent = chance.Happens(0.7f) ? "tent_1" : "tent_2";
        if (chance.Happens(0.4f))
        {
            Place(chance.OneOf(CampGoods), x, y, new(22, -20), 0.55f);
            Place(tent, x, y, new(-10, -33), 0.72f);
        }
        else
        {
            Place(tent, x, y, new(Range(3), -32), 0.84f);
        }
    }

    /// <summary>Flags fly where a wall ends at a gate, and a drum stands here and there on a broad one.</summary>
    void Garrison(int x, int y)
    {
        bool IsWall(int right, int up) => land.At(x + right, y + up) == Terrain.Wall;
        var isBroad = IsWall(0, -1) && IsWall(-1, 0) && IsWall(1, 0);
        if (IsWall(-1, 0) != IsWall(1, 0) && !IsWall(0, 1))
            Place("banner", x, y, new(0, -4), 0.5f);
        else if (isBroad && chance.Happens(0.12f))
            Place(chance.OneOf(CampGoods), x, y, new(0, -30), 0.55f);
    }

    /// <summary>A tree of the wood beyond. None reaches into the field.</summary>
    void Grow(int x, int y)
    {
        var isNextToField = y == -1;
        for (var i = isNextToField ? chance.Range(0, 2) : 0; i < 2; i++)
        {
            var plant = isNextToField || chance.Happens(0.12f) ? 3 : chance.Range(0, 3);
            Place(TreeOf(x, y, plant), x, y, new(-20 + i * 40 + Range(14), -24 + Range(24)), chance.Range(0.62f, 0.9f));
        }
    }

    /// <summary>Three or more behind each other are a fence that runs away from the eye.</summary>
    void Fence(int x, int y)
    {
        bool Stands(int right, int up) => land.Contains(x + right, y + up) && land.At(x + right, y + up) == Terrain.Fence;
        var runsDown = !Stands(-1, 0) && !Stands(1, 0) && (Stands(0, 1) ? Stands(0, 2) || Stands(0, -1) : Stands(0, -1) && Stands(0, -2));
        FillSquare(runsDown ? "fence_down" : "fence_across", x, y);
    }

    /// <summary>From side to side, so that it joins its neighbours.</summary>
    void FillSquare(string name, int x, int y)
    {
        var picture = bank.ByName[name];
        pieces.Add(new(picture, Rect.From(new Vector2(x - 0.5f, y - 0.45f) * Tile, picture.size * Tile / picture.size.X)));
    }

    void Place(string name, int x, int y, Vector2 offset, float scale)
    {
        var picture = bank.ByName[name];
        pieces.Add(new(picture, Rect.From(new Vector2(x, y) * Tile + offset - Foot * scale, picture.size * scale)));
    }

    string TreeOf(int x, int y, int plant) => $"{land.NameAt(x, y)}_tree_{plant + 1}";

    float Range(float reach) => chance.Range(-reach, reach);
}
