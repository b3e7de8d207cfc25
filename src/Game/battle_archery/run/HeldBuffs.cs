namespace Halvex;

/// <summary>The buffs of cards and spells that the hero holds, and their totals.</summary>
public sealed class HeldBuffs(HalvexData tables)
{
    readonly List<ArrowBuffValueInfo> held = [];

    /// <summary>As of the last <see cref="Fold"/>.</summary>
    public ArrowSkillBuff Totals { get; private set; } = new();

    /// <summary>The card that averts a death, or 0. Its buff's value is the card's id, and a sum of ids is no card.</summary>
    public int Saviour => (int)(held.Find(static buff => buff.bufftype == (int)ArrowSkillBuffType.DefendDeath)?.buffvalue ?? 0);

    /// <summary>Adds a row of the buff table at a card's level, or with a value of its own.</summary>
    public void Add(int buffid, int level, float seconds = 0, float? value = null)
    {
        var row = tables.getArrowBuffInfo(buffid);
        value ??= row.value1base + row.valueadd * level;
        held.Add(new() { bufftype = row.bufftype1, buffvalue = value.Value, continuetime = seconds });
    }

    public void Clear() => held.Clear();

    /// <returns>Whether any has run out.</returns>
    public bool CountDown(float seconds)
    {
        foreach (var buff in held)
            buff.continuetime -= seconds;
        return held.RemoveAll(static buff => buff.continuetime <= 0) > 0;
    }

    public void Fold() => Totals = tables.buffManager.GetArrowSkillBuff(held);
}
