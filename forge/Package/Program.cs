using Halvex.Forge.Package;

if (args is not [var tables, var package])
{
    Console.Error.WriteLine("Usage: Halvex.Package <folder of the tables> <folder of the package>");
    return 2;
}
TablePackage.Make(tables, package);
return 0;
