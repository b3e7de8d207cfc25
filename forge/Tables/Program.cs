using Halvex.Tables;

// Writes the tables that are curves or long lists into assets/tables. Run by hand; what it writes is committed.
StageTables.Write();
TowerFloors.Write();
TowerEquipment.Write();
Income.Write();
Seasons.Write();
