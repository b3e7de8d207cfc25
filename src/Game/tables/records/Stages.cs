namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>"map" and "mapextra": a stage.</summary>
    public struct MapBase
    {
        public int mapidx;       // the stage's id
        public int mapid, showmapid;
        public string name;
        public int playercount;  // how many heroes may fight
        public string playerbuff;
        public int playertarget, targetid;
        public string enemylist;
        public int easysilver, easygold, normalsilver, normalgold, hardsilver, hardgold, extrasilver, extragold;
        public int easypower, normalpower, hardpower;
        public int easypool, normalpool, hardpool;
    }

    /// <summary>"map_reward": what a stage costs and pays at each difficulty.</summary>
    public struct MapBaseReward
    {
        public int mapidx, mapid, showmapid;
        public string name;
        public int playercount;
        public string playerbuff;
        public int playertarget, targetid;
        public string enemylist;
        public int easypower, normalpower, hardpower, veryhardpower, nightmarepower;  // stamina
        public int easypool, normalpool, hardpool, veryhardpool, nightmarepool;  // lottery ids
        public float expbase;
    }

    /// <summary>"map_base": the floor of a stage, 16 tiles wide.</summary>
    public struct MapTileBase
    {
        public int mapid;
        public int rule;          // the number of tiles
        public string playerpos;  // the heroes' tiles, by ","
        public string path;       // a floor picture for each tile, by ",", column by column
    }

    /// <summary>"juqing": a line of dialogue.</summary>
    public struct StoryBaseInfo
    {
        public int mapid;   // the line's number
        public int mapidx;  // the stage
        public int ending, talker;
        public string info;
        public int bonus;
    }

    /// <summary>"map_addplayer": a hero who joins on a stage.</summary>
    public struct AddPlayerInfo
    {
        public int mapid, idx, id, ProfessionID, exp, limitid;
    }

    /// <summary>"map_enemy": a unit that waits on a stage.</summary>
    public struct MapEnemyPlayerInfo
    {
        public int mapid;
        public int postion;   // its tile
        public int proid;
        public int hardtype;  // the difficulty, 0 to 4
        public int type;      // 1 enemy, 2 friend
        public int infoid;    // the hero
        public int exp, mode, master;
        public int addhp, addatk, addint, adddef, addres, addtechnique;
        public int deftechnique, techniquedamage, damageadd, damageremit, hit, miss;
        public int quality, lv, star;
    }

    /// <summary>"map_enemy_add": what a difficulty adds to every enemy.</summary>
    public struct MapEnemyAddInfo
    {
        public int mapid;
        public int hardtype;  // difficulty + 1
        public int level, quality, star;
        public int addhp, addatk, addint, adddef, addres, addtechnique;
        public int deftechnique, techniquedamage, damageadd, damageremit, ignoredef, hit, miss;
        public int reborn;
        public float expadd;
    }

    /// <summary>"mapaddreward": the gift that a stage announces.</summary>
    public struct MapAddRewardInfo
    {
        public int idx;  // the stage
        public int limitid;
    }

    /// <summary>"abyss": a boss of the abyss.</summary>
    public struct AbyssInfo
    {
        public int id;
        public string name, desc;
        public int heroid;
        public string herolist;  // "hero,profession;hero,profession"
        public string addbuff;   // fight buff ids for the player's side, by ","
        public int start, end, turn, reward;
    }
}
