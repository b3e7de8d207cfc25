namespace Halvex;

public static partial class HalvexStruct
{
    /// <summary>"playerinfo": a hero of the catalogue, and the item that grants him.</summary>
    public struct PlayerBaseInfo
    {
        public int id;
        public string name;
        public int iconid;    // the picture "head_" + iconid
        public int wuzi, quality, brokenquality;
        public int group;     // PlayerGroup
        public int brokenid;  // the item that is his fragment
        public int open;      // 1 = in the game
        public int basicpro;  // first profession
        public int female;
        public int hp, atk, intell, def, res;
        public int skin, skin1, skin2, skin3;
        public int talentid;
        public int technique;
        public float hpadd, atkadd, intelladd, defadd, resadd, techniqueadd;  // growth
        public int star, level;
        public int professionid1, professionid2, professionid3, professionid4, professionid5, professionid6, professionid7;
        public int SoldierHpAdd, SoldierAtkAdd, SoldierDefAdd, SoldierResAdd;
        public int SynthesisItemId, uuid, ProfessionID, fightvalue, music;
        public int exclusiveweaponbasicid, exclusiveweaponid;
    }

    /// <summary>"playertalent": a hero's soul skill and anger skill.</summary>
    public struct HeroTalentInfo
    {
        public int id;
        public string name;
        public int soulskillid;
        public string soulskillname, souldesc;
        public int angryskillid, angryskilltype;
        public string angryskillname, angryskilldesc;
        public int heroid;
    }

    /// <summary>"playerlink": the bonds of the hero with this id.</summary>
    public class HeroLinkInfo
    {
        public int id;
        public string name;
        public int iconid;
        public string teamlink;
        public int linkbuffid;
        public string teamlinklist;  // hero ids, by ","; of a soul link two, by ";"
        public string linkbufflist;  // the two team link buffs to choose from, by ";"
        public int teamlinktype;     // which make-up of the team switches the link on
        public int soulteamlinktype;
        public string teamname, desc;
        public int teamlinkid;
        public int link1id;          // the four heroes whose presence in the roster strengthens him
        public string link1name, link1desc;
        public int link2id;
        public string link2name, link2desc;
        public int link3id;
        public string link3name, link3desc;
        public int link4id;
        public string link4name, link4desc;
        public int quality2, quality3, quality4, quality5;

        /// <summary>What each of the four gives a hero of that quality; null where the table has no column.</summary>
        public int? PercentAt(int quality) => quality switch { 2 => quality2, 3 => quality3, 4 => quality4, 5 => quality5, _ => null };
    }

    /// <summary>"playerlinkbuff": what a team link gives.</summary>
    public struct PlayerTeamLinkBuffInfo
    {
        public int id;
        public string name, desc;
        public int heroid;
        public string herobuff;
        public string bufflist, angrybufflist, atkbufflist, finishinit;  // fight buff ids, by ","
        public string teamlinkid;
    }

    /// <summary>"groupselect": a faction to begin with.</summary>
    public struct GroupSelectInfo
    {
        public int grouptype;
        public string herolist;  // the heroes that it grants, by ","
        public string name, desc, groupname, color;
    }

    /// <summary>"skin": a look or a portrait of a hero, and the item that grants it.</summary>
    public class SkinInfo
    {
        public int id;
        public string name;
        public int icon;      // the picture "skin_" + icon
        public int heroid;
        public int icontype;  // 1 = a skin, otherwise a portrait
        public int idlepos;
        public string desc;
        public int quality, type;
        public int idle;      // the frames "skin_" + idle + "_" + 1, 2, ...
        public int price, skintype, addition;
    }

    /// <summary>"pet": a creature and its animations.</summary>
    public struct PetInfo
    {
        public int id;
        public string name;
        public string basicname;                     // the frames are basicname + "_" + number
        public string idle, idle2, hit, atk, death;  // "first,last" frame
    }

    /// <summary>The factions.</summary>
    public enum PlayerGroup { Shu = 1, Wei, Wu, Qun, Ye }

    public enum PetAnimationType { idle, idle2, hit, atk, death }
}
