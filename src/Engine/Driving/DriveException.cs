namespace Quillo.Engine.Driving;

/// <summary>A command of a script that could not be done.</summary>
public sealed class DriveException(string message) : Exception(message);
