namespace Halvex.Workshop;

/// <summary>The records of the shop prototype.</summary>
public static class GameStructs
{
    public struct Item
    {
        public int id, iconid, price;
        public string name;
        public int map, frame;
        public int selltype;    // 1 sells easily, 7 hardly
        public string genius, desc;
        public int count, sellcount;
        public int reward;      // its weight in the draw of the day's list
        public int isnew;       // 0 = new
    }

    public struct Task
    {
        public int id, playerid;
        public string desc, title;
        public int rewardmoney, rewardjudge, condition, itemid, isnew, finish;
    }

    public struct Title
    {
        public int id, playerid;
        public string desc, title;
        public int rewardmoney, rewardjudge, condition, itemid;
    }

    public struct Map
    {
        public int id, iconid;
        public string name;
        public int hp;
        public int hprecord;    // what the last fight has left of its health
        public int atk, power;
        public string genius;
    }

    public struct Fighter
    {
        public int id, playerid;
        public string name;
        public int pay, unlockmoney, unlock, open, hp, atk;
    }

    public struct Player
    {
        public int id, playerid;
        public string name;
        public int fighttype, like, level;
        public string genius;
        public int hp, atk;
    }

    public struct PlayerInfos
    {
        public Title[] Titles;
        public Task[] Tasks;
    }
}
