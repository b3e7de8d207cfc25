namespace Halvex;

/// <summary>What a run of the wheel owns and is offered. A piece that isn't where it is asked for changes nothing.</summary>
public sealed class RouletteBag
{
    public const int Cells = 12;
    const int FirstPiece = 4001, Offers = 4, PiecesAnOffer = 10;

    readonly HalvexData tables;
    readonly Chance chance;

    public readonly List<int> listshop = [], listbag = [];

    /// <summary>The worn pieces by part.</summary>
    public readonly OrderedDictionary<int, int> equiplist = [];

    public int roulettegold;

    public RouletteBag(HalvexData tables, Chance chance)
    {
        (this.tables, this.chance) = (tables, chance);
        RefreshShop();
    }

    bool IsFull => listbag.Count >= Cells;

    /// <summary>Whether the money pays for an offer.</summary>
    public bool RouletteCheckTips() => roulettegold > 0 && listshop.Exists(offer => Row(offer).price <= roulettegold);

    /// <summary>One offer of each class of price.</summary>
    public void RefreshShop()
    {
        listshop.Clear();
        for (var offer = 0; offer < Offers; offer++)
            listshop.Add(FirstPiece + PiecesAnOffer * offer + chance.Range(0, PiecesAnOffer));
    }

    /// <summary>A find is kept, however full the bag is.</summary>
    public int RandomItem()
    {
        listbag.Add(FirstPiece + chance.Range(0, Offers * PiecesAnOffer));
        return listbag[^1];
    }

    public RtAlertInfo? Buy(int equipid)
    {
        if (IsFull)
            return RtAlertInfo.RouletteNoBag;
        if (roulettegold < Row(equipid).price)
            return RtAlertInfo.RouletteNoGold;
        if (listshop.Remove(equipid))
        {
            roulettegold -= Row(equipid).price;
            listbag.Add(equipid);
        }
        return null;
    }

    public void Wear(int equipid)
    {
        if (!listbag.Remove(equipid))
            return;
        if (equiplist.TryGetValue(Row(equipid).part, out var worn))
            listbag.Add(worn);
        equiplist[Row(equipid).part] = equipid;
    }

    public RtAlertInfo? TakeOff(int equipid)
    {
        if (IsFull)
            return RtAlertInfo.RouletteNoBag;
        if (RemoveEquip(equipid))
            listbag.Add(equipid);
        return null;
    }

    public void Sell(int equipid)
    {
        if (listbag.Remove(equipid))
            roulettegold += Row(equipid).sell;
    }

    public bool RemoveEquip(int equipid) => equiplist.ContainsValue(equipid) && equiplist.Remove(Row(equipid).part);

    public int WornOn(EquipPartType part) => equiplist.GetValueOrDefault((int)part);

    RouletteEquip Row(int equipid) => tables.getRouleteEquipInfo(equipid);
}
