/*
 * Tells listeners what kind of entry EngineLog hands them.
 */
namespace Quillo.Engine.Diagnostics;

public enum LogLevel
{
    Info,
    Warning,
    Missing,
    Error,
}
