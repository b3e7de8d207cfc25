namespace Halvex;

/// <summary>
/// The plain records of the game: rows of the design tables, saved documents, and the codes that they hold.
/// A field's name is its JSON key, so none can be renamed.
/// </summary>
/// <remarks>
/// The comment on a row begins with the name of its table. Rows that are structs are handed out as copies;
/// rows that are classes are shared, and nobody may change them.
/// </remarks>
public static partial class HalvexStruct;
