using Microsoft.CodeAnalysis;

namespace Quillo.Generators.Paths;

/// <summary>A place in the code that looks for a child.</summary>
/// <param name="Parent">Below which object.</param>
/// <param name="Path">The child's path from there.</param>
/// <param name="Member">In which method or property it stands.</param>
/// <param name="Place">Where the path stands.</param>
/// <param name="MustFind">Each object of the class comes to this place, and can't do without the child.</param>
internal sealed record LookUp(Origin Parent, PathText Path, ISymbol Member, Location Place, bool MustFind);
