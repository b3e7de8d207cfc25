using Halvex.Forge.Art;
using Halvex.Forge.Art.Banks;

switch (args)
{
    case ["banks"]:
        Shelf.Update(Folders.Sprites);
        return 0;
    case ["sheets", var folder, .. var beginnings]:
        ContactSheets.Write(new Kit(), folder, beginnings);
        return 0;
    case ["icon", var file]:
        WindowIcon.Write(file);
        return 0;
    default:
        Console.Error.WriteLine("""
            Draws all pictures of the game.

              banks                  bring assets/sprites up to date; the build does this
              sheets DIR [NAME ...]  write contact sheets of all banks, or of the sprites whose names begin so
              icon FILE              write the window's icon, or as .ico the program's
            """);
        return 1;
}
