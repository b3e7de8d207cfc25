namespace Halvex.Forge.Tables;

/// <summary>
/// Who stands where at the start of a stage. Each kind of unit is dealt out in turn to the posts that bear its letter,
/// and gathers around them: P heroes, s spearmen, r riders, d shields, m sorcerers, g generals.
/// Enemies at a small letter attack at once; those at a capital wait until somebody comes within reach.
/// </summary>
sealed class Deployment
{
    const int CommonSoldier = 2;

    /// <summary>Under generals of this rank the soldiers are veterans.</summary>
    const int HighRank = 3;

    /// <summary>So many stages of a chapter fall to its starting heroes as they come.</summary>
    const int FirstStages = 5;

    static readonly Dictionary<string, (char Post, int Recruit, int Veteran)> Troops = new()
    {
        ["枪兵"] = ('s', 2, 7),
        ["轻骑"] = ('r', 3, 8),
        ["盾卫"] = ('d', 4, 10),
        ["方士"] = ('m', 43, 49),
    };

    readonly Stage stage;
    readonly int difficulty;
    readonly EnemyStrength strength;
    readonly HashSet<int> taken = [];
    readonly Dictionary<char, int> dealt = [];

    public Deployment(Stage stage, int difficulty)
    {
        (this.stage, this.difficulty, strength) = (stage, difficulty, EnemyStrength.Of(stage, difficulty));
        HeroCells = [.. Enumerable.Range(0, stage.HeroCount).Select(_ => Place('p').Cell)];
        Enemies = [.. stage.LineUps[difficulty].Split(' ').SelectMany(Names).Select(Enemy)];
    }

    public int[] HeroCells { get; }

    public MapEnemyPlayerInfo[] Enemies { get; }

    /// <summary>"枪兵*3" is three of them.</summary>
    static IEnumerable<string> Names(string entry) =>
        entry.Split('*') is [var name, var count] ? Enumerable.Repeat(name, int.Parse(count)) : [entry];

    MapEnemyPlayerInfo Enemy(string name)
    {
        if (!Troops.TryGetValue(name, out var troop))
        {
            var general = Source.Hero(name);
            return Enemy('g', general.id, general.Profession(strength.Rank));
        }

        var soldier = Enemy(troop.Post, CommonSoldier, strength.Rank < HighRank ? troop.Recruit : troop.Veteran);

        // Soldiers as good as the heroes would make the first stages of a new team hopeless.
        return difficulty == 0 && stage.Number <= FirstStages ? soldier with { quality = 1 } : soldier;
    }

    MapEnemyPlayerInfo Enemy(char letter, int hero, int profession)
    {
        var (post, cell) = Place(letter);
        return new()
        {
            mapid = stage.Id,
            postion = cell,
            proid = profession,
            hardtype = difficulty,
            type = 1,
            infoid = hero,
            mode = char.IsLower(stage.Field.SignOf(post)) ? 1 : 0,
            quality = strength.Quality,
            lv = strength.Level,
            star = strength.Star,
        };
    }

    (int Post, int Cell) Place(char letter)
    {
        var posts = stage.Field.Posts(letter);
        if (posts.Length == 0)
            throw new InvalidDataException($"{stage.Name}: the field has no post '{letter}'.");

        var turn = dealt.GetValueOrDefault(letter);
        dealt[letter] = turn + 1;
        var post = posts[turn % posts.Length];
        return (post, stage.Field.Around(post).First(taken.Add));
    }
}
