using Halvex.Forge.Tables;

// Run by hand; what it writes is committed.
foreach (var file in Generator.Files())
    File.WriteAllText(TableFile.PathOf(file.Name), file.Text);
