/*
 * Logs the shipped catalogue field by field and the task file record by record, each on its own
 * button.
 */
using System.Xml.Linq;

namespace Halvex.Workshop;

/// <summary>Reads the shipped catalogue and tasks into the log.</summary>
public class LoadXML : Check
{
    protected override void OnButtonClick(SceneObject button)
    {
        switch (button.name)
        {
            case "LoadCSV": LoadCSV(); break;
            case "LoadXMLWin": LoadXMLWin(); break;
        }
    }

    static void LoadCSV()
    {
        foreach (var field in DayTaskManager.Rows(DayTaskManager.ShippedCatalogue).SelectMany(row => row))
            Log.Info(field);
    }

    static void LoadXMLWin()
    {
        // The root must be called RECORDS, or the loop finds nothing and logs nothing.
        foreach (var record in XDocument.Parse(File.ReadAllText(WorkshopFiles.Shipped("task.xml"))).Elements("RECORDS").Elements())
        {
            // Value joins the texts of all elements inside the record without separators; the loop
            // below adds only the names of its direct children.
            Log.Info(record.Value);
            foreach (var child in record.Elements())
                Log.Info(child.Name.LocalName);
        }
    }
}
