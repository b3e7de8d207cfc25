using System.Xml;

namespace Halvex.Workshop;

// The commands that replace the map or write it, and the file behind them.
public partial class MapEditorManager
{
    public const string StageFile = "Resources/Config/stage.xml";

    StageDocument datainfo;

    // The id under which the map was loaded or saved last.
    string? knownAs;

    static string path => WorkshopFiles.Own(StageFile);

    void OnLoadClick(SceneObject button)
    {
        Log.Info(button.name + inputtext.text);
        WriteBack();
        switch (button.name)
        {
            case "load": AskToDiscard(LoadMap); break;
            case "create": AskToDiscard(CreatBgMap); break;
            case "data": import.Show(); break;
            case "save" when inputtext.text != knownAs && datainfo.Has(inputtext.text):
                SceneFrame.instance.question.Ask($"已经有一张地图{inputtext.text}。要用这一张覆盖它吗？", "覆盖", UpdateMapinfo);
                break;
            case "save": UpdateMapinfo(); break;
            case "road":
                road = (road + 1) % RoadModes.Length;
                RefreshTools();
                break;
        }
    }

    void AskToDiscard(Action next)
    {
        WriteBack();
        if (Map.IsUnsaved)
            SceneFrame.instance.question.Ask("这张地图有未保存的修改。要放弃它们吗？", "放弃修改", next);
        else
            next();
    }

    void LoadXml()
    {
        datainfo = new(gamedata.datainfo!);
        Attempt("地图文件打不开", () =>
        {
            try
            {
                if (File.Exists(path))
                    datainfo = StageDocument.Parse(File.ReadAllBytes(path));
            }
            catch (Exception error) when (error is XmlException || WorkshopFiles.IsOfDisk(error))
            {
                Refuse($"地图文件损坏，留作{WorkshopFiles.SetAside(path)}；已换回原版");
            }
            if (!File.Exists(path))
                Save(datainfo);
        });
    }

    void LoadMap() => Attempt("载入失败", () =>
    {
        var mapid = inputtext.text;
        var map = datainfo.Read(mapid);
        Lay(map ?? new([]), map == null ? null : mapid);
        if (map != null)
            Say($"已载入地图{mapid}：{EditedMap.line}×{map.row}，{map.listplayer.Count}个单位");
        else
            Refuse(mapid == "" ? "请先输入地图编号" : $"没有地图{mapid}");
    });

    void CreatBgMap()
    {
        Lay(EditedMap.Square());
        Say($"已新建{EditedMap.line}×{Map.row}的地图");
    }

    void DataLoad(string lines) => Attempt("导入失败", () =>
    {
        var map = EditedMap.Import(lines);
        AskToDiscard(() =>
        {
            Lay(map);
            Say($"已导入{EditedMap.line}×{map.row}的地图");
        });
    });

    void UpdateMapinfo() => Attempt("保存失败", () =>
    {
        if (inputtext.text == "")
            throw new InvalidDataException("请先输入地图编号");
        Save(datainfo.With(inputtext.text, Map));
        (Map.IsUnsaved, knownAs) = (false, inputtext.text);
        Say($"已保存地图{knownAs}");
    });

    // The document in memory follows only once the disk has taken it.
    void Save(StageDocument document)
    {
        SafeFile.Write(path, document.ToBytes(), durable: true);
        datainfo = document;
    }

    void Lay(EditedMap map, string? mapid = null)
    {
        (Map, knownAs, selected) = (map, mapid, null);
        Mapcontent.ShowTiles(map);
        RefreshPlayer();
        RefreshTools();
    }

    void Attempt(string failure, Action command)
    {
        try
        {
            command();
        }
        catch (InvalidDataException error)
        {
            Refuse($"{failure}：{error.Message}");
        }
        catch (Exception error) when (WorkshopFiles.IsOfDisk(error))
        {
            Log.Warning(error.Message);
            Refuse($"{failure}：磁盘不让写入");
        }
    }

    void Refuse(string reason)
    {
        Log.Warning(reason);
        Say(reason, refused: true);
    }
}
