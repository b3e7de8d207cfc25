using System.Xml;

namespace Halvex.Workshop;

/// <summary>Works the XML utility on a sample file, and the save's operations that the prototype does not use.</summary>
public class XmlUtilTest : Check
{
    const string Sample = "/messages.xml";
    const int Id = 1;

    readonly FaskXmlUtil xmlutil = FaskXmlUtil.OfWorkshop;

    protected override async void OnButtonClick(SceneObject button)
    {
        try
        {
            var changed = await Work(button.name);
            Log.Info(File.Exists(changed) ? File.ReadAllText(changed) : $"没有 {Path.GetFileName(changed)}");
        }
        catch (Exception error) when (error is XmlException || WorkshopFiles.IsOfDisk(error))
        {
            Log.Warning($"{button.name} 失败: {error.Message}");
        }
    }

    /// <summary>Gives the file to look at afterwards.</summary>
    async Task<string> Work(string operation)
    {
        switch (operation)
        {
            case "Load": xmlutil.Load(Sample); break;
            case "Copy": await xmlutil.Copy(Sample); break;
            case "Save": xmlutil.Save(Sample, """<objects><messages id="2"/></objects>"""); break;
            case "CreateXML": xmlutil.CreateXML(["a", "b"], Sample); break;
            case "delete_btn": File.Delete(xmlutil.PathOf(Sample)); break;
            default:
                Change(GameDataManager.Open(xmlutil), operation);
                return xmlutil.PathOf(GameDataManager.name);
        }
        return xmlutil.PathOf(Sample);
    }

    static void Change(GameDataManager save, string operation)
    {
        switch (operation)
        {
            // Press by press the task is added, changed and removed.
            case "AddTask": save.AddTask(Id, finish: true, isnew: false, del: save.listtask.GetValueOrDefault(Id).isnew == 1); break;
            case "AddJewelInfo": save.AddJewelInfo(Id); break;
            case "AddTitleInfo": save.AddTitleInfo(Id); break;
            case "UpdateTitleInfo": save.UpdateTitleInfo(Id, finish: false); break;
        }
    }
}
