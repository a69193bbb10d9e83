using Quillo.Engine.Routines;

namespace Quillo.Engine.Driving;

/// <summary>Does one line of a script; it may take many frames.</summary>
/// <param name="context">What the script drives.</param>
/// <param name="arguments">The words behind the command.</param>
public delegate IEnumerator<Wait?> DriveCommand(DriveContext context, IReadOnlyList<string> arguments);
