using System.Text;
using System.Xml.Linq;

namespace Halvex.Workshop;

/// <summary>Moves XML files from the shipped folder into the writable one, and reads and writes them there. Names begin with a slash.</summary>
public sealed class FaskXmlUtil(string shippedFolder, string dataFolder)
{
    const char ByteOrderMark = '\uFEFF';

    public static FaskXmlUtil OfWorkshop => new(WorkshopFiles.Shipped(""), World.Device.DataFolder);

    public string PathOf(string name) => Path.Join(dataFolder, name);

    /// <summary>At first use the shipped file is copied.</summary>
    public XDocument Load(string name)
    {
        if (!File.Exists(PathOf(name)))
            SafeFile.Write(PathOf(name), File.ReadAllBytes(shippedFolder + name));
        return LoadXml(name);
    }

    public XDocument LoadShipped(string name) => XDocument.Parse(File.ReadAllText(shippedFolder + name));

    public XDocument LoadXml(string name)
    {
        Log.Info("LoadXml ");
        using var file = File.OpenRead(PathOf(name));
        return XDocument.Load(file);
    }

    public void Save(string name, string text)
    {
        Write(name, XDocument.Parse(text.StartsWith(ByteOrderMark) ? text[1..] : text));
        Log.Info("create ok");
    }

    public async Task Copy(string name)
    {
        var path = shippedFolder + name;
        Log.Info("sPath " + path);
        var text = await World.Reply(Task.Run(() => File.Exists(path) ? Encoding.UTF8.GetString(File.ReadAllBytes(path)) : ""));
        Log.Info(text == "" ? "null" : "www " + text);
        if (text != "")
            Save(name, text);
    }

    /// <summary>Writes a sample with a key for each text. Of a file that is there already it only logs the keys of the messages 5.</summary>
    public void CreateXML(IEnumerable<string> texts, string fileName)
    {
        if (!File.Exists(PathOf(fileName)))
        {
            var keys = texts.Select(text => new XElement("key", new XAttribute("name", text), new XAttribute("locked", 0)));
            Write(fileName, new(new XElement("objects", new XElement("messages", new XAttribute("id", 1), keys))));
            return;
        }

        foreach (var key in LoadXml(fileName).Elements("objects").Elements().Where(child => child.Attribute("id")?.Value == "5").Elements())
        {
            Log.Info(key.Attribute("name")?.Value);
            Log.Info(key.Attribute("locked")?.Value);
        }
    }

    public void Write(string name, XDocument document) =>
        SafeFile.Write(PathOf(name), Encoding.UTF8.GetBytes($"{new XDeclaration("1.0", "utf-8", null)}\n{document}\n"));
}
