namespace Halvex;

/// <summary>The cards of a run: up to six that are cast, and up to six that always work.</summary>
public sealed class CardHand(HalvexData tables)
{
    public const int Places = 6, TopLevel = 10;

    const int LevelToCompose = 5, LowestComposedLevel = 6;

    public readonly OrderedDictionary<int, PlayerArrowSkillCardInfo> skilllist = [], passivelist = [];

    IEnumerable<ArrowCardComposeInfo> arrowCardComposeInfos => tables.getArrowCardComposeInfoList();

    /// <summary>The composed cards that the hand has both ingredients for.</summary>
    public List<int> Compositions => [.. arrowCardComposeInfos.Where(CanCompose).Select(recipe => recipe.targetid)];

    /// <summary>The cards that went into a composed one. They do not come back in this run.</summary>
    public IEnumerable<int> Spent => arrowCardComposeInfos.Where(recipe => skilllist.ContainsKey(recipe.targetid)).Select(recipe => recipe.composeid1);

    public void Begin(IEnumerable<PlayerArrowSkillCardInfo> talents)
    {
        skilllist.Clear();
        passivelist.Clear();
        foreach (var talent in talents)
            ListOf(talent.cardid)[talent.cardid] = talent;
    }

    /// <summary>0 for a card that is not held.</summary>
    public int LevelOf(int cardid) => ListOf(cardid).GetValueOrDefault(cardid).level;

    /// <summary>The level that taking a card gives it. An ordinary one that is new starts at the leader's talent for it.</summary>
    public int LevelOnOffer(int cardid, int talentLevel) =>
        tables.RecipeOf(cardid) is { } recipe
            ? Math.Clamp(Math.Min(LevelOf(recipe.composeid1), LevelOf(recipe.composeid2)), LowestComposedLevel, TopLevel)
            : LevelOf(cardid) is > 0 and var held ? held + 1 : Math.Max(1, talentLevel);

    /// <summary>A held card rises by one level; a new one comes at <paramref name="level"/>, if there is room for it.</summary>
    public void Take(int cardid, int level)
    {
        var list = ListOf(cardid);
        if (tables.RecipeOf(cardid) is { } recipe)
            Compose(recipe);
        else if (list.TryGetValue(cardid, out var held))
            list[cardid] = held with { level = held.level + 1 };
        else if (list.Count < Places && !Spent.Contains(cardid))
            list[cardid] = new(cardid, level);
    }

    bool CanCompose(ArrowCardComposeInfo recipe) => LevelOf(recipe.composeid1) >= LevelToCompose && LevelOf(recipe.composeid2) > 0;

    // Asked again, because two cards that are taken together may want the same ingredient.
    void Compose(ArrowCardComposeInfo recipe)
    {
        if (!CanCompose(recipe))
            return;
        skilllist[recipe.targetid] = new(recipe.targetid, LevelOnOffer(recipe.targetid, 0));
        skilllist.Remove(recipe.composeid1);
    }

    OrderedDictionary<int, PlayerArrowSkillCardInfo> ListOf(int cardid) =>
        tables.getArrowSkillCardInfo(cardid).IsActive ? skilllist : passivelist;
}
